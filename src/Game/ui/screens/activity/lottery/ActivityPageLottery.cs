using brav.vrk.battle.logic.net.command;
using Engine;
using game.ui.uidata.raid;

namespace game.ui.uidata.activity;

/// <summary>A lottery whose rewards are shown in the reward popup.</summary>
public sealed class ActivityPageLottery : ActivityDrawPage
{
    private static readonly DrawTerms s_terms =
        new(DAILY_TYPE.DT_ACTIVITY_LOTTERY_COUNT, ActivityStringTable.LOTTERY_COMMIT, ActivityStringTable.NOT_ENOUGH_LOTTERY_TIMES);

    private readonly RequestLock m_request;

    public ActivityPageLottery(Node go, ActivityUIData host) : base(go, host, s_terms) =>
        m_request = new RequestLock(isHeld => setColliderEnable(!isHeld));

    protected override List<uint> poolGroups => body.lottery.tenRewardUI;

    public void finishLottery()
    {
        m_request.release();
        RaidRewardUIData.open(new RaidRewardUIData.Param
        {
            type = RaidRewardUIData.UIRewardType.Lottery,
            showType = RaidRewardUIData.ShowEffectType.Lottery,
            numPerPage = drawCount,
            hideBg = true,
            lotteryFlip = true,
            duration = 1,
        });
    }

    protected override List<CostDetail> getCosts(int draws) => draws == ONE ? body.lottery.oneCosts : body.lottery.tenCosts;

    protected override CostDetail? getOtherPrice(int draws) =>
        (draws == ONE ? body.lottery.oneCosts2 : body.lottery.tenCosts2).FirstOrDefault();

    protected override void sendDraw(byte type, bool useOtherPrice)
    {
        Requests.send(new LotteryCommand(getActivityID(), type, useOtherPrice));
        m_request.hold();
    }
}
