/*
 * Joins an achievement's state from the wire with its table row. Completion, lookup and counting
 * are passed on to the objectives, which init enables under this achievement's id and deinit
 * disables again.
 */
using brav.vrk.achievement.etc;
using brav.vrk.quest;

public static partial class ProtoC
{
    [Record]
    public partial class Achievement
    {
        public uint id;
        public PyxoArray<QuestObject> objects;

        [NotOnWire] private AchievementInfo? m_info;

        /// <summary>
        /// Looked up on first use and then kept; a null result isn't kept, so the next call
        /// searches again.
        /// </summary>
        public AchievementInfo? getInfo() => m_info ??= AchievementReader.getInstance().getItem(id);

        public bool isFinish() => objects.areFinished();

        /// <summary>Starts counting.</summary>
        public void init() => objects.enableAll(QUEST_TYPE.QT_ACHIEVEMENT, id);

        public void deinit() => objects.disableAll();

        public QuestObject? findQuestObject(byte index) => objects.findByIndex(index);

        public override string ToString() =>
            $"\tachievement:{id} {QuestObject.describeState(isFinish())} object:{objects.Count}\n"
            + string.Concat(objects.Select(objective => $"\t\t {objective}\n"));
    }
}
