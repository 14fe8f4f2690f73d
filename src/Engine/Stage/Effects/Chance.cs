namespace Engine.Stage;

/// <summary>
/// Random numbers for visuals. The sequence is the same after every start, so that screenshots can be compared; nothing that
/// players must agree on may use it.
/// </summary>
public static class Chance
{
    private static ulong s_state = 0x9E3779B97F4A7C15;

    /// <summary>Returns a value in [0, 1).</summary>
    public static float Next()
    {
        s_state ^= s_state << 13;
        s_state ^= s_state >> 7;
        s_state ^= s_state << 17;
        return (s_state >> 40) / (float)(1 << 24);
    }
}
