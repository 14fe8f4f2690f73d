using brav.vrk.battle.logic.net.command;
using brav.vrk.shop;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>Sells the goods that unlock a fund or a paid sign-in, for money, for diamonds or for nothing.</summary>
internal sealed class UnlockButton
{
    private readonly Button m_button;
    private readonly Label m_label;
    private readonly RequestLock m_request;

    /// <summary>Null while nothing is on offer.</summary>
    private CommodityInfo? m_goods;
    private bool m_isPaying;

    public UnlockButton(Node go)
    {
        m_button = go.OnClick("", onClickBuy).Need<Button>();
        m_label = go.Need<Label>("Label");
        m_request = new RequestLock(_ => updateButton());
    }

    public void offer(CommodityInfo? goods)
    {
        m_isPaying = false;

        // A copy, because a shop reuses its entries when it is loaded again.
        m_goods = goods == null ? null : new CommodityInfo();
        m_goods?.copyFrom(goods!);
        m_label.Text = m_goods == null ? "" : getCostText(m_goods);
        updateButton();
    }

    /// <summary>Disables the button and says why.</summary>
    public void close(string? reason)
    {
        m_goods = null;
        m_label.Text = reason ?? "";
        updateButton();
    }

    private static string getCostText(CommodityInfo goods)
    {
        if (!goods.isForMoney && goods.isFree)
            return ActivityStringTable.FREE!;
        var price = goods.getPayInfo()?.getProductPrice()
            ?? $"{goods.costDetail.costItemCount} {BagUIUtils.getCostName(goods.costDetail)}";
        return ActivityStringTable.BUY.format(price);
    }

    private void updateButton() => m_button.IsEnabled = m_goods != null && !m_isPaying && !m_request.isHeld;

    private void onClickBuy()
    {
        if (m_goods is not { } goods)
            return;
        if (goods.isForMoney)
            pay((uint)goods.costDetail.costItem);
        else if (goods.isFree)
            sendBuyCommodity(goods);
        else
            BagUIUtils.confirmPayment(goods.costDetail, LocalPlayer.hero, () => sendBuyCommodity(goods));
    }

    private void pay(uint productID)
    {
        var hasStarted = LocalPlayer.account?.paycontrol.tryPay(productID, _ => onPaid()) == true;
        setPaying(hasStarted);
    }

    /// <summary>What was unlocked is only loaded after the payment's answer.</summary>
    private void onPaid()
    {
        m_request.hold();
        setPaying(false);
    }

    private void setPaying(bool isPaying)
    {
        m_isPaying = isPaying;
        updateButton();
    }

    private void sendBuyCommodity(CommodityInfo goods)
    {
        Requests.send(new GetShopBuyDataCommand(goods.shopID, showToast: false));
        BagCommand.sendBuyCommodityCommand((byte)SHOP_TYPE.ST_REGULAR, goods.shopID, goods.commodityID, buyCount: 1);
        m_request.hold();
    }
}
