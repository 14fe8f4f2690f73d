using Engine;

namespace game.ui.uidata.recharge;

/// <summary>Starts payments for a screen, and covers it while one is under way.</summary>
public sealed class PaymentShade(Node shade)
{
    /// <summary>Called when a payment has ended, whatever its result.</summary>
    public Action? onPayEvent;

    public void doPay(uint payInfoID)
    {
        if (!shade.Active && LocalPlayer.account?.paycontrol.tryPay(payInfoID, _ => onEnded()) == true)
            shade.Active = true;
    }

    public void hide() => shade.Active = false;

    private void onEnded()
    {
        hide();
        onPayEvent?.Invoke();
    }
}
