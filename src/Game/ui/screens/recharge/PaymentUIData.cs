using brav.vrk.shop.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.recharge;

/// <summary>What the recharge and month card screens share: a close button, the sparkle of new diamonds and the payment shade.</summary>
public abstract class PaymentUIData : UIBaseData
{
    protected const int REWARDS_PER_PAGE = 6;

    private Node m_mCashTran;

    protected PaymentShade payment { get; private set; }

    protected override void Initialize()
    {
        Node.OnClick("Close", closeSelf);
        payment = new PaymentShade(Node.Need("Shade"));
        m_mCashTran = Node.Need("Diamond");
        takeEvent<BuyCommodityEvent>(onBuyCommodity);
    }

    protected override void ShowImp()
    {
        payment.hide();
        showNewDiamonds(false);
    }

    protected override void HideImp() { }

    /// <summary>Plays or stops the particle effect for new diamonds.</summary>
    protected void showNewDiamonds(bool hasNew) => UIParticle.setActive(m_mCashTran, hasNew);

    private void onBuyCommodity(BuyCommodityEvent e)
    {
        payment.hide();
        if (e.code == 0)
            Toast.low(CommonStringTable.BuySuccess, ToastLength.Long);
    }
}
