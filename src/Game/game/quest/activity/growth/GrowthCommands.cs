/*
 * Exchanges growth fund data with the server and announces the results as events.
 * LoadGrowthCommand fills the account's GrowthControl with funds, and GetBuyGrowthFundData adds
 * which of them are bought; a reward counts as waiting only when both agree.
 * TakeGrowthRewardCommand then claims one objective's reward and marks it as taken locally,
 * without loading the funds again.
 */
using Assets.Scripts.game;
using brav.vrk.achievement.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.growth.e;
using brav.vrk.item.command;
using brav.vrk.quest;

namespace brav.vrk.growth.command;

public sealed class LoadGrowthCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadGrowth();
        onAnswer<P_SC_LoadGrowthFundData_Ack>(ack =>
        {
            if (ack.code != 0)
            {
                fail("load growth failed");
                return;
            }
            // Replaces all funds, which also stops the old objectives. This has to come before the
            // refresh, so that the new objectives are the ones evaluated.
            account?.growth.initGrowth(ack.vecGrowthFundData);

            // Some progress, such as a level, is only stored once it reaches its goal. At sign-in the hero's arrival evaluates it.
            if (LocalPlayer.hero != null)
                QuestEventModule.getInstance().refresh();
            EventModule.raise<LoadGrowthEvent>();
            finish(true);
        });
    }
}

/// <summary>Loads which funds the account has bought.</summary>
public sealed class GetBuyGrowthFundData : SingleAnswerCommand<P_SC_GetBuyGrowthFundData_Ack>
{
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.doGetBuyGrowthFundData();

    protected override void handle(P_SC_GetBuyGrowthFundData_Ack ack)
    {
        // After a refusal the earlier list of bought funds stays in use.
        if (ack.code == 0)
            account?.growth.setFinishGrowthData(ack.datas);
        else
            debuger.error("get buy growth data failed:{0}", ack.code);
        // Raised after a refusal too, so listeners have to check the code.
        EventModule.raise<FinishGetBuyGrowthFundDataEvent>(e => e.code = ack.code);
    }
}

/// <summary>Asks the server to grant a fund for free. For debugging.</summary>
public sealed class DebugBuyGrowthCommand(uint growthID) : SingleAnswerCommand<P_SC_DebugBuyGrowthFund_Ack>
{
    protected override void send() => session.doDebugBuyGrowth(growthID);

    protected override void handle(P_SC_DebugBuyGrowthFund_Ack ack)
    {
        if (ack.code == 0)
            EventModule.raise<DebugFinishBuyGrowthEvent>();
        else
            debuger.error("debug buy growth failed:{0}", ack.code);
    }
}

public class TakeGrowthRewardCommand(uint growthID, byte objIndex) : ItemCommand
{
    protected readonly uint m_growthID = growthID;
    protected readonly byte m_objIndex = objIndex;

    protected override bool expectsRefusal(int code) => true;

    protected override void excute()
    {
        // The success event passes on this shared object, so rewards left from an earlier request
        // would be shown again.
        items.serverRewardData.clear();
        session.doTakeGrowthReward(m_growthID, m_objIndex);
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeGrowthFundReward_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        // Sets the objective's bit in takeFlag before the event, so listeners already see the
        // reward as taken. Index 2 sets the bit with value 4.
        account?.growth.setQuestToken(m_growthID, m_objIndex);
        reportInfo();
        TakeAchievementEvent.raise(m_growthID, items.serverRewardData, m_objIndex);
    }

    /// <summary>
    /// Runs after the reward is marked and before the event is raised.
    /// </summary>
    protected virtual void reportInfo() { }
}

/// <summary>Takes a reward of a fund for new players, and reports that as progress of the guide.</summary>
public sealed class TakeNewPlayerDailyRewardCommand(uint growthID, byte objIndex) : TakeGrowthRewardCommand(growthID, objIndex)
{
    protected override void reportInfo() => ReportUtils.ReportInfo($"Finish new player daily activity ID:{m_growthID}index:{m_objIndex}");
}
