/*
 * Shows the colour slots as foldable groups. A tap on a title changes the slot, which folds all
 * groups, unfolds the chosen one and reports its try-on entry. Swatches are cloned from a template
 * when a group needs more of them and are then kept; their taps go to choose in the base class.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.fashion;

/// <summary>Offers the colours of hair, skin and eyes in three groups, one of which is unfolded.</summary>
internal sealed class FashionColor : BaseFashionInfo
{
    /// <summary>Indexed by <see cref="FASHION_SLOT_TYPE"/>.</summary>
    private static readonly string[] s_groupNames = ["Hair", "Skin", "Eye"];

    private readonly FashionColorDetail[] m_details;
    private readonly Table m_groups;
    private readonly Label m_lastTime;

    public FashionColor(Node go, Action<UIFashionData?> onSelect) : base(go, onSelect)
    {
        m_groups = go.Need<Table>("Groups");
        m_lastTime = go.Need<Label>("LastTime");
        m_details = [.. s_groupNames.Select(name => new FashionColorDetail(m_groups.Node.Need(name), choose))];
        foreach (var (slot, name) in s_groupNames.Index())
            m_groups.Node.OnClick($"{name}/Title", () => changeSlotTpye((FASHION_SLOT_TYPE)slot));
    }

    /// <summary>
    /// Works only for a slot that has a group. After resetLocalVars the slot is FST_COUNT, which is
    /// none, so showImp has to pick one first.
    /// </summary>
    private FashionColorDetail current => m_details[(int)m_slotType];

    /// <summary>
    /// Returns to the group that was open last, or to hair after a reset.
    /// </summary>
    protected override FASHION_SLOT_TYPE showImp(FASHION_TYPE type) =>
        m_slotType == FASHION_SLOT_TYPE.FST_COUNT ? FASHION_SLOT_TYPE.FST_HAIR : m_slotType;

    protected override void refreshComponents()
    {
        // Folds all groups because m_slotType already holds the new slot, and the one open before
        // is no longer known.
        foreach (var detail in m_details)
            detail.fold();
        current.unfold(getDataList(m_slotType));
        m_groups.Reposition();
    }

    protected override void refreshImp()
    {
        current.colors.ForEach(mark);
        // The end time is null both without a selection and for a colour that isn't owned, so
        // trying on an unowned colour clears the text.
        m_lastTime.Text = FashionCell.getEndTime(selectedData) switch
        {
            null => "",
            FashionData.FOREVER => FashionStringTable.Permanent.getText(),
            { } end => FashionStringTable.TimeLimit.getText() + time.getLeftTime(end),
        };
    }

    private sealed class FashionColorDetail(Node go, Action<UIFashionData> onChooseColorHandle)
    {
        private readonly Grid m_grid = go.Need<Grid>("ColorList");
        private readonly Sprite m_open = go.Need<Sprite>("Title/Open");

        /// <summary>Stays hidden, so that it survives a slot without colours.</summary>
        private readonly Node m_template = go.Need("ColorList/Swatch");

        public List<FashionCell> colors { get; } = [];

        public void fold() => m_grid.Node.Active = m_open.Enabled = false;

        /// <summary>
        /// Never removes swatches. With 5 swatches and 3 entries, the last two get null and hide;
        /// with 8 entries, three more are cloned.
        /// </summary>
        public void unfold(List<UIFashionData> entries)
        {
            m_grid.Node.Active = m_open.Enabled = true;
            while (colors.Count < entries.Count)
                colors.Add(new ColorObject(m_template.Clone(m_grid.Node)).whenTapped(onChooseColorHandle));
            foreach (var (index, swatch) in colors.Index())
                swatch.setData(entries.ElementAtOrDefault(index));
            m_grid.Node.ReplayTweens();
            m_grid.Reposition();
        }
    }
}
