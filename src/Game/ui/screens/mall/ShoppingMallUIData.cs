/*
 * Sorts the running shop activities into tabs and shows the chosen tab's shops or, on the last
 * tab, the merchants' shortcuts. ShowImp reads the shops and the opening argument, showTabs
 * settles on a tab that has content, and updateUI hands over to one of the two components and
 * hides the other. Events then redraw a shop's stock or rebuild the tabs. The shop list, the tab
 * index and the initial shop are the state behind all of this, and the list must be refreshed
 * before the tabs are drawn.
 */
using brav.vrk.account;
using brav.vrk.account.e;
using brav.vrk.activity.e;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.pay.e;
using brav.vrk.shop.e;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.raid;

namespace game.ui.uidata.mall;

/// <summary>The shops of the running shop activities in tabs, and a last tab with shortcuts to the camp's merchants.</summary>
public sealed class ShoppingMallUIData : UIBaseData
{
    private const int REWARDS_PER_PAGE = 6;

    private MerchantLinkComponent m_merchantCom;
    private MallComponent m_mallCom;
    private TabRow m_tabRow;
    private IReadOnlyList<ShoppingMallTabButton> m_tabButton;
    private List<MallData> m_shopDataList = [];
    private int m_currentTabIndex;

    /// <summary>The shop to select when a tab is shown; 0 for its first.</summary>
    private uint m_initShopID;

    /// <summary>
    /// Follows from the number of buttons, so m_tabButton must be set before anything asks for a
    /// tab's content.
    /// </summary>
    private int merchantTabIndex => m_tabButton.Count - 1;

    protected override void Initialize()
    {
        Node.OnClick("Close", closeSelf);
        m_tabRow = new TabRow(Node.Need("Tabs"));
        m_tabButton = new GrowingRows<ShoppingMallTabButton>(
            Node.Need("Tabs/Grid"), (tab, index) => new ShoppingMallTabButton(tab, index, selectTab)).take(countTabs());
        m_merchantCom = new MerchantLinkComponent(Node.Need("Merchants"));
        m_mallCom = new MallComponent(this, Node.Need("Mall"), updateTabNotice);

        takeEvent<PaySuccessEvent>(_ => m_mallCom.showBuyResult());
        takeEvent<RefreshShopEvent>(updateMall);
        takeEvent<BuyCommodityEvent>(showBuyResult);
        takeEvent<ActivityShopChangedEvent>(_ => onShopsChanged());
        // What was bought with money arrives by mail, after the purchase has been answered.
        takeEvent<TakeMailRewardEvent>(_ => RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false));
        registerEvent<CheckDailyRecordEvent>(_ => showNextRuns());
    }

    protected override void ShowImp()
    {
        refreshActiveShopList();
        if (args is ShoppingMallUIDataParams opening)
        {
            m_initShopID = opening.shopID;
            // A shop takes precedence over a tab. One that isn't listed leads to tab 0, or to the
            // first tab with content if that is empty.
            m_currentTabIndex = opening.shopID == 0 ? opening.tabIndex : findShopTabByShopID(opening.shopID);
        }
        // Used up here, so that showing the screen again without a new argument keeps the current
        // tab.
        args = null;
        showTabs();
    }

    protected override void HideImp() { }

    /// <summary>The merchants' tab comes after those of all shops, and is the last of the table.</summary>
    private static int countTabs()
    {
        var shops = ActivityInfoReader.getInstance().getInfoListByType((byte)ACTIVITY_TYPE.AT_SHOP);
        // With shops in tabs 0, 1 and 3 this is 4, which makes 5 buttons with the merchants at
        // index 4. Without shops it is 0 and leaves one button, unless the table has more rows.
        var shopTabs = shops.Select(static row => row.body.shop.shopTab + 1).DefaultIfEmpty().Max();
        return Math.Max(shopTabs + 1, ShopTabInfoReader.getInstance().getAllItem().Count);
    }

    /// <summary>
    /// Makes new MallData objects each time. Without an account the list is empty, and the filter
    /// that needs the account never runs.
    /// </summary>
    private void refreshActiveShopList()
    {
        var account = LocalPlayer.account;
        m_shopDataList =
        [
            .. (account?.activityControl.getPageData(ActivityControl.MALL_PAGE) ?? [])
                .Where(static activity => activity.m_data.type == (byte)ACTIVITY_TYPE.AT_SHOP)
                .Select(static activity => new MallData(activity))
                .Where(shop => shop.isOpenTo(account!)),
        ];
    }

    private List<MallData> getShops(int tabIndex) => m_shopDataList.FindAll(shop => shop.tabIndex == tabIndex);

    private bool hasContent(int tabIndex) => tabIndex == merchantTabIndex || getShops(tabIndex).Count > 0;

    private int findShopTabByShopID(uint shopID) => m_shopDataList.Find(shop => shop.shopID == shopID)?.tabIndex ?? 0;

    private void showTabs()
    {
        for (var i = 0; i < m_tabButton.Count; i++)
            m_tabButton[i].setActive(hasContent(i));
        // First always finds a tab, since the merchants' tab counts as having content.
        if (!hasContent(m_currentTabIndex))
            m_currentTabIndex = Enumerable.Range(0, m_tabButton.Count).First(hasContent);
        m_tabRow.reposition(m_tabButton[m_currentTabIndex].node);
        updateUI();
    }

    /// <summary>
    /// A tap on the current tab is ignored, which keeps the selected shop and avoids loading it
    /// again.
    /// </summary>
    private void selectTab(int index)
    {
        if (index == m_currentTabIndex)
            return;
        m_currentTabIndex = index;
        // The shop asked for at the opening applies only until the player changes tabs.
        m_initShopID = 0;
        updateUI();
    }

    private void updateUI()
    {
        // Needed when the tab was chosen by code and not by a tap.
        m_tabButton[m_currentTabIndex].select();
        if (m_currentTabIndex == merchantTabIndex)
        {
            m_mallCom.hide();
            m_merchantCom.show();
        }
        else
        {
            m_merchantCom.hide();
            m_mallCom.show(getShops(m_currentTabIndex), m_initShopID);
        }
        updateTabNotice();
    }

    private void updateTabNotice()
    {
        for (var i = 0; i < m_tabButton.Count; i++)
            m_tabButton[i].setNotice(getShops(i).Exists(static shop => shop.hasFreeCommodity));
    }

    private void updateMall(RefreshShopEvent e)
    {
        // Leaves out other units' events, and those that arrive on the merchants' tab, where the
        // toast would be out of place.
        if (!LocalPlayer.isHero(e.handle) || m_currentTabIndex == merchantTabIndex)
            return;
        if (e.showToast)
            Toast.low(ShopStringTable.REFRESH_FINISH);
        m_mallCom.refresh(e.shopID);
    }

    private void showBuyResult(BuyCommodityEvent e)
    {
        if (!LocalPlayer.isHero(e.handle))
            return;
        if (e.code == 0)
            Toast.low(ShopStringTable.BUY_FINISH);
        // Runs for a failed purchase too, since the redraw is what closes the cost dialog that
        // waits for the answer. On the merchants' tab it has no effect, as the mall part then has
        // no current shop.
        m_mallCom.refresh(e.shopID);
    }

    private void onShopsChanged()
    {
        Toast.middle(ActivityStringTable.ACTIVITYSHOPCHANGE);
        refreshActiveShopList();
        showTabs();
    }

    /// <summary>Lists the shops again that a tap has removed between two runs of their activities.</summary>
    private void showNextRuns()
    {
        var listed = m_shopDataList.Count;
        refreshActiveShopList();
        // The tabs are rebuilt only when shops were added, so the regular check doesn't disturb
        // the selection or load stock again.
        if (m_shopDataList.Count > listed)
            showTabs();
    }

    /// <summary>The argument that the screen is opened with: a shop or a tab to show first.</summary>
    public sealed class ShoppingMallUIDataParams
    {
        public uint shopID { get; private set; }
        public int tabIndex { get; private set; }

        public void setMall(int tab)
        {
            shopID = 0;
            tabIndex = tab;
        }

        /// <summary>
        /// Each setter resets the other's value, so the last call decides what is shown first.
        /// </summary>
        public void setShop(uint id)
        {
            shopID = id;
            tabIndex = 0;
        }
    }
}
