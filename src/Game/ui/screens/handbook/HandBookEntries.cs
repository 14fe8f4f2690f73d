using brav.vrk.battle.logic.fashion;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using static game.ui.uidata.handbook.HandBookUIData;
using static ProtoC.HANDLEBOOK_TAB_TYPE;

namespace game.ui.uidata.handbook;

/// <summary>The handbook's tabs, their filters, and the list of the entries that pass both.</summary>
internal sealed class HandBookEntries
{
    private readonly TabUI[] m_tabs;
    private readonly List<ItemComponent> m_cells = [];
    private readonly RecycledGrid<ItemData> m_list;
    private TabUI? m_selected;

    public HandBookEntries(Node root, Action<ItemData> onClickInfo, Action<ItemData> onClickUnlock)
    {
        m_tabs = [.. root.Need("Tabs").Children.Select((button, kind) => bindTab(root, button, (HANDLEBOOK_TAB_TYPE)kind))];
        m_list = new(root.Need<VRKUIWrapScrollList>("List"), node =>
        {
            var cell = new ItemComponent(node, onClickInfo, onClickUnlock);
            m_cells.Add(cell);
            return cell.setData;
        });
    }

    /// <summary>Reads the state of all entries again.</summary>
    /// <param name="keepsPosition">False shows the first tab.</param>
    public void setData(bool keepsPosition)
    {
        foreach (TabUI tab in m_tabs)
            tab.load();
        if (keepsPosition)
        {
            onRefresh(keepsPosition);
            return;
        }
        m_selected = null;
        onSelectTab(m_tabs[0]);
    }

    /// <summary>Redraws an entry whose state has changed. Returns its cell, or null if it is out of view.</summary>
    public Node? refresh(ItemData entry)
    {
        m_tabs[(int)entry.type].updateNotice();
        ItemComponent? cell = m_cells.Find(cell => cell.data == entry && cell.node.ActiveInTree);
        cell?.setData(entry);
        return cell?.node;
    }

    private static HANDLEBOOK_TAB_TYPE getTabTypeByEquipType(EQUIP_TYPE type) => ItemReader.getInstance() switch
    {
        var items when items.isWeapon(type) => HTT_WEAPON,
        var items when items.isArmor(type) => HTT_ARMOR,
        var items when items.isJewelry(type) => HTT_JEWELRY,
        _ => HTT_COUNT,
    };

    private static IEnumerable<int> getFilterTypes(HANDLEBOOK_TAB_TYPE kind) => kind == HTT_FASHION
        ? Enumerable.Range((int)FASHION_TYPE.FT_HEAD, FASHION_TYPE.FT_PET - FASHION_TYPE.FT_HEAD + 1)
        : Enumerable.Range(0, (int)EQUIP_TYPE.ET_COUNT).Where(type => getTabTypeByEquipType((EQUIP_TYPE)type) == kind);

    private static byte? getFilterType(HandBookInfo entry) => entry.isItem()
        ? (byte?)ItemUIUtils.getEquipInfo(entry.getItemID())?.body.equip.type
        : (byte)FashionInfoControl.getInstance().getFashionType(entry.getFashionID());

    private TabUI bindTab(Node root, Node button, HANDLEBOOK_TAB_TYPE kind)
    {
        var filter = new TabUIFilter(root.Need($"Filters/{button.Name}")) { onClickEquipTypeHandle = _ => onRefresh() };
        foreach (int type in getFilterTypes(kind))
            filter.addEquipType((byte)type);
        var tab = new TabUI(button, kind, filter);
        button.OnClick("", () => onSelectTab(tab));
        return tab;
    }

    private void onSelectTab(TabUI selected)
    {
        if (selected == m_selected)
            return;
        m_selected = selected;
        BagUIUtils.hideTip();
        foreach (TabUI tab in m_tabs)
            tab.setSelected(tab == selected);
    }

    private void onRefresh(bool keepsPosition = false)
    {
        List<byte> types = [];
        m_selected!.filter.getCurEquipTypeList(types);
        m_list.setData(m_selected.itemInfoList.FindAll(isListed), keepsPosition);

        bool isListed(ItemData entry) => getFilterType(entry.handbookInfo) is { } type && types.Contains(type);
    }

    private sealed class TabUI(Node button, HANDLEBOOK_TAB_TYPE kind, TabUIFilter typeFilter)
    {
        private readonly Button m_button = button.Need<Button>();
        private readonly Node m_notice_go = button.Need("Notice");

        public TabUIFilter filter { get; } = typeFilter;

        /// <summary>Those that can be unlocked come first.</summary>
        public List<ItemData> itemInfoList { get; private set; } = [];

        public void load()
        {
            itemInfoList = [.. (HandBookInfoReader.getInstance().getDataByType((byte)kind) ?? []).Select(describe)
                .OrderBy(static entry => entry.state).ThenBy(static entry => entry.handbookInfo.id)];
            updateNotice();
        }

        public void updateNotice() => m_notice_go.Active = itemInfoList.Exists(static entry => entry.state == ItemState.NEEDLOCK);

        public void setSelected(bool isSelected)
        {
            m_button.SetLook(isSelected ? ButtonLook.Pressed : ButtonLook.Normal, immediately: true);
            filter.setShow(isSelected);
        }

        private ItemData describe(HandBookInfo info) => new()
        {
            handbookInfo = info,
            type = kind,
            state = LocalPlayer.account?.handbookControl.getItemState(info) ?? ItemState.LIMIT,
        };
    }
}
