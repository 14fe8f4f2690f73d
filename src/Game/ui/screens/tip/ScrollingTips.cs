using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A tip that grows with its content down to the screen's lower edge, and scrolls if the content is longer.</summary>
public abstract class ScrollingTips<TData>(Node go) : BaseTips<TData>(go)
{
    /// <summary>With less room than this, the tip moves up instead of getting smaller.</summary>
    private const float MIN_HEIGHT = 640;
    private const float FRAME_HEIGHT = 24;

    private readonly ScrollView m_view = go.Need<ScrollView>("Anchor/Scroll View");
    private readonly Panel m_panel = go.Need<Panel>("Anchor/Scroll View");
    private readonly Node m_bar = go.Need("Anchor/bar");
    private readonly Vector3 m_srcPos = go.Need("Anchor/Scroll View").LocalPosition;

    protected override void afterReposition(TData data)
    {
        resetPanelPos();
        var room = Screen.FromWorld(m_go.WorldPosition).Y + Screen.Height / 2 - FRAME_HEIGHT;
        var height = Math.Min(m_view.Content.Height + 2 * m_panel.Softness.Y, Math.Max(room, MIN_HEIGHT));
        m_panel.ClipSize = m_panel.ClipSize with { Y = height };
        m_panel.ClipCenter = new Vector2(0, -height / 2);
        m_bar.Active = m_view.HasMore;
        m_view.ResetPosition();
    }

    private void resetPanelPos()
    {
        m_view.Node.LocalPosition = m_srcPos;
        m_panel.ClipOffset = Vector2.Zero;
        m_view.ForgetBounds();
    }
}
