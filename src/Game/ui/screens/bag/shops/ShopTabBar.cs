using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A tab for each shop of a trader.</summary>
internal sealed class ShopTabBar
{
    private readonly VRKUIWrapScrollList m_tabWrapScrollList;
    private readonly TabButton[] m_tabs;
    private readonly Action m_onChanged;
    private List<uint> m_shopIDs = [];

    public ShopTabBar(Node go, Action onChanged)
    {
        m_onChanged = onChanged;
        m_tabWrapScrollList = go.Need<VRKUIWrapScrollList>();
        m_tabWrapScrollList.onWrapItemInitialize = fillTab;
        m_tabs = [.. m_tabWrapScrollList.grid.Node.Children.Select(static tab => new TabButton(tab))];
        foreach (var tab in m_tabs)
            tab.go.OnClick("", () => select(tab.realIndex));
    }

    public int selectedIndex { get; private set; }

    /// <summary>Shows the tabs with the first one selected.</summary>
    public void show(List<uint> shopIDs)
    {
        m_shopIDs = shopIDs;
        selectedIndex = 0;
        // An empty list would still take the touches meant for the back button under it.
        m_tabWrapScrollList.Node.Active = shopIDs.Count > 0;
        m_tabWrapScrollList.resetSize(shopIDs.Count);
    }

    private void fillTab(int wrapIndex, int realIndex)
    {
        var shop = ShopReader.getInstance().getItem(m_shopIDs[realIndex]);
        debuger.assert(shop != null, $"unknown shop {m_shopIDs[realIndex]}");
        m_tabs[wrapIndex].setData(realIndex, shop);
        m_tabs[wrapIndex].markIfSelected(selectedIndex);
    }

    private void select(int realIndex)
    {
        selectedIndex = realIndex;
        foreach (var tab in m_tabs)
            tab.markIfSelected(realIndex);
        m_onChanged();
    }

    private sealed class TabButton(Node node)
    {
        public readonly Node go = node;

        private readonly Sprite m_icon_sp = node.Need<Sprite>("Icon");
        private readonly Sprite m_bg_sp = node.Need<Sprite>("TabB_Shop_up");
        private readonly Label m_level_lbl = node.Need<Label>("Level");

        public int realIndex { get; private set; }

        public void setData(int index, ShopInfo shop)
        {
            realIndex = index;
            m_icon_sp.SpriteName = shop.icon;
            m_level_lbl.setNumber(shop.tabLevel != 0 ? shop.tabLevel : index + 1);
        }

        public void markIfSelected(int selectedIndex) => m_bg_sp.setVisible(realIndex == selectedIndex);
    }
}
