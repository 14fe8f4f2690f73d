namespace brav.vrk.quest;

/// <summary>Notices of quests that change by themselves.</summary>
[Pending]
public static class Cmd_Quest
{
    public static bool onRefreshDailyQuests(Session session, Message message) => true;
}
