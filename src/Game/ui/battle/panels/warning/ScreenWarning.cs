/*
 * Fades a tint in and out along half a sine wave. A call to play sets the end time and shows the
 * widget at alpha 0; update then derives the alpha from the real time left, and resets once none
 * is left.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>A tint over the whole screen that swells and fades, as when the hero is hit.</summary>
public sealed class ScreenWarning
{
    private const float DEFAULT_SECONDS = 0.5f;

    private readonly Widget m_screen_texture;
    private readonly Color m_color;
    private float m_duration = DEFAULT_SECONDS;
    private double m_stop_time = -1;

    public ScreenWarning(Node go)
    {
        m_screen_texture = go.Need<Widget>("Texture");
        m_color = m_screen_texture.Color;
    }

    public void play(float duration = DEFAULT_SECONDS) => play(duration, m_color);

    public void play(float duration, Color color)
    {
        m_duration = duration;
        m_stop_time = World.RealTime() + duration;
        m_screen_texture.Color = color with { A = 0 };
        m_screen_texture.Node.Active = true;
    }

    public void update()
    {
        // With a duration of 0.5, 0.5 left gives sin(π) = 0, and 0.25 gives sin(π/2) = 1, the full
        // alpha. A duration of zero ends in reset and is never divided by.
        var remaining = (float)(m_stop_time - World.RealTime());
        if (remaining <= 0)
            reset();
        else
            m_screen_texture.Alpha = MathF.Sin(MathF.PI * remaining / m_duration) * m_color.A;
    }

    public void reset()
    {
        m_stop_time = -1;
        m_screen_texture.Node.Active = false;
    }
}
