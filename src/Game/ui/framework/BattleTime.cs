namespace brav.ui;

/// <summary>Converts logic frames for display.</summary>
internal static class BattleTime
{
    private const int MS_PER_SECOND = 1000;

    /// <summary>Rounds down.</summary>
    public static uint toSeconds(this FrameSynchr clock, long frameCount) =>
        (uint)(frameCount * clock.m_frameDelta / MS_PER_SECOND);
}
