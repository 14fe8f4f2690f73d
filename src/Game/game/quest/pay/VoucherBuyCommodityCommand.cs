/*
 * Sends a voucher purchase and hands its outcome to the caller as one text. An answer, a lost
 * answer, an interruption and the release all end in report, and the first of them decides the
 * text. With either code, the answer also raises a BuyCommodityEvent and queues a reload of the
 * pay records.
 */
using brav.vrk.item;
using brav.vrk.item.command;
using brav.vrk.pay;
using brav.vrk.shop.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Buys a product with vouchers, in the camp or on a floor.</summary>
public sealed class VoucherBuyCommodityCommand : ItemCommand
{
    private readonly uint m_payInfoID;
    private Action<string>? m_payEvent;
    /// <summary>
    /// The vouchers held just before the request went out, the reference for judging a purchase
    /// whose answer is lost.
    /// </summary>
    private int m_balanceBefore;

    /// <param name="payEvent">Gets the result as a text, once, even if the command is dropped without an answer.</param>
    public VoucherBuyCommodityCommand(uint payInfoID, Action<string> payEvent) =>
        (m_payInfoID, m_payEvent, m_checkItemVersion) = (payInfoID, payEvent, false);

    protected override bool canRepeat => false;

    public override void release() => report(isBought: false);

    public override void interrupted()
    {
        base.interrupted();
        report(isBought: false);
    }

    protected override void excute()
    {
        m_balanceBefore = account!.userData.vcash;
        session.sendVoucherBuyCommodityReq(m_payInfoID);
    }

    /// <summary>
    /// With 100 vouchers before and 40 now, the purchase is taken as done; with 100 and 100, as
    /// failed. Without an account the comparison with null is false, which also reports a failure.
    /// </summary>
    protected override void onAnswerLost() => report(isBought: account?.userData.vcash < m_balanceBefore);

    protected override void registerCommand() => onAnswer<P_SC_VoucherBuy_Ack>(ack => onAnswered(ack.code));

    private void onAnswered(int code)
    {
        report(isBought: code == 0);
        var product = PayReader.getInstance().getItem(m_payInfoID);
        // A product with shopID 0 belongs to no shop, so there is no remaining count to lower.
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
        // Cleared before the call, so that a later release, or one that the callback itself sets
        // off, finds null and reports nothing.
        m_payEvent = null;
        callback?.Invoke((isBought ? CommonStringTable.BuySuccess : StringTable.getText("购买失败")).getText() ?? "");
    }
}
