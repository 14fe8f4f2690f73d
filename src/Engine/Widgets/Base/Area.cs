using System.Numerics;

namespace Engine.Widgets;

/// <summary>An axis-aligned rectangle, y up.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    /// <summary>Contains nothing; growing it starts at the first point.</summary>
    public static readonly Area Empty = new(new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));

    public static Area Centred(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    public bool IsEmpty => Min.X > Max.X || Min.Y > Max.Y;
    public Vector2 Size => IsEmpty ? Vector2.Zero : Max - Min;
    public Vector2 Center => IsEmpty ? Vector2.Zero : (Min + Max) / 2;
    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>Returns the point at a fraction of the width and height: (0, 0) is the lower left corner.</summary>
    public Vector2 At(Vector2 share) => Min + (Max - Min) * share;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public Vector2 Nearest(Vector2 point) => IsEmpty ? point : Vector2.Clamp(point, Min, Max);

    public Area With(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));
    public Area With(Area other) => other.IsEmpty ? this : new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>Returns the bounds of this rectangle after a transformation.</summary>
    public Area Through(in Matrix4x4 matrix) => IsEmpty ? this : Empty
        .With(Vector2.Transform(Min, matrix))
        .With(Vector2.Transform(Max, matrix))
        .With(Vector2.Transform(new Vector2(Min.X, Max.Y), matrix))
        .With(Vector2.Transform(new Vector2(Max.X, Min.Y), matrix));

    /// <summary>The smallest move that brings content of this size inside a frame; larger content may slide over it.</summary>
    public Vector2 MoveInto(Area frame) => IsEmpty
        ? Vector2.Zero
        : new(MoveInto(Min.X, Max.X, frame.Min.X, frame.Max.X), MoveInto(Min.Y, Max.Y, frame.Min.Y, frame.Max.Y));

    private static float MoveInto(float min, float max, float from, float to)
    {
        var toStart = from - min;
        var toEnd = to - max;
        return Math.Clamp(0, Math.Min(toStart, toEnd), Math.Max(toStart, toEnd));
    }
}
