using Engine;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Counts frame time down, for a command or task that waits.</summary>
public struct Countdown(int milliseconds)
{
    /// <summary>A longer frame counts as this many milliseconds: while the program was held up, nothing could arrive.</summary>
    private const int LONGEST_FRAME = 100;

    private int m_left = milliseconds;

    /// <summary>Call once a frame. Returns true in the frame in which the time runs out.</summary>
    public bool tick()
    {
        if (m_left <= 0)
            return false;
        m_left -= Math.Clamp((int)(World.Delta * 1000), 1, LONGEST_FRAME);
        return m_left <= 0;
    }
}
