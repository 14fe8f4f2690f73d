/*
 * Tells listeners that a quest was accepted or an objective's stored progress has changed.
 */
namespace brav.vrk.quest.e;

public sealed class NewQuestEvent : EventBase
{
    /// <summary>
    /// The quest is already in QuestControl when this is raised, so listeners can look it up by
    /// this id.
    /// </summary>
    public uint questID;
    public uint isShow;
    public bool isFinished;
}

public sealed class UpdateQuestEvent : EventBase
{
    public uint questID;
}
