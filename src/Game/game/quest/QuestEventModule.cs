namespace brav.vrk.quest;

/// <summary>Counts game events towards the objectives of quests and achievements.</summary>
[Pending]
public sealed class QuestEventModule : Module<QuestEventModule>
{
    public void refresh() { }
}
