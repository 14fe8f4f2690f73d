namespace LocalServer;

/// <summary>A manually advanced clock, for tests and repeatable runs.</summary>
public sealed class SteppedTime : TimeProvider
{
    /// <summary>A Wednesday noon in the server's time zone, far from any daily or weekly reset.</summary>
    public static readonly DateTimeOffset Start = new(2026, 12, 23, 4, 0, 0, TimeSpan.Zero);

    public TimeSpan Elapsed { get; set; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => Start + Elapsed;

    public override long GetTimestamp() => Elapsed.Ticks;
}
