using brav.vrk.shop.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.recharge;

/// <summary>What the recharge and month card screens share: a close button, the balances and the payment shade.</summary>
public abstract class PaymentUIData : UIBaseData
{
    protected const int REWARDS_PER_PAGE = 6;

    private Node m_mCashTran;
    private Label m_mCash;
    private Label m_mVoucher;

    protected PaymentShade payment { get; private set; }

    protected override void Initialize()
    {
        Node.OnClick("Close", closeSelf);
        payment = new PaymentShade(Node.Need("Shade"));
        m_mCashTran = Node.Need("Diamond");
        m_mCash = Node.Need<Label>("Diamond/Value");
        m_mVoucher = Node.Need<Label>("Voucher/Value");
        takeEvent<BuyCommodityEvent>(onBuyCommodity);
    }

    protected override void ShowImp()
    {
        payment.hide();
        updateBalances(hasNew: false);
    }

    protected override void HideImp() { }

    /// <param name="hasNew">Whether to play the particle effect for new diamonds.</param>
    protected void updateBalances(bool hasNew)
    {
        var user = LocalPlayer.account?.userData;
        UIParticle.setActive(m_mCashTran, hasNew);
        m_mCash.Text = $"{user?.mcash}";
        m_mVoucher.Text = $"{user?.vcash}";
    }

    private void onBuyCommodity(BuyCommodityEvent e)
    {
        payment.hide();
        if (e.code == 0)
            Toast.low(CommonStringTable.BuySuccess, ToastLength.Long);
    }
}
