namespace brav.vrk.quest;

public static class Cmd_Quest
{
    /// <summary>Drops yesterday's quests; the new ones follow as notices of their own.</summary>
    public static bool onRefreshDailyQuests(Session session, Message message)
    {
        GameDataCenter.getInstance().currentCharacter?.quest.clearDailyQuests();
        return true;
    }
}
