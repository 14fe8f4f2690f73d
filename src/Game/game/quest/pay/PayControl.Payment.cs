using brav.vrk.battle.logic.net.command;
using game.ui.common;
using game.ui.uidata.battle;

namespace brav.vrk.pay;

// Products are paid with vouchers, one purchase at a time.
public sealed partial class PayControl
{
    private Action<string>? m_onPayEnded;
    private bool m_isAsking;

    /// <summary>Asks the player to pay for a product, and buys it.</summary>
    /// <param name="onPayEvent">Called exactly once, never before this method returns, with a text that says how it ended.</param>
    /// <returns>False, without a callback, for an unknown product or while another purchase is pending.</returns>
    public bool tryPay(uint payInfoID, Action<string> onPayEvent)
    {
        // The question is dropped without an answer when all screens are closed.
        if (m_isAsking && UIModule.getInstance().getUIData<CommitUIData>() is not { shown: true })
            endPayment("");
        if (m_onPayEnded != null || PayReader.getInstance().getItem(payInfoID) is not { } product)
            return false;

        (m_onPayEnded, m_isAsking) = (onPayEvent, true);
        var question = xstring.get().format(CommonStringTable.VoucherBuy!, product.getVoucherPrice());
        CommitTip.warning(question, isConfirmed => onAnswered(payInfoID, isConfirmed));
        return true;
    }

    private void onAnswered(uint payInfoID, bool isConfirmed)
    {
        m_isAsking = false;
        if (!isConfirmed)
            endPayment("");
        else if (LocalPlayer.account?.userData.vcash < PayReader.getInstance().getItem(payInfoID)!.getVoucherPrice())
            onBought(CommonStringTable.NotEnoughVcash.getText() ?? "");
        else
            AssetsCommandModule.getInstance().addCommand(new VoucherBuyCommodityCommand(payInfoID, onBought));
    }

    /// <summary>Shows a toast for a failure only, because the screens show their own for a success.</summary>
    private void onBought(string result)
    {
        if (result != CommonStringTable.BuySuccess.getText())
            ToastModule.getInstance().show(result, ToastLocation.Mid, ToastLength.Short);
        endPayment(result);
    }

    private void endPayment(string result)
    {
        var onEnded = m_onPayEnded;
        (m_onPayEnded, m_isAsking) = (null, false);
        onEnded?.Invoke(result);
    }
}
