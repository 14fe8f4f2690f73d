/*
 * Loads the character's quests and claims a quest's reward. Loading first empties the character's
 * QuestControl, then fills its log from notices and its active quests from the answer, which ends
 * the command. Claiming sends the quest's id and, on success, marks the local quest as taken and
 * announces the reward through events. Both reach the quests through the current character and
 * skip the update if there is none.
 */
using brav.vrk.achievement.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.battle.perform.quest.e;
using brav.vrk.item.command;

namespace brav.vrk.quest.command;

public sealed class LoadQuestCommand : SessionCommand
{
    public override void start()
    {
        // Needed before the request because initQuestLog only adds ids: without it, the ids of the
        // previous load would stay in the log.
        character?.quest.reset();
        session.doLoadQuest();
        // The ids are merged into a set, so they may be spread over several notices and may
        // repeat.
        onAnswer<P_SC_LoadQuestLogBody_Ntf>(notice => character?.quest.initQuestLog(notice.infos));
        onAnswer<P_SC_LoadQuestInfo_Ack>(onLoaded);
    }

    private void onLoaded(P_SC_LoadQuestInfo_Ack ack)
    {
        if (ack.code != 0)
        {
            fail("load quest failed");
            return;
        }
        character?.quest.initQuest(ack.vecQuestInfo);
        finish(true);
    }
}

public sealed class TakeQuestRewardCommand(uint questID) : ItemCommand
{
    /// <summary>
    /// Looked up afresh at each use, since a reload can replace or remove the quest while the
    /// answer is on its way.
    /// </summary>
    private Quest? quest => character?.quest.findQuest(questID);

    protected override bool expectsRefusal(int code) => true;

    protected override void excute()
    {
        // Emptied before sending, so that TakeAchievementEvent doesn't pass on rewards left from
        // an earlier command.
        items.serverRewardData.clear();
        session.doTakeQuestReward(questID);
    }

    protected override void registerCommand()
    {
        onAnswer<P_SC_TakeQuestReward_Ack>(ack =>
        {
            onResult(ack.code, ack.itemVersion);
            // A differing id is only logged; the quest that gets marked is still the one that was
            // asked for.
            if (ack.code == 0 && ack.questID != questID)
                debuger.error("quest id 不一致");
        });
    }

    protected override void onSuccessImp()
    {
        if (character == null)
        {
            debuger.error("error character on take quest:{0} reward ack ", questID);
            return;
        }

        if (quest is { } taken)
            markTaken(taken);
        else
            debuger.error("error quest on take quest:{0} reward ack ", questID);
        TakeAchievementEvent.raise(questID, items.serverRewardData);
    }

    /// <summary>Shows a toast only if the reward contains hunter's knives and the hero can't carry more.</summary>
    protected override void onFailedImp(int code)
    {
        // With a limit of 10, a hero with 9 knives leaves here and one with 10 goes on to the
        // search.
        if (quest?.getInfo() is not { } info || m_hero.asHero().bopi.times < GlobalConfigReader.getInstance().bopi_max_count)
            return;
        foreach (RewardBagItem entry in info.awardTables.SelectMany(listEntries))
            if (entry.type == (int)REWARD_TYPE.RT_BOPICUNT)
                toast(StringTable.getText("猎人小刀已满"));
    }

    /// <summary>
    /// From here on, time holds the moment of the claim instead of the one that came with the
    /// quest. CompleteEvent needs the type from the table, so a quest without a row raises none.
    /// </summary>
    private static void markTaken(Quest quest)
    {
        (quest.isTakeReward, quest.time) = (1, Clock.getInstance().getTime());
        if (quest.getInfo() is { } info)
            EventModule.raise<CompleteEvent>(e => e.type = info.type);
    }

    /// <summary>
    /// Flattens reward group, rewards and bags into single entries. A bag that the table lacks adds
    /// nothing.
    /// </summary>
    private static IEnumerable<RewardBagItem> listEntries(uint rewardGroupID) =>
        from reward in RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardGroupID).rewards
        from bagID in reward.items
        from entry in RewardBagReader.getInstance().getItem(bagID)?.items ?? []
        select entry;
}
