using Engine;
using Engine.Widgets;

namespace game.ui.uidata.chat;

/// <summary>The button that makes the view follow the newest message again. It looks disabled while the view does.</summary>
public sealed class WorldChatOnOff
{
    private readonly Button m_worldChatScroll_btn;
    private bool m_scrollEnable = true;

    public WorldChatOnOff(Node go, Action onStartScroll) => m_worldChatScroll_btn = go.OnClick("", () =>
    {
        if (m_scrollEnable)
            return;
        setScrollEnable(true);
        onStartScroll();
    }).Need<Button>();

    public void setActive(bool active) => m_worldChatScroll_btn.Node.Active = active;

    public void setScrollEnable(bool isFollowing)
    {
        m_scrollEnable = isFollowing;
        m_worldChatScroll_btn.SetLook(isFollowing ? ButtonLook.Disabled : ButtonLook.Normal, immediately: true);
    }
}
