using brav.vrk.item;
using brav.vrk.pay;
using brav.vrk.shop.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Buys a product with vouchers.</summary>
/// <param name="payEvent">Gets the result as a text, once, even if the command is dropped without an answer.</param>
public sealed class VoucherBuyCommodityCommand(uint payInfoID, Action<string> payEvent) : SessionCommand
{
    private Action<string>? m_payEvent = payEvent;

    public override void start()
    {
        session.sendVoucherBuyCommodityReq(payInfoID);
        onAnswer<P_SC_VoucherBuy_Ack>(ack => onResult(ack.code));
    }

    public override void release() => report(isBought: false);

    public override void interrupted()
    {
        base.interrupted();
        report(isBought: false);
    }

    private void onResult(int code)
    {
        report(isBought: code == 0);
        var product = PayReader.getInstance().getItem(payInfoID);
        if (code == 0 && product is { shopID: not 0 })
            account?.shopControl.findCommodityInfo(product.shopID, product.goodsID)?.leftCount -= 1;
        EventModule.raise<BuyCommodityEvent>(e =>
            (e.code, e.handle, e.buyCount, e.shopID) = (code, Cmd_Item.getLocalHero()?.handle ?? Handle.INVALID, 1, product?.shopID ?? 0));
        CommandModule.getInstance().insertCommand(new LoadPayRecordCommand());
        finish(true);
    }

    private void report(bool isBought)
    {
        var callback = m_payEvent;
        m_payEvent = null;
        callback?.Invoke((isBought ? CommonStringTable.BuySuccess : StringTable.getText("购买失败")).getText() ?? "");
    }
}
