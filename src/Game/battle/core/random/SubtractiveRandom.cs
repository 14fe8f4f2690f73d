using System.Diagnostics.CodeAnalysis;

namespace brav.vrk.battle.core;

/// <summary>
/// The generator behind every draw that all clients, replays and the server must reproduce: Knuth's subtractive method.
/// Its output must not change by a single bit.
/// </summary>
[SuppressMessage("Determinism", "DET001", Justification = "One product of doubles per draw is part of the sequence; it rounds alike everywhere.")]
public sealed class SubtractiveRandom
{
    private const int MBIG = int.MaxValue;
    private const int MSEED = 161_803_398;
    private const int LAST = 55;

    /// <summary>Indexed from 1.</summary>
    private readonly int[] m_state = new int[LAST + 1];

    private int m_inext;
    private int m_inextp = 31;

    public SubtractiveRandom(int seed)
    {
        int previous = MSEED - (seed < 0 ? -seed : seed);
        int current = 1;
        m_state[LAST] = previous;
        for (int i = 1; i < LAST; i++)
        {
            int slot = 21 * i % LAST;
            m_state[slot] = current;
            current = difference(previous, current);
            previous = m_state[slot];
        }

        for (int round = 0; round < 4; round++)
        {
            for (int i = 1; i <= LAST; i++)
                m_state[i] = difference(m_state[i], m_state[1 + (i + 30) % LAST]);
        }
    }

    /// <summary>Returns a value in [0, 1).</summary>
    public double sample()
    {
        m_inext = m_inext == LAST ? 1 : m_inext + 1;
        m_inextp = m_inextp == LAST ? 1 : m_inextp + 1;
        int result = difference(m_state[m_inext], m_state[m_inextp]);
        m_state[m_inext] = result;
        return result * (1.0 / MBIG);
    }

    public int next() => (int)(sample() * MBIG);

    /// <summary>Returns a value in [0, bound). Always takes a sample.</summary>
    public int next(int max)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(max);
        return (int)(sample() * max);
    }

    /// <summary>Returns a value in [lower, upper). Takes no sample if there is only one choice.</summary>
    public int next(int lower, int upper)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(upper, lower);
        uint range = (uint)(upper - lower);
        return range <= 1 ? lower : lower + (int)(uint)(sample() * range);
    }

    private static int difference(int a, int b)
    {
        int result = a - b;
        return result < 0 ? result + MBIG : result;
    }
}
