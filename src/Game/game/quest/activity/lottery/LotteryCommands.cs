/*
 * Runs the requests of the lotteries: drawing, loading the grid records and claiming grid rewards.
 * A draw's answer only announces how many rewards follow; the notices count that number down, and
 * the success step runs when it reaches zero. Claims get their rewards in the answer itself. Grid
 * commands write their results to the account's LeTouControl before they raise their event, so
 * listeners can read the new state from there.
 */
using brav.vrk.item.command;
using brav.vrk.leTou;
using game.ui.uidata.activity.e;

namespace brav.vrk.battle.logic.net.command;

/// <param name="type">0 for one draw, 1 for ten.</param>
/// <param name="useItem">Pays the alternative price.</param>
public sealed class LotteryCommand(int id, byte type, bool useItem) : AnnouncedRewardsCommand
{
    protected override void excute() => session.lotteryReq(id, type, useItem);

    protected override void registerCommand()
    {
        onAnswer<P_SC_LotteryActivity_Ack>(ack =>
        {
            if (ack.code != 0)
            {
                onFailed(ack.code);
                return;
            }
            // Must precede expect, which finishes at once when no rewards are announced and then
            // passes on this version.
            items.version = (int)ack.itemVersion;
            expect(ack.itemCount);
        });
        onAnswer<P_SC_LotteryActivity_Ntf>(notice => receive(notice.itemList));
    }

    protected override void onSuccessImp()
    {
        // A draw without rewards shows no popup and raises no event.
        if (m_rewards.Count == 0)
            return;
        items.queueRewardPopup(m_rewards, ActivityStringTable.GetReward);
        character?.lotteryControl.updateRepeatFashion(m_hero, m_rewards);
        EventModule.raise<FinishLotteryEvent>();
    }

    protected override void onFailedImp(int code) => toast(StringTable.getText("抽奖发生错误!"));
}

public sealed class LoadActivityLeTouCommand : CountedLoadCommand
{
    public override void start()
    {
        session.loadLeTouReq();
        onAnswer<P_SC_GetLeTouData_Ack>(ack =>
        {
            // Records are appended and lookups return the first match, so an old record left here
            // would hide the new one. The boards keep their states.
            account?.leTouControl.reset();
            expect(ack.count);
        });
        onAnswer<P_SC_GetLeTouData_Ntf>(notice =>
        {
            account?.leTouControl.addRecord(notice.datas);
            // Reports the size of each notice, since the announced records may be spread over
            // several.
            received(notice.datas.Count);
        });
    }
}

/// <summary>Draws cells of a grid lottery.</summary>
/// <param name="type">0 for one draw, 1 for ten.</param>
/// <param name="useItem">Pays with tickets.</param>
public sealed class StartLeTouCommand(byte type, ushort activityID, bool useItem) : AnnouncedRewardsCommand
{
    private readonly List<RewardItem> m_finalRewards = [];
    private List<int> m_results = [];
    private int m_countBefore;

    public override void start()
    {
        // Lets addCellInfo notice a reload during the request. With 20 draws before a tenfold
        // draw, a record still at 20 becomes 30, while one reloaded at 30 already includes the
        // draw and stays.
        m_countBefore = account?.leTouControl.getCurRewardCount(activityID) ?? 0;
        base.start();
    }

    protected override void excute() => session.doLeTou(type, activityID, useItem);

    protected override void registerCommand()
    {
        onAnswer<P_SC_LeTouActivity_Ack>(onAck);
        onAnswer<P_SC_LeTouActivity_Ntf>(notice => receive(notice.itemList));
        onAnswer<P_SC_FinalReward_Ntf>(notice =>
        {
            // Final rewards have their own list for a separate popup, but count towards the same
            // announced total.
            m_finalRewards.AddRange(notice.itemList);
            received(notice.itemList.Count);
        });
    }

    protected override void onSuccessImp()
    {
        items.queueRewardPopup(m_rewards, ActivityStringTable.IndianaReward);
        items.queueRewardPopup(m_finalRewards, ActivityStringTable.IndianaFinalReward);
        announce(code: 0);
    }

    protected override void onFailedImp(int code)
    {
        // The event is raised for a failed draw too, so listeners learn that it has ended.
        toast($"{ActivityStringTable.IndianaFail}{code}");
        announce(code);
    }

    private void onAck(P_SC_LeTouActivity_Ack ack)
    {
        if (ack.code != 0)
        {
            onFailed(ack.code);
            return;
        }

        m_results = ack.results;
        // Opens the cells before the rewards arrive, so the board is current when the end of the
        // draw is announced.
        account?.leTouControl.addCellInfo(type, activityID, ack.results, m_countBefore);
        if (ack.finalRewardCount > 0)
            account?.leTouControl.takeFinalReward(activityID);
        // expect clears only m_rewards, so this list is cleared here, before the notices refill
        // it.
        m_finalRewards.Clear();
        items.version = ack.itemVersion;
        // With 10 items and 1 final reward, success waits for 11 rewards, whichever of the two
        // notices brings them.
        expect(ack.itemCount + ack.finalRewardCount);
    }

    /// <summary>
    /// hasFinalReward depends on the final rewards received, not on the record's flag.
    /// </summary>
    private void announce(int code) => EventModule.raise<FinishLeTouEvent>(e =>
        (e.activityID, e.indexList, e.hasFinalReward, e.code) = (activityID, m_results, m_finalRewards.Count > 0, code));
}

/// <summary>Takes a reward of a grid lottery, which the answer itself lists.</summary>
public abstract class TakeLeTouCommand(LangText title) : ItemCommand
{
    protected abstract void markTaken(LeTouControl boards);

    protected abstract void announce(int code);

    protected override void onSuccessImp()
    {
        // Without an account there is no board to mark, and no event is raised.
        if (account == null)
            return;
        markTaken(account.leTouControl);
        announce(code: 0);
    }

    protected override void onFailedImp(int code) => announce(code);

    /// <summary>
    /// Queues the popup only on success, but passes every code on to onResult.
    /// </summary>
    protected void onTaken(int code, int itemVersion, List<RewardItem> rewards)
    {
        if (code == 0)
            items.queueRewardPopup(rewards, title);
        onResult(code, itemVersion);
    }
}

/// <param name="index">The id of a completed line.</param>
public sealed class TakeLeTouReward(byte index, ushort activityID) : TakeLeTouCommand(ActivityStringTable.LinkReward)
{
    protected override void excute() => session.doTakeLeTouReward(index, activityID);

    protected override void registerCommand() =>
        onAnswer<P_SC_TakeLeTouReward_Ack>(ack => onTaken(ack.code, ack.itemVersion, ack.itemList));

    /// <summary>
    /// Finds the reward by the line's id, not by its position in the list.
    /// </summary>
    protected override void markTaken(LeTouControl boards) => boards.finishTakeLeTouReward(activityID, index);

    protected override void announce(int code) =>
        EventModule.raise<FinishTakeLeTouRewardEvent>(e => (e.activityID, e.index, e.code) = (activityID, index, code));
}

/// <param name="count">The number of draws that earns the reward.</param>
public sealed class TakeLeTouCountReward(int count, ushort activityID) : TakeLeTouCommand(ActivityStringTable.IndianadCountReward)
{
    protected override void excute() => session.doTakeLeTouCountReward(count, activityID);

    protected override void registerCommand() =>
        onAnswer<P_SC_TakeLeTouCountReward_Ack>(ack => onTaken(ack.code, ack.itemVersion, ack.itemList));

    /// <summary>
    /// The number of draws serves as the key: 30 marks the reward whose required count is 30.
    /// </summary>
    protected override void markTaken(LeTouControl boards) => boards.finishTakeLeTouCountReward(activityID, count);

    protected override void announce(int code) =>
        EventModule.raise<FinishTakeLeTouCountRewardEvent>(e => (e.activityID, e.count, e.code) = (activityID, count, code));
}
