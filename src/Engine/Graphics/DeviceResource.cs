namespace Engine.Graphics;

/// <summary>Plain data of which a graphics device may keep a copy of its own.</summary>
public abstract class DeviceResource
{
    private static int s_lastId;

    /// <summary>Tells resources apart; things that share resources are drawn together.</summary>
    internal int Id { get; } = Interlocked.Increment(ref s_lastId);

    /// <summary>For devices: the copy. It must clean up after itself when nothing refers to it any more.</summary>
    public object? DeviceCopy { get; set; }
}
