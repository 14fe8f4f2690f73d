using brav.vrk.battle.logic.activity;
using brav.vrk.battle.logic.net.command;
using brav.vrk.shop;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.recharge;

namespace game.ui.uidata.activity;

/// <summary>The goods of an activity's shop. What has been bought is loaded each time that the page is shown.</summary>
public sealed class ActivityPageShop : ActivityType
{
    private readonly RecycledGrid<UICommodityData> m_goods;
    private readonly ShopBuyCostTips m_buyCostTips;
    private readonly PaymentShade m_payment;
    private readonly GrowingRows<Node> m_balances;
    private readonly Grid m_balanceGrid;
    private UICommodityData? m_selected;

    public ActivityPageShop(Node go, ActivityUIData host) : base(go, host)
    {
        m_buyCostTips = new ShopBuyCostTips(go.Need("ShopBuyCostTips")) { onClickChoiceButton = choose };
        m_payment = new PaymentShade(go.Need("Shade")) { onPayEvent = showImp };
        m_balances = new GrowingRows<Node>(go.Need("Balances"), static (balance, _) => balance);
        m_balanceGrid = go.Need<Grid>("Balances");
        m_goods = new(go.Need<VRKUIWrapScrollList>("Goods"), cell => bindCell(cell).setData);
    }

    public void onShopLoaded(ushort activityID)
    {
        if (activityID == getActivityID())
            updateGoods();
    }

    /// <param name="isBought">Whether the server has accepted the purchase.</param>
    public void showResult(bool isBought)
    {
        m_buyCostTips.hide();
        if (isBought)
            updateGoods();
    }

    public override void onServerUpdateItem() => updateGoods();

    public override void onMoneyChange() => updateGoods();

    protected override void showImp()
    {
        m_buyCostTips.hide();
        m_payment.hide();
        m_goods.setData([]);
        showBalances([]);
        Requests.send(new GetActivityShopDataCommand(getActivityID()));
    }

    private static UICommodityData createEntry(ActivityShopDetail shop, CommodityInfo goods)
    {
        var checker = LocalPlayer.account!.accountConditionCheckControl;
        var condition = checker.checkCondition(goods.conditions) ? "" : checker.buildConditionString(goods.conditions);
        var left = shop.getLeftCount(goods.commodityID);
        var entry = new UICommodityData();
        entry.setData(goods, goods.getLimitSum(left), left, condition, passCondition: true);
        return entry;
    }

    private static bool checkPurchase(UICommodityData entry, CommodityInfo goods, uint buyCount) =>
        buyCount <= entry.getLeftCount() && BagUIUtils.checkDoReward(LocalPlayer.hero, goods.rewardID, showToast: true);

    private UICommodity bindCell(Node cell) => new(cell)
    {
        onClickCommodityHandle = selectCommodity,
        onClickCommodityIconHandle = goods => m_activityUIData.onClickRewardNameInfo(goods.rewardNameInfo),
        onClickCostItemHandle = item => m_activityUIData.showTip(Tip.Item, item),
    };

    private void updateGoods()
    {
        var shop = LocalPlayer.account?.activityControl.findShopByActivityID(getActivityID());
        var entries = shop?.shopDetail.commodityInfoList.ConvertAll(goods => createEntry(shop, goods));
        m_goods.setData(entries ?? [], keepsPosition: true);
        showBalances(shop?.shopDetail.commodityInfoList ?? []);
    }

    /// <summary>Shows what the player has of the currencies that the goods cost.</summary>
    private void showBalances(List<CommodityInfo> goods)
    {
        var currencies = goods.Where(static goods => !goods.isFree && !goods.isForMoney).Select(static goods => goods.costDetail)
            .DistinctBy(static cost => (cost.costItemType, cost.costItem)).ToList();
        m_balances.show(currencies, static (balance, currency) =>
            CostDisplay.showBalance(balance, currency, static cost => BagUIUtils.getBalance(cost, LocalPlayer.hero)));
        m_balanceGrid.Reposition();
    }

    private void selectCommodity(UICommodityData entry)
    {
        if (entry.getLeftCount() == 0)
        {
            Toast.middle(ActivityStringTable.NoItem);
            return;
        }
        if (entry.getData() is not { } goods || !BagUIUtils.checkCost(goods.costDetail, LocalPlayer.hero, showToast: true))
            return;

        BagUIUtils.hideTip();
        m_selected = entry;
        if (goods.isForMoney)
            m_payment.doPay((uint)goods.costDetail.costItem);
        else
            m_buyCostTips.show(entry, canChangeNum: true);
    }

    private void choose(bool isCommit, uint buyCount)
    {
        BagUIUtils.hideTip();

        // The panel covers itself once it is confirmed, so it has to close whenever nothing is sent.
        if (!isCommit || m_selected?.getData() is not { } goods || !checkPurchase(m_selected, goods, buyCount))
        {
            m_buyCostTips.hide();
            return;
        }
        Requests.send(new BuyActivityShopCommand(getActivityID(), goods.shopID, goods.commodityID, buyCount));
        m_buyCostTips.awaitAnswer();
    }
}
