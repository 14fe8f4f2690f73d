using Engine;

namespace game.ui.uidata.recharge;

/// <summary>
/// Starts payments for a screen, and covers it while one is under way. What was bought is shown a round trip after the
/// payment's answer, and until then another tap would hit what lies below.
/// </summary>
public sealed class PaymentShade(Node shade)
{
    private readonly RequestLock m_lock = new(shade);

    /// <summary>Called when a payment has ended, whatever its result.</summary>
    public Action? onPayEvent;

    public void doPay(uint payInfoID)
    {
        if (!shade.Active && LocalPlayer.account?.paycontrol.tryPay(payInfoID, _ => onEnded()) == true)
            shade.Active = true;
    }

    /// <summary>Uncovers the screen once no request is pending.</summary>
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
