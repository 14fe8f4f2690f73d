public static partial class ProtoC
{
    public partial class BuffControl
    {
        /// <summary>The fixed entries of a skill's unit list: user, target and trigger.</summary>
        private const int OWN_UNITS = 3;

        /// <summary>Spends layers of a buff to run its script. Spending the last layers ends it without the script.</summary>
        public bool useBuff(int buffID)
        {
            for (var i = 0; i < buffs.Count; i++)
            {
                if (getBuff(i) is not { } buff || buff.getBuffID() != (uint)buffID || buff.getBuffInfo() is not { } info
                    || buff.getLayer() < info.triggerLayer || !buff.subLayer(info.triggerCostLayer))
                    continue;
                getOwner().skill.useSkillCombine(info.templatePath, buff.getUseContext(), buff, 1);
                return true;
            }
            return false;
        }

        /// <summary>Marks all buffs with an id as stopped; the pool releases them in its next pass.</summary>
        public void removeBuff(uint buffID)
        {
            for (int i = buffs.Count - 1; i >= 0; i--)
                if (getBuff(i) is { } buff && buff.getBuffID() == buffID)
                    remove(i, buff);
        }

        public void removeBuffByTag(uint tagID)
        {
            for (int i = buffs.Count - 1; i >= 0; i--)
                if (getBuff(i) is { } buff && buff.hasBuffTag((ushort)tagID))
                    remove(i, buff);
        }

        /// <summary>Stops all buffs with an id immediately, as if they had expired.</summary>
        public void forceStopBuff(uint buffID)
        {
            // A buff's end script may remove other buffs, or add this one again, which then stays.
            for (int i = buffs.Count - 1; i >= 0; i--)
            {
                if (i >= buffs.Count || getBuff(i) is not { } buff || buff.getBuffID() != buffID)
                    continue;
                if (isLogged)
                    getOwner().addLog("remove buff :{0} buffID: {1}", buff.handle.ToString(), buffID);
                buffs.RemoveAt(i);
                getOwner().getBattle().skillPool.breakSkill(buff);
            }
        }

        /// <summary>Updates the buffs' unit lists after the owner's handle has changed.</summary>
        public void onSerialChanged(long oldSerial)
        {
            for (var i = 0; i < buffs.Count; i++)
            {
                if (getBuff(i) is not { isForceStop: false } buff)
                    continue;
                for (var place = 0; place < Math.Min(OWN_UNITS, buff.units.Count); place++)
                    if (buff.units[place].serial == oldSerial)
                        buff.units[place] = getOwner().handle;
            }
        }

        /// <summary>Drops the handles of finished buffs.</summary>
        public override void routine(int deltaTime)
        {
            for (int i = buffs.Count - 1; i >= 0; i--)
                if (getBuff(i)?.isActive() != true)
                    buffs.RemoveAt(i);
        }

        public override void close()
        {
            for (var i = 0; i < buffs.Count; i++)
                if (getBuff(i) is { } buff && buff.isActive())
                    buff.forceStop();
            buffs.Clear();
        }

        private void remove(int place, Skill buff)
        {
            buffs.RemoveAt(place);
            buff.forceStop();
        }
    }
}
