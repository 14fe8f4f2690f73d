/*
 * Draws one fashion of a panel. The base class handles the lock, the marks and taps, and its
 * subclasses draw a colour, an icon with name and time left, or just a name. Cells are reused for
 * different entries: setData swaps the entry, and setMarks must follow, because the marks depend
 * on the hero and the selection as well.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.fashion;

/// <summary>One fashion in a panel, marked as locked, worn or tried on.</summary>
internal abstract class FashionCell(Node go)
{
    private const float UNFIT_ALPHA = 0.5f;

    private readonly Widget m_widget = go.Need<Widget>();
    private readonly Sprite m_locked = go.Need<Sprite>("Locked");
    private readonly Sprite m_selected = go.Need<Sprite>("Selected");
    private readonly Sprite m_worn = go.Need<Sprite>("Equiped");

    /// <summary>
    /// Null while the cell is hidden; the panel's mark method skips such a cell.
    /// </summary>
    public UIFashionData? data { get; private set; }

    /// <summary>Returns when an owned fashion expires; null for one that isn't owned.</summary>
    public static int? getEndTime(UIFashionData? entry) =>
        entry?.owned == true ? LocalPlayer.account?.fashionControl.findFashionData((int)entry.id)?.time : null;

    public FashionCell whenTapped(Action<UIFashionData> handler)
    {
        // Reads data at the moment of the tap, not of the binding, so a reused cell reports the
        // entry it shows now.
        m_widget.Node.OnClick("", () => handler(data!));
        return this;
    }

    /// <param name="entry">Null hides the cell.</param>
    public void setData(UIFashionData? entry)
    {
        data = entry;
        m_widget.Node.Active = entry != null;
        if (entry == null)
            return;
        m_locked.Enabled = !entry.owned;
        setAppearance(entry);
    }

    /// <summary>
    /// An entry that doesn't fit is drawn at half opacity but still takes taps, which the panel
    /// answers with a message.
    /// </summary>
    public void setMarks(bool isWorn, bool isSelected, bool fits)
    {
        m_worn.Enabled = isWorn;
        m_selected.Enabled = isSelected;
        m_widget.Alpha = fits ? 1 : UNFIT_ALPHA;
    }

    /// <summary>
    /// Called by setData after the lock is set, and only with an entry, so implementations needn't
    /// handle null.
    /// </summary>
    protected abstract void setAppearance(UIFashionData entry);
}

internal sealed class ColorObject(Node go) : FashionCell(go)
{
    private readonly Sprite m_color = go.Need<Sprite>("Color");

    protected override void setAppearance(UIFashionData entry) => m_color.Color = entry.colorInfo!.color.toEngineColor();
}

internal sealed class ItemObject(Node go) : FashionCell(go)
{
    private readonly Sprite m_icon = go.Need<Sprite>("Icon");
    private readonly Label m_name = go.Need<Label>("Name");
    private readonly Label m_timeLeft = go.Need<Label>("Label");

    protected override void setAppearance(UIFashionData entry)
    {
        var icon = entry.getIconInfo();
        ItemUIUtils.setIcon(m_icon, icon.icon, (UIATLAS_TYPE)icon.type);
        m_name.Text = entry.getName();
        // An unowned entry has a null end time, which fails the pattern and leaves the label
        // empty, as does an end time of 0 or less.
        m_timeLeft.Text = getEndTime(entry) is > 0 and var end ? time.getLeftTime(end) : "";
    }
}

internal sealed class FashionTextItem(Node go) : FashionCell(go)
{
    private readonly Label m_name = go.Need<Label>("Name");

    protected override void setAppearance(UIFashionData entry) => m_name.Text = entry.actionInfo?.name;
}
