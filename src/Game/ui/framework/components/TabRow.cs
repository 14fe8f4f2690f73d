using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>A scroll view with a grid of tabs. If there are more than fit, they get narrower first, and then scroll.</summary>
public sealed class TabRow
{
    private const float LEAST_SHARE = 0.7f;

    private readonly ScrollView m_view;
    private readonly Grid m_grid;
    private readonly float m_pitch;
    private readonly float m_gap;

    public TabRow(Node go)
    {
        m_view = go.Need<ScrollView>();
        m_grid = go.Need<Grid>("Grid");
        m_pitch = m_grid.CellSize.X;
        m_gap = m_pitch - m_grid.Node.Children[0].Need<Widget>().Width;
    }

    /// <summary>Places the tabs that are active, and scrolls to one of them.</summary>
    public void reposition(Node selected)
    {
        List<Node> tabs = [.. m_grid.Node.Children.Where(static tab => tab.Active)];
        var pitch = Math.Clamp(m_view.Panel!.ClipSize.X / tabs.Count, m_pitch * LEAST_SHARE, m_pitch);
        foreach (var tab in tabs)
            tab.Need<Widget>().Width = pitch - m_gap;
        m_grid.CellSize = m_grid.CellSize with { X = pitch };
        m_grid.Reposition();
        m_view.scrollToEntry(tabs.IndexOf(selected), tabs.Count);
    }
}
