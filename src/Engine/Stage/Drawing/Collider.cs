using System.Numerics;

namespace Engine.Stage;

/// <summary>A box around a model, for picking it with a pointer.</summary>
public sealed partial class Collider : Component
{
    private static readonly List<Collider> Solid = [];

    static Collider() => World.AddSystem(FrameStage.Input, ColliderTouches.Read);

    [Stored] public Vector3 Center { get; set; } = new(0, 0.9f, 0);
    [Stored] public Vector3 Size { get; set; } = new(1, 1.8f, 1);

    /// <summary>
    /// Returns the nearest collider at a viewport position (0 to 1, from the lower left), or null.
    /// </summary>
    public static Collider? Pick(Camera camera, Vector2 place)
    {
        var view = camera.View;
        return FindNearest(view.Position, view.FromViewport(new Vector3(place, view.Far)), camera.LayerMask, out _);
    }

    /// <summary>Returns where the segment between two points first hits a collider on one of the layers, or null.</summary>
    public static Vector3? Cast(Vector3 from, Vector3 to, int layerMask) =>
        FindNearest(from, to, layerMask, out var share) == null ? null : Vector3.Lerp(from, to, share);

    private static Collider? FindNearest(Vector3 from, Vector3 to, int layerMask, out float best)
    {
        Collider? nearest = null;
        best = 1;
        foreach (var collider in Solid)
        {
            if ((layerMask >> collider.Node.Layer & 1) != 0 && collider.Hit(from, to) is { } share && share < best)
                (nearest, best) = (collider, share);
        }
        return nearest;
    }

    /// <summary>Returns the fraction of the segment between two world points that lies before the box, or null if it misses.</summary>
    private float? Hit(Vector3 from, Vector3 to)
    {
        if (!Matrix4x4.Invert(Node.WorldMatrix, out var toLocal))
            return null;
        var start = Vector3.Transform(from, toLocal) - Center;
        var way = Vector3.Transform(to, toLocal) - Center - start;
        var (enter, leave) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            if (Math.Abs(way[axis]) < 1e-9f)
            {
                if (Math.Abs(start[axis]) > half)
                    return null;
                continue;
            }
            var (a, b) = ((-half - start[axis]) / way[axis], (half - start[axis]) / way[axis]);
            enter = Math.Max(enter, Math.Min(a, b));
            leave = Math.Min(leave, Math.Max(a, b));
        }
        return enter <= leave ? enter : null;
    }

    protected override void OnEnabled() => Solid.Add(this);
    protected override void OnDisabled() => Solid.Remove(this);
}
