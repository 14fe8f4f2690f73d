using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Offers the tip's item to the chat.</summary>
public sealed class ShareButton
{
    private readonly Node m_go;

    public ShareButton(Node go, Action onPress)
    {
        m_go = go;
        Listener.Of(go.Need("Add")).Pressed = (_, isDown) =>
        {
            if (isDown)
                onPress();
        };
    }

    public void setActive(bool active) => m_go.Active = active;
}
