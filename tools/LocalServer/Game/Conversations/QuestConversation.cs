namespace LocalServer.Game.Conversations;

[Conversation]
public static class QuestConversation
{
    /// <summary>The client takes the finished quests only before the answer.</summary>
    public static void LoadQuestInfo(Player player, P_CS_LoadQuestInfo_Req _)
    {
        var book = new QuestBook(player);
        player.Send(new P_SC_LoadQuestLogBody_Ntf { infos = book.Finished });
        player.Send(new P_SC_LoadQuestInfo_Ack { vecQuestInfo = book.Active });
    }

    public static P_SC_UpdateQuest_Ack StoreProgress(Player player, P_CS_UpdateQuest_Req request)
    {
        var book = new QuestBook(player);
        var quest = book.Need(request.questID);
        var isFinishedNow = quest.objects.StoreReport(request.objectIndex, request.finished, request.data, player.Now);
        if (isFinishedNow)
            Finish(player, book, quest);
        return new() { questID = quest.id };
    }

    /// <summary>
    /// The quest stays active and is marked as claimed, so that the client still lists it. It keeps the time at which it was
    /// assigned: a claim just after midnight would otherwise count for the new day.
    /// </summary>
    public static P_SC_TakeQuestReward_Ack TakeReward(Player player, P_CS_TakeQuestReward_Req request)
    {
        var (inventory, quest) = (player.InventoryInCamp(), new QuestBook(player).Need(request.questID));
        var info = quest.getInfo();
        Refusal.Unless(info != null && quest.isTakeReward == 0 && quest.objects.AreReached());
        quest.isTakeReward = 1;
        player.Rewards.Grant(info.awardTables);
        new SeasonPass(player).AddExperience(info.starNum);
        return new() { questID = quest.id, itemVersion = inventory.Version };
    }

    public static P_SC_DebugRefreshQuest_Ack DealAgain(Player player, P_CS_DebugRefreshQuest_Req _)
    {
        Refusal.Unless(player.Game.HasDevelopers);
        var book = new QuestBook(player);
        book.ForgetDay();
        book.Renew().ForEach(player.Send);
        return new();
    }

    /// <summary>Sends no notices of new quests, because the client is about to load them all.</summary>
    public static void Renew(CharacterSelected selected)
    {
        var (player, book) = (selected.Player, new QuestBook(selected.Player));
        book.Renew();
        foreach (var quest in book.Active.FindAll(quest => !quest.objects.AreReached() && quest.getInfo() != null))
        {
            quest.objects.FollowTable(quest.getInfo()!.objects, player.Now);
            if (quest.objects.AreReached())
                Finish(player, book, quest);
        }
    }

    /// <summary>Covers a new day or week as well as a better season card or a higher level.</summary>
    public static void Renew(SecondPassed tick)
    {
        // A client ends a daily quest at its own next midnight, so one that arrived early would expire at once.
        if (tick.Game.Clock.IsJustAfterMidnight)
            return;

        foreach (var player in tick.Game.OnlinePlayers)
            new QuestBook(player).Renew().ForEach(player.Send);
    }

    private static void Finish(Player player, QuestBook book, Quest quest)
    {
        if (quest.getInfo() is not { } info)
            return;
        player.Game.Raise(new QuestFinished(player, info));

        // No screen lists these types, so they are closed without a claim.
        if ((QuestType)info.type is QuestType.QT_MAIN or QuestType.QT_EXTEND)
            book.Close(quest);
    }
}
