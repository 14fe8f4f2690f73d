using Engine;
using Engine.Widgets;
using game.ui.uidata.mall;
using game.ui.uidata.recharge;

namespace game.ui.uidata.activity;

/// <summary>An activity's offers for money, each up to its purchase limit.</summary>
public sealed class ActivityRecharge : ActivityType
{
    private const int UNLIMITED = -1;

    private readonly PaymentShade m_payment;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly ItemGroup[] m_rewardItemGroup;
    private List<Offer> m_offers = [];

    public ActivityRecharge(Node go, ActivityUIData host) : base(go, host)
    {
        m_payment = new PaymentShade(go.Need("Shade")) { onPayEvent = showResult };
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("Offers");
        m_rewardItemGroup =
            [.. m_wrapScrollList.grid.Node.Children.Select(row => new ItemGroup(row, go.Need("Tips"), m_payment.doPay))];
        m_wrapScrollList.onWrapItemInitialize = (wrapIndex, realIndex) => m_rewardItemGroup[wrapIndex].show(m_offers[realIndex]);
    }

    /// <summary>Shows which offers can still be bought.</summary>
    public void showResult()
    {
        m_payment.hide();
        m_wrapScrollList.resetSizeStayPosition(m_offers.Count);
    }

    protected override void showImp()
    {
        m_offers =
        [
            .. body.recharge.payList.Select(findOffer).OfType<Offer>().OrderByDescending(static offer => offer.product.priority),
        ];
        m_payment.hide();
        m_wrapScrollList.resetSize(m_offers.Count);
    }

    private static Offer? findOffer(RechargePayInfo row)
    {
        if (PayReader.getInstance().getItem(row.itemID) is { } product)
            return new Offer(product, row.name);
        debuger.error("item null");
        return null;
    }

    private static bool checkBuyCount(PayInfo product) =>
        product.times == UNLIMITED || LocalPlayer.account?.paycontrol.findActivityBuyCounts(product.id) < product.times;

    private sealed record Offer(PayInfo product, LangText name);

    private sealed class ItemGroup
    {
        private readonly Label m_lblItemName;
        private readonly MallShopRewardGroup m_rewardGroup;
        private readonly Button m_buy;
        private readonly Label m_lblPrice;
        private uint m_payInfoID;

        public ItemGroup(Node go, Node tipsPos, Action<uint> onClickBuy)
        {
            m_lblItemName = go.Need<Label>("Name");
            m_rewardGroup = new MallShopRewardGroup(go.Need("Rewards"), tipsPos);
            m_buy = go.OnClick("Buy", () => onClickBuy(m_payInfoID)).Need<Button>();
            m_lblPrice = go.Need<Label>("Buy/Label");
        }

        public void show(Offer offer)
        {
            m_payInfoID = offer.product.id;
            m_lblItemName.Text = offer.name;
            m_rewardGroup.show(offer.product.rewards);
            m_buy.IsEnabled = checkBuyCount(offer.product);
            m_lblPrice.Text = m_buy.IsEnabled
                ? ActivityStringTable.BUY.format(offer.product.getProductPrice())
                : $"{ActivityStringTable.BOUGHT}";
        }
    }
}
