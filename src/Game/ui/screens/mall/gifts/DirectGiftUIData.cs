using brav.setting;
using brav.vrk.battle.logic.directgift;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.pay.e;
using brav.vrk.shop.e;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.raid;

namespace game.ui.uidata.mall;

/// <summary>The offers that are on sale, one per page, sorted by their end.</summary>
public sealed class DirectGiftUIData : UIBaseData
{
    private const int REWARDS_PER_PAGE = 6;

    /// <summary>Held from a payment's answer until what was bought is shown.</summary>
    private readonly RequestLock m_delivery = new() { awaitsLoads = false };

    private Label m_money;
    private FUITexture m_publicity;
    private GiftComponent m_giftCom;
    private PageButton m_page;
    private List<GiftCommodityData> m_directGifts = [];
    private int m_currPage = 1;

    protected override void Initialize()
    {
        Node.OnClick("Window/Close", closeSelf);
        m_money = Node.OnClick("Buy", onBuyUI).Need<Label>("Label");
        m_publicity = Node.Need<FUITexture>("Publicity");
        m_giftCom = new GiftComponent(this, Node.Need("Gift"));
        m_page = new PageButton(Node.Need("Page")) { onChangePageHandle = showGift };
        takeEvent<BuyCommodityEvent>(onBuyCommodity);
        takeEvent<PaySuccessEvent>(_ => refresh());
        takeEvent<TakeMailRewardEvent>(static _ => RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false));
    }

    protected override void ShowImp()
    {
        var wanted = LocalPlayer.account?.directGiftControl.newGift;
        if (isHidden && wanted == 0) // The daily sign-in has covered the offer on display.
            wanted = m_directGifts.ElementAtOrDefault(m_currPage - 1)?.id;
        loadGifts();
        showGift(Math.Max(0, m_directGifts.FindIndex(gift => gift.id == wanted)) + 1);
    }

    protected override void HideImp()
    {
        GameSetting.DirectGiftTimetamp = time.now();
        LocalPlayer.account?.directGiftControl.newGift = 0;
    }

    private void loadGifts() => m_directGifts = LocalPlayer.account?.directGiftControl.getGiftsOnSale() ?? [];

    private void refresh()
    {
        loadGifts();
        showGift(m_currPage);
    }

    /// <param name="page">From 1. A page that no longer exists becomes the last one.</param>
    private void showGift(int page)
    {
        if (m_directGifts.Count == 0)
        {
            Toast.middle(StringTable.getText("没有可购买的礼包。"));
            Run(closeNextFrame());
            return;
        }
        m_currPage = Math.Min(page, m_directGifts.Count);
        var gift = m_directGifts[m_currPage - 1];
        m_giftCom.show(gift);
        m_money.Text = gift.price;
        m_publicity.assetPath = gift.publicityIcon;
        m_page.setData(m_directGifts.Count, m_currPage);
    }

    private void onBuyUI()
    {
        if (m_delivery.isHeld)
            return;
        if (m_directGifts.Exists(static gift => gift.endTime < time.now() || gift.sellOut()))
            refresh();
        else if (LocalPlayer.hero != null && m_directGifts.ElementAtOrDefault(m_currPage - 1) is { } gift)
            LocalPlayer.account?.paycontrol.tryPay(gift.payInfoId, _ => m_delivery.hold());
    }

    /// <summary>The purchase isn't counted here: the server's own notice has done that.</summary>
    private void onBuyCommodity(BuyCommodityEvent e)
    {
        refresh();
        if (e.code == 0)
            Toast.middle(StringTable.getText("购买成功，礼包已刷新"));
    }

    private sealed class GiftComponent(Component screen, Node go)
    {
        private readonly Label m_giftName = go.Need<Label>("Name");
        private readonly Label m_giftDes = go.Need<Label>("Rebate");
        private readonly Label m_giftLimitTimes = go.Need<Label>("Limit");
        private readonly CountdownLabel m_giftTime = new(screen, go.Need<Label>("Time"));
        private readonly MallShopRewardGroup m_rewardGroup = new(go.Need("Rewards"), go.Need("Tips"));
        private readonly PageButton m_page = new(go.Need("Page"));

        public void show(GiftCommodityData gift)
        {
            m_giftName.Text = gift.name;
            m_giftDes.setFormat(DirectGiftStringTable.TITLE, gift.rate);
            m_giftLimitTimes.setFormat(DirectGiftStringTable.TIMES, gift.buyTimes, gift.times);
            m_giftTime.start(gift.endTime, _ => time.getPreciseLeftTime(gift.endTime), "00:00:00");

            var pages = gift.getDatas().Select(static content => content.rewardNameInfo).Chunk(m_rewardGroup.slotCount).ToList();
            m_page.onChangePageHandle = page => m_rewardGroup.show(pages[page - 1]);
            m_page.setData(pages.Count, 1);
            m_rewardGroup.show(pages.FirstOrDefault() ?? []);
        }
    }
}
