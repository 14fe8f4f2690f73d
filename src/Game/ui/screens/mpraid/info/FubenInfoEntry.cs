using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mpraid.fubenInfo;

/// <summary>A row of the list of instances.</summary>
public sealed class FubenInfoEntry
{
    private readonly Label m_name;
    private readonly Label m_state;
    private readonly Sprite m_select;
    private FubenInfoEntryData? m_data;

    public FubenInfoEntry(Node go, Action<FubenInfoEntryData> onClick)
    {
        m_name = go.Need<Label>("Name");
        m_state = go.Need<Label>("State");
        m_select = go.Need<Sprite>("select");
        go.OnClick("", () => onClick(m_data!));
    }

    public void setData(FubenInfoEntryData entry, FubenInfoEntryData? selected)
    {
        m_data = entry;
        m_name.Text = entry.raidInfo.name;
        m_state.Text = entry.progress;
        markIf(selected);
    }

    /// <summary>Shows the selection mark if this is the row of the selected entry.</summary>
    public void markIf(FubenInfoEntryData? selected) => m_select.Enabled = m_data == selected;
}
