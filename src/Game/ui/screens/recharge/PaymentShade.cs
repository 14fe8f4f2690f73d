using Engine;
using game.ui.uidata.battle;

namespace game.ui.uidata.recharge;

/// <summary>Starts payments for a screen, and covers it while one is under way.</summary>
public sealed class PaymentShade(Node shade)
{
    public void doPay(uint payInfoID)
    {
        if (!shade.Active && LocalPlayer.account?.paycontrol.tryPay(payInfoID, _ => hide()) == true)
            shade.Active = true;
    }

    public void hide() => shade.Active = false;
}
