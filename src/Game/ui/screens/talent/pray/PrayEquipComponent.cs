/*
 * Keeps the equipment list of a special prayer and its one selected entry. setData fills it from a
 * tree, the scroll list assigns entries to its rows as they come into use, and a tap on a row
 * changes selected and then tells the owner through the callback.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.talent;

/// <summary>Lists a tree's own equipment, of which a special prayer picks one.</summary>
internal sealed class PrayEquipComponent
{
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly ColorsComponent m_colors;
    private readonly PrayEquipItem[] m_items;
    private readonly Action m_onSelectEquip;
    private List<ItemInfo> m_iteminfos = [];

    public PrayEquipComponent(Node root, Action onSelectEquip)
    {
        m_onSelectEquip = onSelectEquip;
        m_colors = root.Need<ColorsComponent>("ScrollView/grid");
        m_items = [.. m_colors.Node.Children.Select(static row => new PrayEquipItem(row))];
        // The handler reads item.info at the tap, because a row shows different equipment as the
        // list scrolls.
        foreach (var (row, item) in m_colors.Node.Children.Zip(m_items))
            row.OnClick("", () => handleSelect(item.info));
        m_wrapScrollList = root.Need<VRKUIWrapScrollList>();
        m_wrapScrollList.onWrapItemInitialize = (row, index) =>
        {
            m_items[row].info = m_iteminfos[index];
            m_items[row].update(selected, m_colors);
        };
    }

    /// <summary>Null while the list is hidden or empty.</summary>
    public ItemInfo? selected { get; private set; }

    /// <summary>Shows a tree's equipment with the first one selected, or hides the list for null.</summary>
    public void setData(TalentUIData.TalentTabData? tree)
    {
        // Doesn't call m_onSelectEquip, so the caller has to bring its own slot up to date.
        m_wrapScrollList.Node.Active = tree != null;
        // OfType drops the ids for which the reader has no item.
        m_iteminfos = [.. (tree?.unlockItems ?? []).Select(ItemReader.getInstance().getItem).OfType<ItemInfo>()];
        selected = m_iteminfos.FirstOrDefault();
        // Comes last, because the row callback reads both m_iteminfos and selected.
        m_wrapScrollList.resetSize(m_iteminfos.Count);
    }

    public void updateUI() => Array.ForEach(m_items, item => item.update(selected, m_colors));

    private void handleSelect(ItemInfo? equipment)
    {
        // Set before the callback, whose receiver reads selected.
        selected = equipment;
        updateUI();
        m_onSelectEquip();
    }

    private sealed class PrayEquipItem(Node row)
    {
        private readonly Label m_name_lbl = row.Need<Label>("Label");
        private readonly Node m_select = row.Need("select");

        public ItemInfo? info { get; set; }

        public void update(ItemInfo? selected, ColorsComponent colors)
        {
            // A row that the scroll list hasn't filled yet has nothing to show.
            if (info == null)
                return;
            // The count is read anew each time, so updateUI is enough after a prayer.
            m_name_lbl.Text = $"{info.name} ({LocalPlayer.character?.prayControl.getCountText(info.id)})";
            m_name_lbl.Color = colors.getColor(info == selected ? 1 : 0);
            m_select.Active = info == selected;
        }
    }
}
