public static partial class ProtoC
{
    public partial class Quest
    {
        /// <summary>
        /// Null for any quest, so callers must check before use.
        /// </summary>
        [Pending]
        public QuestInfo? getInfo() => null;

        [Pending]
        public bool isFinish() => false;
    }

    public partial class Achievement
    {
        [Pending]
        public AchievementInfo? getInfo() => null;

        /// <summary>
        /// Answers false without looking at the objectives.
        /// </summary>
        [Pending]
        public bool isFinish() => false;
    }
}
