public static partial class ProtoC
{
    // Methods that change the progress. Each returns true if the objective has to be reported to the server.
    public partial class QuestObject
    {
        /// <summary>Progress may pass the goal. A negative amount stops at 0 instead of wrapping around to "finished".</summary>
        public bool add(long amount)
        {
            data.count = (uint)Math.Clamp(data.count + amount, 0, uint.MaxValue);
            finishAtGoal();
            return true;
        }

        public bool raiseTo(long total)
        {
            if (total >= getGoal())
                finish();
            return total > data.count && setTo(total);
        }

        /// <summary>Like <see cref="raiseTo"/>, but also reports progress that was at the goal already.</summary>
        public bool raiseToAndReportAtGoal(long total)
        {
            bool isRaised = raiseTo(total);
            return finishAtGoal() || isRaised;
        }

        /// <summary>For a total that can also go down.</summary>
        public bool setTo(long total) => total != data.count && add(total - data.count);

        /// <summary>Counts how far a total has grown since the objective first saw it.</summary>
        public bool countFromBaseline(long total)
        {
            bool isFirst = !data.hasParamData(QuestParamType.QPT_DATA_INIT);
            var baseline = data.getParam(QuestParamType.QPT_DATA_INIT).body.dataInit;
            if (isFirst)
            {
                baseline.value = (int)total;
                return true;
            }

            data.count = 0;
            return total > baseline.value && add(total - baseline.value);
        }

        /// <summary>Returns null unless the objective asks for kills without being hurt.</summary>
        public QuestParamData.BODY.NoHurt? getNoHurtState() =>
            param.has(QuestParamType.QPT_HERO_NOHURT) ? data.getParam(QuestParamType.QPT_HERO_NOHURT).body.noHurt : null;

        public bool finish()
        {
            finished = 1;
            return true;
        }

        private bool finishAtGoal() => data.count >= getGoal() && finish();
    }
}
