namespace Engine;

/// <summary>Something that a task can wait for; it is polled once a frame.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>What a task waits for before its next step. Every wait takes at least one frame.</summary>
public readonly struct Wait
{
    internal readonly double Delay;
    internal readonly IPending? Pending;
    internal readonly bool UntilShown;

    private Wait(double delay, IPending? pending, bool untilShown = false)
    {
        Delay = delay;
        Pending = pending;
        UntilShown = untilShown;
    }

    public static Wait NextFrame => default;

    /// <summary>Resumes when the current frame, or the next one, has been rendered and can be read back.</summary>
    public static Wait Shown => new(0, null, untilShown: true);

    public static Wait Seconds(double seconds) => new(seconds, null);

    /// <summary>Waits for a request, or for another task to end.</summary>
    public static Wait For(IPending pending) => new(0, pending);
}
