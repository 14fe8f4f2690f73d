using Engine;

namespace game.ui.uidata.recharge;

/// <summary>
/// Starts payments for a screen, and covers it until what was bought is shown. That is a round trip after the payment's
/// answer, and until then another tap would hit what lies below.
/// </summary>
public sealed class PaymentShade(Node shade)
{
    private readonly RequestLock m_lock = new(shade) { awaitsLoads = false };

    /// <summary>Called when a payment has ended, whatever its result.</summary>
    public Action? onPayEvent;

    public void doPay(uint payInfoID)
    {
        if (!shade.Active && LocalPlayer.account?.paycontrol.tryPay(payInfoID, _ => onEnded()) == true)
            shade.Active = true;
    }

    /// <summary>Uncovers the screen once nothing is being paid or claimed.</summary>
    public void hide()
    {
        if (shade.Active)
            m_lock.hold();
    }

    private void onEnded()
    {
        hide();
        onPayEvent?.Invoke();
    }
}
