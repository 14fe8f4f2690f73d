namespace Engine.Stage;

/// <summary>
/// Chance for what is only looked at. It runs the same way after every start, so that pictures can be compared; nothing that
/// players must agree on may use it.
/// </summary>
public static class Chance
{
    private static ulong s_state = 0x9E3779B97F4A7C15;

    /// <summary>A number from 0 to below 1.</summary>
    public static float Next()
    {
        s_state ^= s_state << 13;
        s_state ^= s_state >> 7;
        s_state ^= s_state << 17;
        return (s_state >> 40) / (float)(1 << 24);
    }
}
