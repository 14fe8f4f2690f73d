using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>What both lotteries have: one draw or ten for either of two prices, a daily limit, and the pool of rewards.</summary>
public abstract class ActivityDrawPage : ActivityType
{
    protected const int ONE = 1;
    protected const int TEN = 10;

    protected readonly RewardPoolComponent m_rewardPool;

    private readonly DrawButton[] m_buttons;
    private readonly Node m_balance;
    private readonly Node m_otherBalance;
    private readonly Label m_drawCountLabel;
    private readonly DrawTerms m_terms;

    protected ActivityDrawPage(Node go, ActivityUIData host, DrawTerms terms) : base(go, host)
    {
        m_terms = terms;
        m_rewardPool = new RewardPoolComponent(go.Need("Pool"));
        m_buttons = [bindButton("Draw/One", ONE), bindButton("Draw/Ten", TEN)];
        m_balance = go.Need("Draw/Balance");
        m_otherBalance = go.Need("Draw/OtherBalance");
        m_drawCountLabel = go.Need<Label>("Draw/Count");
        go.OnClick("Draw/ShowPool", () => m_rewardPool.setActive(true));
    }

    /// <summary>The number of draws that was asked for last.</summary>
    protected int drawCount { get; private set; } = ONE;

    /// <summary>The pool's reward group, and optionally the one of the draw that ten draws guarantee.</summary>
    protected abstract List<uint> poolGroups { get; }

    private uint drawsLeft => LocalPlayer.account?.dailyRecordControl.getLeftTimes(m_terms.counter) ?? 0;

    public override void onServerUpdateItem() => updateCost();

    public override void onMoneyChange() => updateCost();

    public void updateDrawCount() => m_drawCountLabel.Text = ActivityStringTable.TIMES_DESC.format(drawsLeft);

    protected static CostDetail withAmount(CostDetail cost, int amount) =>
        new() { costItemType = cost.costItemType, costItem = cost.costItem, costItemCount = amount };

    /// <summary>The button shows the sum of these costs; only the first is checked and named in the question.</summary>
    protected abstract List<CostDetail> getCosts(int draws);

    /// <summary>Returns the price that is paid instead whenever the player can afford it, or null.</summary>
    protected abstract CostDetail? getOtherPrice(int draws);

    protected virtual int getOwned(CostDetail cost) => BagUIUtils.getBalance(cost, LocalPlayer.hero);

    /// <param name="type">0 for one draw, 1 for ten.</param>
    protected abstract void sendDraw(byte type, bool useOtherPrice);

    protected void setColliderEnable(bool isEnabled)
    {
        foreach (var button in m_buttons)
            button.setEnabled(isEnabled);
    }

    protected override void showImp()
    {
        m_rewardPool.setSingleData(poolGroups);
        updateCost();
        updateDrawCount();
    }

    protected override void hideImp() => m_rewardPool.closeUI();

    /// <summary>Returns the sum of all costs' amounts, in the currency of the first.</summary>
    private static CostDetail caculateCost(List<CostDetail> costs)
    {
        debuger.assert(costs.Count > 0, "cannot find cost");
        return withAmount(costs[0], costs.Sum(static cost => cost.costItemCount));
    }

    private DrawButton bindButton(string path, int draws) => new(m_go.OnClick(path, () => onClickDraw(draws)), draws);

    private CostDetail getPrice(int draws) => caculateCost(getCosts(draws));

    private bool canPay(CostDetail? cost) => cost != null && getOwned(cost) >= cost.costItemCount;

    private void updateCost()
    {
        // Two prices of the same kind are shown as one.
        var showsOther = m_buttons.Any(button =>
            getOtherPrice(button.draws) is { } other && other.costItemType != getPrice(button.draws).costItemType);
        foreach (var button in m_buttons)
            button.show(getPrice(button.draws), showsOther ? getOtherPrice(button.draws) : null, canPay);
        CostDisplay.showBalance(m_balance, getPrice(ONE), getOwned);
        CostDisplay.showBalance(m_otherBalance, showsOther ? getOtherPrice(ONE) : null, getOwned);
    }

    private void onClickDraw(int draws)
    {
        BagUIUtils.hideTip();
        drawCount = draws;
        var useOtherPrice = canPay(getOtherPrice(draws));
        var cost = useOtherPrice ? getOtherPrice(draws)! : getCosts(draws)[0];
        if (!BagUIUtils.checkCost(cost, LocalPlayer.hero, showToast: true))
            return;

        var question = m_terms.question.format(BagUIUtils.getCostName(cost), cost.costItemCount, draws);
        CommitTip.confirm(question, () =>
        {
            if (shown)
                draw(draws, useOtherPrice);
        });
    }

    private void draw(int draws, bool useOtherPrice)
    {
        if (drawsLeft < draws)
            Toast.low(m_terms.noDrawsLeft);
        else
            sendDraw(draws == ONE ? (byte)0 : (byte)1, useOtherPrice);
    }

    /// <param name="counter">Counts the day's draws.</param>
    protected sealed record DrawTerms(DAILY_TYPE counter, LangText question, LangText noDrawsLeft);

    private sealed class DrawButton(Node go, int draws)
    {
        public readonly int draws = draws;

        private readonly Grid m_prices = go.Need<Grid>("Prices");
        private readonly CostDisplay m_price = new(go.Need("Prices/Price"));
        private readonly CostDisplay m_otherPrice = new(go.Need("Prices/OtherPrice"));
        private readonly Node m_or_go = go.Need("Or");

        public void setEnabled(bool isEnabled) => go.Need<Button>().IsEnabled = isEnabled;

        public void show(CostDetail price, CostDetail? otherPrice, Predicate<CostDetail?> canPay)
        {
            m_price.show(price, canPay(price));
            m_otherPrice.show(otherPrice, canPay(otherPrice));
            m_or_go.Active = otherPrice != null;
            m_prices.Reposition();
        }
    }
}
