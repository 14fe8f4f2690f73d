using System.Numerics;

namespace Engine.Graphics;

/// <summary>
/// The world-space box outside which quads are clipped. Inside its border they fade in over
/// <paramref name="Softness"/>.
/// </summary>
public readonly record struct ClipRegion(Vector2 Center, Vector2 HalfSize, Vector2 Softness = default)
{
    public static ClipRegion None { get; } = new(Vector2.Zero, new Vector2(float.MaxValue / 4));

    /// <summary>Returns the intersection, for a clipped list inside a clipped panel.</summary>
    public ClipRegion Intersect(in ClipRegion other)
    {
        var min = Vector2.Max(Center - HalfSize, other.Center - other.HalfSize);
        var max = Vector2.Max(min, Vector2.Min(Center + HalfSize, other.Center + other.HalfSize));
        return new ClipRegion((min + max) / 2, (max - min) / 2, Vector2.Max(Softness, other.Softness));
    }
}
