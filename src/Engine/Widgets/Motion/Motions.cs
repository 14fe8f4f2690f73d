namespace Engine.Widgets;

/// <summary>An animation that advances every frame until it is done.</summary>
internal interface IMoving
{
    void Advance(float seconds);
}

/// <summary>All running animations, advanced in the order in which they began.</summary>
internal static class Motions
{
    private static readonly List<IMoving?> Running = [];
    private static bool s_isRegistered;

    public static void Add(IMoving item)
    {
        if (!s_isRegistered)
            World.AddSystem(FrameStage.Animate, Advance);
        s_isRegistered = true;
        if (!Running.Contains(item))
            Running.Add(item);
    }

    /// <summary>Leaves a gap, since it may happen while they advance.</summary>
    public static void Remove(IMoving item)
    {
        var index = Running.IndexOf(item);
        if (index >= 0)
            Running[index] = null;
    }

    private static void Advance()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            if (Running[i] is { } item)
                Guard.Call(item, static moving => moving.Advance(World.Delta));
        Running.RemoveAll(static item => item == null);
    }
}
