using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>A help box that a tap outside it closes. Only one is open at a time.</summary>
public sealed class VrkHelpBox
{
    private static VrkHelpBox? g_current;

    private readonly Node m_go;

    public VrkHelpBox(Node box)
    {
        m_go = box;
        box.OnClick("Collide", () => setActive(false));
    }

    public void setActive(bool active)
    {
        if (active && g_current != this)
            g_current?.setActive(false);
        if (active)
            g_current = this;
        else if (g_current == this)
            g_current = null;
        m_go.Active = active;
    }

    public void toggle() => setActive(!m_go.Active);
}
