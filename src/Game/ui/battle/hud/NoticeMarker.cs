using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>The pulsing frame around a name.</summary>
internal sealed class NoticeMarker(Node go)
{
    private readonly Sprite m_sprite = go.Need<Sprite>();
    private readonly TweenScale m_tweenScale = go.Need<TweenScale>();

    public void setActive(bool active)
    {
        m_sprite.setVisible(active);
        m_tweenScale.Enabled = active;
    }
}
