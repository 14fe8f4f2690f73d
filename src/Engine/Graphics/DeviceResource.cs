namespace Engine.Graphics;

/// <summary>Data of which a graphics device may keep a GPU copy.</summary>
public abstract class DeviceResource
{
    private static int s_lastId;

    /// <summary>A unique number; draws that share resources are batched by it.</summary>
    internal int Id { get; } = Interlocked.Increment(ref s_lastId);

    /// <summary>The device's copy. It must release itself in a finaliser.</summary>
    public object? DeviceCopy { get; set; }
}
