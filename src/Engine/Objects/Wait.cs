namespace Engine;

/// <summary>Something that a task can wait for; it is asked once a frame.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>What a task waits for before its next step. Every wait takes at least one frame.</summary>
public readonly struct Wait
{
    internal readonly double Delay;
    internal readonly IPending? Pending;

    private Wait(double delay, IPending? pending)
    {
        Delay = delay;
        Pending = pending;
    }

    public static Wait NextFrame => default;
    public static Wait Seconds(double seconds) => new(seconds, null);

    /// <summary>Waits for a request, or for another task to end.</summary>
    public static Wait For(IPending pending) => new(0, pending);
}
