/*
 * Shows the offerings of a prayer, filtered by tab and split into pages of cells. open sets the
 * items and the tree and enters a tab through clickTab, which filters, sorts and shows the first
 * page. Later changes come through setItems, remove or updateSelected and redraw the current page
 * without sorting. All drawing ends in showPage, which hands each cell its entry or null.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.talent;

/// <summary>The offerings, in tabs and pages.</summary>
internal sealed class PrayGrid
{
    private readonly Grid m_tab_grid;
    private readonly Button[] m_tabs;
    private readonly Node m_flip_go;
    private readonly PageArrows m_pages;
    private readonly Label m_flipNum_lbl;
    private readonly Node m_empty;

    /// <summary>The current tab's offerings, sorted when it is opened.</summary>
    private readonly SteadyList<PrayItemData> m_offerings = new(static entry => entry.item.getUuid(), keepsEnd: true);

    private List<PrayItemData> m_allItems = [];

    /// <summary>The tree of a special prayer; 0 in a common one.</summary>
    private uint m_treeID;

    private TabType? m_curType;
    private PrayItemData? m_selected;

    /// <param name="isLocked">While it holds, pages don't turn.</param>
    public PrayGrid(Node root, Func<bool> isLocked)
    {
        cells = [.. root.Need("DetailItembg/grid").Children.Select(static cell => new ItemUI(cell))];
        m_tab_grid = root.Need<Grid>("tab");
        // A button's position among the children is its TabType value, so the children must stand
        // in the order of the enum.
        m_tabs =
            [.. m_tab_grid.Node.Children.Select((tab, type) => tab.OnClick("", () => clickTab((TabType)type)).Need<Button>())];
        m_flip_go = root.Need("Flip");
        m_pages = new PageArrows(m_flip_go, "Previous", "Up", page =>
        {
            // Checked at each tap on an arrow, so paging works again once the lock is gone.
            if (!isLocked())
                showPage(page);
        });
        m_flipNum_lbl = m_flip_go.Need<Label>("Number/Label");
        m_empty = root.Need("Empty");
    }

    public enum TabType
    {
        WEAPON,
        ARMOR,
        JEWELRY,
        SPECIAL,
    }

    public ItemUI[] cells { get; }

    public required Action<TabType> onTabChanged { get; init; }

    /// <param name="treeID">Shows only what that tree takes; 0 shows all tabs.</param>
    public void open(List<PrayItemData> items, uint treeID)
    {
        m_allItems = items;
        m_treeID = treeID;
        // Cleared so that clickTab below doesn't return early when the same tab was open last
        // time.
        m_curType = null;
        m_selected = null;
        // A special prayer leaves only the SPECIAL tab.
        foreach (var (type, tab) in m_tabs.Index())
            tab.Node.Active = treeID == 0 || (TabType)type == TabType.SPECIAL;
        m_tab_grid.Reposition();
        clickTab(treeID == 0 ? TabType.WEAPON : TabType.SPECIAL);
    }

    /// <summary>Replaces the offerings without moving any.</summary>
    public void setItems(List<PrayItemData> items)
    {
        m_allItems = items;
        // Not sorted here, so the cells don't shuffle under the player's finger after a prayer or
        // a reload.
        m_offerings.update(items.Where(isInTab));
        updateUI();
    }

    /// <summary>
    /// FindAll makes a new list, so the one given to open stays as it was.
    /// </summary>
    public void remove(PrayItemData entry) => setItems(m_allItems.FindAll(other => other != entry));

    public void updateSelected(PrayItemData? selected)
    {
        m_selected = selected;
        updateUI();
    }

    private void clickTab(TabType type)
    {
        if (type == m_curType)
            return;
        BagUIUtils.hideTip();
        // Must be set before the filter below, because isInTab reads it.
        m_curType = type;
        foreach (var (index, tab) in m_tabs.Index())
            tab.SetLook((TabType)index == type ? ButtonLook.Pressed : ButtonLook.Normal, immediately: true);
        m_offerings.update(m_allItems.Where(isInTab));
        m_offerings.sort();
        showPage(0);
        // Also runs through open, so the owner's picture matches the first tab.
        onTabChanged(type);
    }

    private bool isInTab(PrayItemData entry)
    {
        // A special prayer ignores the tab: it takes all stones, and equipment of its own tree
        // only. For tree 5, equipment with talentTree 5 passes and equipment with 2 or 0 doesn't.
        if (m_treeID != 0)
            return !entry.isEquip || entry.talentTree == m_treeID;
        // In a common prayer, 0 means that the entry belongs to no tree. Equipment of a tree is
        // listed here and also under the tab of its equipment type.
        if (m_curType == TabType.SPECIAL)
            return entry.talentTree != 0;
        return (TabType)PrayTypeReader.getInstance().getTypeByEquipType(entry.item.getInfo().body.equip.type) == m_curType;
    }

    private void updateUI() => showPage(m_pages.page);

    private void showPage(int page)
    {
        // Rounds up so that a part-filled last page counts: 25 places in 12 cells would make 3
        // pages.
        m_pages.show(page, m_offerings.places.Count.dividedRoundingUp(cells.Length));
        foreach (var (index, cell) in cells.Index())
        {
            // Uses the page that m_pages holds after show. With 12 cells, the first cell of page 1
            // takes place 12; a place past the end gives null, which hides the cell.
            PrayItemData? entry = m_offerings.places.ElementAtOrDefault((m_pages.page * cells.Length) + index);
            cell.setData(entry, isSelected: entry == m_selected);
        }

        // Counts entries while the pages count places, since an offering that goes away can leave
        // its place blank.
        m_empty.Active = m_offerings.entries.Count == 0;
        m_flip_go.Active = m_pages.pageCount > 1;
        // Pages count from 0 inside and from 1 on the label.
        m_flipNum_lbl.setNumber(m_pages.page + 1);
    }

    /// <summary>One cell. Its icon takes the touches.</summary>
    public sealed class ItemUI(Node go)
    {
        private readonly Sprite m_icon_sp = go.Need<Sprite>("icon");
        private readonly Sprite m_quality_sp = go.Need<Sprite>("quality");
        private readonly Sprite m_enhance_sp = go.Need<Sprite>("enhance");
        private readonly Sprite m_rim_sp = go.Need<Sprite>("rim");
        private readonly Label m_prayCount_lbl = go.Need<Label>("PrayCount");
        private readonly Label m_count_lbl = go.Need<Label>("count");
        private readonly Node m_selected_go = go.Need("selected");
        private readonly Node m_lock_go = go.Need("lock");

        public Node icon => m_icon_sp.Node;

        public PrayItemData? data { get; private set; }

        public void setLock(bool isLocked) => m_lock_go.Active = isLocked;

        /// <param name="entry">Null hides the cell.</param>
        public void setData(PrayItemData? entry, bool isSelected)
        {
            // Set before the early return, so a hidden cell doesn't keep its old entry for
            // finishLock to find.
            data = entry;
            go.Active = entry != null;
            if (entry is not { item: var item, isEquip: var isEquip })
                return;
            ItemInfo info = item.getInfo();
            m_icon_sp.showIcon(info);
            m_quality_sp.Color = ItemUIUtils.getItemQualityColor(info.quality);
            m_selected_go.Active = isSelected;
            // Cells are reused, so every mark is written for stones too; otherwise a stone could
            // show the lock or rim of the equipment before it.
            setLock(isEquip && item.isLock);
            m_rim_sp.Enabled = isEquip && item.body.equip.curseType == (byte)EQUIP_CURSE_TYPE.ECT_CURSE;
            BagUIUtils.setAffixLevelSprite(m_enhance_sp, item);
            // Equipment shows its prayer count and a stone its stack size; the other label is
            // emptied.
            m_prayCount_lbl.Text = isEquip ? LocalPlayer.character?.prayControl.getCountText(item.id) ?? "" : "";
            m_count_lbl.Text = isEquip ? "" : $"{item.count}";
        }
    }
}
