using Engine;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Counts frame time down, for a command that waits in its routine.</summary>
public struct Countdown(int milliseconds)
{
    private int m_left = milliseconds;

    /// <summary>Call once a frame. Returns true in the frame in which the time runs out.</summary>
    public bool tick()
    {
        if (m_left <= 0)
            return false;
        m_left -= Math.Max(1, (int)(World.Delta * 1000));
        return m_left <= 0;
    }
}
