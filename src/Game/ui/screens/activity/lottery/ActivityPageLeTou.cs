using brav.audio;
using brav.vrk.battle.logic.net.command;
using brav.vrk.leTou;
using Engine;
using game.ui.uidata.bag;
using game.ui.uidata.raid;

namespace game.ui.uidata.activity;

/// <summary>
/// The grid lottery: each draw opens a cell, and lines, numbers of draws and the full grid have rewards. The screen is
/// locked from a request until its result has been revealed.
/// </summary>
public sealed class ActivityPageLeTou : ActivityDrawPage
{
    private const int TAKEN_REWARDS_PER_PAGE = 5;

    /// <summary>How much of a cell's effect plays before the next cell opens.</summary>
    private const float CELL_OVERLAP = 0.75f;

    private static readonly DrawTerms s_terms =
        new(DAILY_TYPE.DT_LETOU_COUNT, ActivityStringTable.LETOU_COMMIT, ActivityStringTable.NOT_ENOUGH_LETOU_TIMES);

    private readonly LeTouBoard m_board;
    private readonly LeTouCountBar m_rightSide;
    private readonly LeTouRewardSlot m_finalReward;
    private readonly RequestLock m_request;
    private TaskRun? m_reveal;
    private bool m_showRewardPool;

    public ActivityPageLeTou(Node go, ActivityUIData host) : base(go, host, s_terms)
    {
        m_board = new LeTouBoard(go.Need("Board"), host, takeLineReward);
        m_rightSide = new LeTouCountBar(go.Need("Counts"), host, takeCountReward);
        m_finalReward = new LeTouRewardSlot(go.Need("Final"), host, take: null);
        m_request = new RequestLock(_ => updateLock());
        m_rewardPool.activeAction = poolActive;
    }

    protected override List<uint> poolGroups => body.letou.tenRewardUI;

    private static LeTouControl? boards => LocalPlayer.account?.leTouControl;

    public void onFinishLeTou(int code, ushort activityID, List<int> indexList)
    {
        if (code == 0 && activityID == getActivityID() && boards != null)
            m_reveal = m_activityUIData.Run(reveal(boards, indexList));
        m_request.release();
        updateLock();
    }

    /// <summary>Handles the answer to claiming the reward of a line or of a number of draws.</summary>
    public void onFinishTakeReward(int code, ushort activityID)
    {
        m_request.release();
        if (activityID != getActivityID())
            return;
        if (code != 0)
        {
            Toast.low(ActivityStringTable.REWARD_FAILED);
            return;
        }
        updateUI();
        openRewardPopup(TAKEN_REWARDS_PER_PAGE);
    }

    public void updateFinalRewardUI()
    {
        var isTaken = boards?.checkTakenFinalReward(getActivityID()) == true;
        m_finalReward.showPreview(body.letou.finalReward, isTaken);
        setFinalRewardEffectActive(!isTaken && !m_showRewardPool);
    }

    protected override List<CostDetail> getCosts(int draws) =>
        body.letou.oneCosts.ConvertAll(cost => withAmount(cost, cost.costItemCount * draws));

    /// <summary>A draw takes one ticket.</summary>
    protected override CostDetail? getOtherPrice(int draws) =>
        body.letou.oneCosts2 is [var ticket, ..] ? withAmount(ticket, draws) : null;

    /// <summary>Tickets in the warehouse don't count.</summary>
    protected override int getOwned(CostDetail cost) => cost.costItemType == (int)DRAWING_FORGE_COST_TYPE.DFCT_ITEM
        ? LocalPlayer.hero?.asHero().bag.getItemSum((uint)cost.costItem) ?? 0
        : base.getOwned(cost);

    protected override void sendDraw(byte type, bool useOtherPrice)
    {
        Requests.send(new StartLeTouCommand(type, getActivityID(), useOtherPrice));
        m_request.hold();
    }

    protected override void showImp()
    {
        boards?.initLeTouData(getActivityID());
        boards?.updateLeTouData(getActivityID());
        if (boards?.getInfoByActivityID(getActivityID()) is { } board)
            m_board.arrange(board);
        m_rightSide.setBarReward(body.letou.countRewards);
        base.showImp();
        updateUI();
    }

    protected override void hideImp()
    {
        base.hideImp();
        m_reveal?.Stop();
        endReveal();
    }

    private static void playSound() => UISfxModule.getInstance().playByName("battleEndReward");

    private void updateUI()
    {
        if (boards == null)
            return;
        foreach (var (index, cell) in m_board.cells.Index())
            cell.show(boards.getCellNumber(getActivityID(), index), boards.checkCellActive(getActivityID(), index));
        foreach (var (id, line) in m_board.lines.Index())
            line.show(boards.getRewardItemData(getActivityID(), id));
        m_rightSide.updateUI(boards, getActivityID());
        updateFinalRewardUI();
    }

    /// <summary>Opens the drawn cells one by one, then lights the lines that they have completed.</summary>
    private IEnumerator<Wait> reveal(LeTouControl control, List<int> indexList)
    {
        m_rightSide.updateUI(control, getActivityID());
        List<LeTouCell> drawn = findCells(indexList);
        foreach (var (order, cell) in drawn.Index())
        {
            playSound();
            cell.open();
            yield return Wait.Seconds(UIParticle.duration * (order == drawn.Count - 1 ? 1 : CELL_OVERLAP));
        }

        foreach (var (id, line) in m_board.lines.Index())
        {
            if (control.getRewardItemData(getActivityID(), id) is not { } reward || reward.canTake == line.canTake)
                continue;
            playSound();
            line.show(reward);
            findCells(reward.data.lineCells.Select(static index => (int)index)).ForEach(static cell => cell.playEffect());
            yield return Wait.Seconds(UIParticle.duration);
        }

        updateFinalRewardUI();
        openRewardPopup(drawCount);
        endReveal();
    }

    private List<LeTouCell> findCells(IEnumerable<int> indexes) =>
        [.. indexes.Select(index => m_board.cells.ElementAtOrDefault(index)).OfType<LeTouCell>()];

    private void endReveal()
    {
        m_reveal = null;
        updateLock();
    }

    private void updateLock() => m_activityUIData.onLockUI(m_request.isHeld || m_reveal is { IsDone: false });

    private void openRewardPopup(int pageSize)
    {
        setFinalRewardEffectActive(false);
        RaidRewardUIData.open(pageSize, isOverlay: false);
    }

    private void setFinalRewardEffectActive(bool isActive) =>
        UIParticle.setActive(m_go.Need("Final"), isActive);

    private void poolActive(bool isOpen)
    {
        m_showRewardPool = isOpen;
        updateFinalRewardUI();
    }

    private void takeLineReward(int id) => take(new TakeLeTouReward((byte)id, getActivityID()));

    private void takeCountReward(int id) =>
        take(new TakeLeTouCountReward(boards!.getRewardCountData(getActivityID(), id)!.data.count, getActivityID()));

    private void take(Command command)
    {
        BagUIUtils.hideTip();
        m_request.send(command);
    }
}
