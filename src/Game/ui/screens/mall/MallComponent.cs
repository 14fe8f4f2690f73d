/*
 * Shows the shops of one mall tab as a list of options and draws the chosen shop's goods on one of
 * two pages. show stores the shops and selects one; onSelectShop then only moves the mark and asks
 * for the shop's stock, and the goods are drawn when refresh is called for that same shop. The
 * shop list and the index into it are the state that the options, the pages and the refresh button
 * share. hide empties the list, so an answer that comes in afterwards finds no current shop and is
 * dropped.
 */
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mall;

/// <summary>A shop tab of the mall: its shops to choose from, and the chosen one's goods once their stock has been loaded.</summary>
internal sealed class MallComponent
{
    private readonly Node m_go;
    private readonly Action m_refreshTabNotice;
    private readonly CountdownLabel m_deadLine;
    private readonly ShopRefreshPanel m_refresh;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    /// <summary>
    /// One option for each row node of the grid, in the order of the children, because fillOption
    /// uses wrapIndex as the position in this array.
    /// </summary>
    private readonly MallShopOption[] m_uiItemList;
    private readonly MallShopPage m_normalShop;
    private readonly MallShopPage m_payShop;
    private readonly Label m_adName;
    private List<MallData> m_mallDataList = [];
    private int m_currentShopIndex;

    public MallComponent(ShoppingMallUIData screen, Node go, Action refreshTabNotice)
    {
        m_go = go;
        m_refreshTabNotice = refreshTabNotice;
        m_deadLine = new CountdownLabel(screen, go.Need<Label>("DeadLine"));
        m_refresh = new ShopRefreshPanel(screen, go.OnClick("RefreshButton", showRefreshCommit), go.Need<Label>("RefreshTime"));
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("Options");
        m_wrapScrollList.onWrapItemInitialize = fillOption;
        m_uiItemList = [.. m_wrapScrollList.grid.Node.Children.Select(row => new MallShopOption(row, onSelectShop))];
        m_normalShop = new MallShopPage(go.Need("NormalShop"));
        m_payShop = new MallShopPage(go.Need("PayShop"));
        m_adName = go.Need<Label>("PayShop/Ad/Name");
    }

    /// <summary>Null while the panel is hidden.</summary>
    private MallData? currentShop => m_mallDataList.ElementAtOrDefault(m_currentShopIndex);

    /// <param name="shopID">The shop to select; the first one is selected if it isn't listed.</param>
    public void show(List<MallData> shops, uint shopID)
    {
        // Clears the previous tab's goods, countdown and refresh button, which would otherwise
        // stay visible until the new shop's stock arrives.
        hide();
        m_go.Active = true;
        m_mallDataList = shops;
        // FindIndex gives -1 for a shop that isn't listed, and Max turns that into 0. The list and
        // the index must both be set before resetSize, since fillOption reads them.
        m_currentShopIndex = Math.Max(0, shops.FindIndex(shop => shop.shopID == shopID));
        m_wrapScrollList.resetSize(shops.Count);
        onSelectShop(m_currentShopIndex);
    }

    public void hide()
    {
        m_mallDataList = [];
        m_deadLine.show("");
        m_refresh.hide();
        m_normalShop.hide();
        m_payShop.hide();
        m_go.Active = false;
    }

    /// <summary>Redraws after a shop's stock has changed.</summary>
    public void refresh(uint shopID)
    {
        // Ignores stock of a shop that is no longer the chosen one, for example when another
        // option was tapped before the answer came.
        if (currentShop is not { } shop || shop.shopID != shopID)
            return;
        // The options are filled again too, because a purchase can use up the free goods behind
        // their "New" mark.
        m_wrapScrollList.resetSizeStayPosition(m_mallDataList.Count);
        showShop(shop);
        m_refreshTabNotice();
    }

    /// <summary>Loads the selected shop again after a payment.</summary>
    public void showBuyResult() => onSelectShop(m_currentShopIndex);

    private void fillOption(int wrapIndex, int realIndex) =>
        m_uiItemList[wrapIndex].setData(m_mallDataList[realIndex], realIndex, m_currentShopIndex);

    /// <summary>
    /// Leaves the selection as it was, and requests nothing, if the index is out of range or the
    /// shop's activity has ended.
    /// </summary>
    private void onSelectShop(int index)
    {
        BagUIUtils.hideTip();
        if (m_mallDataList.ElementAtOrDefault(index) is not { } shop || !shop.verifyRunning())
            return;
        m_currentShopIndex = index;
        foreach (var option in m_uiItemList)
            option.markIfSelected(index);
        Requests.send(new GetShopBuyDataCommand(shop.shopID, showToast: false));
    }

    private void showShop(MallData shop)
    {
        if (shop.shoppingMallUIType == UI_SHOPPINGMALL_TYPE.UST_PAY)
        {
            m_normalShop.hide();
            m_payShop.show(shop);
            // The advertised name comes from the shop table, not from the activity; a shop without
            // a row leaves it empty.
            m_adName.Text = ShopReader.getInstance().getItem(shop.shopID)?.name.getText();
            m_refresh.hideRefreshButton();
        }
        else
        {
            m_payShop.hide();
            m_normalShop.show(shop);
            m_refresh.setupRefreshButton(shop.shopID, ShopReader.getInstance().getRefreshDesc(shop.shopID));
        }
        m_refresh.setRefreshTime(shop.shopID);
        // Started again on each redraw, since the end time moves on with the activity's next run.
        m_deadLine.start(shop.endTime, ActivityStringTable.formatDeadline, ActivityStringTable.END);
    }

    private void showRefreshCommit()
    {
        if (currentShop is { } shop && shop.verifyRunning())
            BagUIUtils.showShopRefreshCommit(shop.shopID, LocalPlayer.hero);
    }

    private sealed class MallShopOption
    {
        private readonly Label m_name;
        private readonly Node m_newGo;
        private readonly Node m_selectedGo;
        /// <summary>
        /// Changes whenever the row is reused for another shop. The click handler reads it at the
        /// time of the tap, so it selects the shop that the row shows now.
        /// </summary>
        private int m_index;

        public MallShopOption(Node go, Action<int> onSelect)
        {
            m_name = go.Need<Label>("Name");
            m_newGo = go.Need("New");
            m_selectedGo = go.Need("On");
            go.OnClick("", () => onSelect(m_index));
        }

        public void setData(MallData shop, int index, int selectedIndex)
        {
            m_index = index;
            m_name.Text = shop.name;
            m_newGo.Active = shop.hasFreeCommodity;
            markIfSelected(selectedIndex);
        }

        public void markIfSelected(int selectedIndex) => m_selectedGo.Active = m_index == selectedIndex;
    }
}
