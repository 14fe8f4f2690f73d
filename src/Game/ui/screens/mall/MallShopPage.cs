/*
 * Lists a shop's goods and takes a tapped one through its purchase. handleClickBuy checks whether
 * the goods can be bought, beginPurchase starts a payment or opens the cost dialog, and choose
 * turns the dialog's answer into a command. The page doesn't change the stock itself: it is shown
 * again once the stock has changed, which also closes the dialog and the payment shade.
 */
using brav.vrk.shop;
using Engine;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.recharge;

namespace game.ui.uidata.mall;

/// <summary>The goods of one shop of the mall, and their purchase. The template decides how many cells a column has.</summary>
internal sealed class MallShopPage
{
    private readonly Node m_go;
    private readonly PaymentShade m_payment;
    private readonly ShopBuyCostTips m_shopBuyCostTips;
    private readonly RecycledGrid<UICommodityData> m_goods;
    /// <summary>
    /// Kept from the tap on a cell until the dialog's answer, which brings only a count.
    /// </summary>
    private UICommodityData? m_selected;
    private MallData? m_mallData;

    public MallShopPage(Node go)
    {
        m_go = go;
        m_payment = new PaymentShade(go.Need("Shade"));
        m_shopBuyCostTips = new ShopBuyCostTips(go.Need("ShopBuyCostTips")) { onClickChoiceButton = choose };
        var tipsPos = go.Need("Tips");
        m_goods = new(go.Need<VRKUIWrapScrollList>("Goods"), cell => new MallShopItem(cell, tipsPos, handleClickBuy).setData);
    }

    public void show(MallData shop)
    {
        // Must be read before the two fields below are set. Shops are compared by reference, so a
        // rebuilt shop list makes the grid start from the top again.
        var isShownAlready = m_go.Active && m_mallData == shop;
        m_mallData = shop;
        m_go.Active = true;
        m_shopBuyCostTips.hide();
        m_payment.hide();
        m_goods.setData(listGoods(shop.shopID), keepsPosition: isShownAlready);
    }

    public void hide() => m_go.Active = false;

    /// <summary>Locked goods are shown with their conditions, unless a table says to hide them.</summary>
    private static List<UICommodityData> listGoods(uint shopID) =>
    [
        .. (LocalPlayer.account?.shopControl.findShopDetailByID(shopID)?.commodityInfoList ?? [])
            .Select(static goods => UICommodityData.of(goods, goods.leftCount))
            .Where(static entry => entry.canBuy() || !ConditionShowGoodsReader.getInstance().checkContains(entry.getData()!.relateID)),
    ];

    private void handleClickBuy(UICommodityData entry)
    {
        if (m_mallData?.verifyRunning() != true || LocalPlayer.hero is not { } hero || entry.getData() is not { } goods)
            return;
        m_selected = entry;
        // The unmet condition is reported before the missing stock, and the check of the reward
        // comes last because it shows its own toast.
        if (!entry.canBuy())
            Toast.low(entry.getConditionStr());
        else if (entry.getLeftCount() < 1)
            Toast.middle(ShopStringTable.NOITEM);
        else if (BagUIUtils.checkDoReward(hero, goods.rewardID, showToast: true))
            beginPurchase(entry, goods, hero);
    }

    private void beginPurchase(UICommodityData entry, CommodityInfo goods, BattleUnit hero)
    {
        BagUIUtils.hideTip();
        // Goods with a product are paid for at once, without a choice of count. For the others the
        // dialog opens only if the hero can afford the cost.
        if (goods.getPayInfo() is { } product)
            m_payment.doPay(product.id);
        else if (BagUIUtils.checkCost(goods.costDetail, hero, showToast: true))
            m_shopBuyCostTips.show(entry, canChangeNum: true);
    }

    private void choose(bool isCommit, uint count)
    {
        BagUIUtils.hideTip();
        // A count above the stock is handled like a cancellation: the dialog closes and nothing is
        // sent.
        if (!isCommit || m_selected?.getData() is not { } goods || count > m_selected.getLeftCount())
        {
            m_shopBuyCostTips.hide();
            return;
        }
        BagCommand.sendBuyCommodityCommand(goods.shopType, goods.shopID, goods.commodityID, count);
        m_shopBuyCostTips.awaitAnswer();
    }
}
