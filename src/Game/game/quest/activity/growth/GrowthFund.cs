using brav.vrk.quest;

public static partial class ProtoC
{
    /// <summary>A list of objectives whose rewards can be taken once the fund has been bought.</summary>
    [Record]
    public partial class GrowthFund
    {
        public uint id;
        public PyxoArray<QuestObject> objects;
        public long takeFlag; // one bit for each reward taken

        /// <summary>Starts counting the open objectives.</summary>
        public void init()
        {
            foreach (var (position, objective) in objects.Index())
                objective.index = (byte)position;
            objects.enableAll(QUEST_TYPE.QT_GROWTH, id);
        }

        public void deinit() => objects.ForEach(static objective => objective.disable());

        public bool isTaken(int index) => (takeFlag & (1L << index)) != 0;

        public void setQusetToken(int index) => takeFlag |= 1L << index;

        /// <summary>Logs an error and returns null for an index outside the list.</summary>
        public QuestObject? findQuestObject(byte index) => objects.findByIndex(index);
    }
}
