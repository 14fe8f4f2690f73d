public static partial class ProtoC
{
    public partial class Quest
    {
        [Pending]
        public QuestObject? findQuestObject(byte index) => null;
    }

    public partial class Achievement
    {
        [Pending]
        public QuestObject? findQuestObject(byte index) => null;
    }

    public partial class QuestObject
    {
        /// <summary>Whether the client counts this objective and reports it to the server.</summary>
        [Pending]
        public bool trustClinet() => false;
    }
}
