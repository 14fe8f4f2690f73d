using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>
/// A primitive of a model. Models are templates of shapes; on loading, all shapes become one mesh, and shapes that name a bone
/// are placed in its space and move with it.
/// </summary>
public abstract partial class Shape : Component
{
    [Stored] public Color Color { get; set; } = Color.White;
    [Stored] public TintRegion Tint { get; set; }

    /// <summary>The random variation of its brightness, so that copies look less alike.</summary>
    [Stored] public float Vary { get; set; }

    /// <summary>A bone of the model's skeleton; shapes that name none inherit the nearest one above.</summary>
    [Stored] public string Bone { get; set; } = "";

    /// <summary>
    /// Returns its cross-sections from the bottom up, centred on its node. All have the same number of corners, which go
    /// counter-clockwise when seen from above.
    /// </summary>
    /// <param name="omittedDetail">Chamfers up to this size are left out.</param>
    internal abstract Vector3[][] Outlines(float omittedDetail);

    private protected static Vector3[] Circle(int sides, float radius, float height)
    {
        var corners = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / sides);
            corners[i] = new Vector3(cos * radius, height, sin * radius);
        }
        return corners;
    }
}

/// <summary>A box, whose top may be narrower than its base, or shifted.</summary>
[Stored("box")]
public sealed partial class BoxShape : Shape
{
    /// <summary>Without its chamfer a box shrinks by this share of it, so that it looks as bulky as before.</summary>
    private const float ShrinkWithoutCut = 0.2f;

    [Stored] public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>The top's width and depth as fractions of the base.</summary>
    [Stored] public Vector2 Top { get; set; } = Vector2.One;
    [Stored] public Vector2 Shift { get; set; }

    /// <summary>The chamfer of the edges, in units.</summary>
    [Stored] public float Cut { get; set; }

    internal override Vector3[][] Outlines(float omittedDetail)
    {
        var half = Size / 2;
        var cut = Math.Min(Cut, Math.Min(half.X, Math.Min(half.Y, half.Z)) * 0.99f);
        if (cut <= omittedDetail)
        {
            half -= new Vector3(cut, 0, cut) * ShrinkWithoutCut;
            return [Ring(-half.Y, half.X, half.Z, 0), Ring(half.Y, half.X, half.Z, 0)];
        }
        return
        [
            Ring(-half.Y, half.X - cut, half.Z - cut, 0), Ring(-half.Y + cut, half.X, half.Z, cut),
            Ring(half.Y - cut, half.X, half.Z, cut), Ring(half.Y, half.X - cut, half.Z - cut, 0),
        ];
    }

    /// <summary>Returns the eight corners of the outline at a height; without a chamfer they coincide in pairs.</summary>
    private Vector3[] Ring(float y, float x, float z, float cut)
    {
        var up = Size.Y == 0 ? 0 : y / Size.Y + 0.5f;
        var (wide, deep) = (x * float.Lerp(1, Top.X, up), z * float.Lerp(1, Top.Y, up));
        var aside = Shift * up;
        Vector2[] outline =
        [
            new(-wide + cut, -deep), new(wide - cut, -deep), new(wide, -deep + cut), new(wide, deep - cut),
            new(wide - cut, deep), new(-wide + cut, deep), new(-wide, deep - cut), new(-wide, -deep + cut),
        ];
        return [.. outline.Select(corner => new Vector3(corner.X + aside.X, y, corner.Y + aside.Y))];
    }
}

/// <summary>A solid of revolution about the y axis, given by its radius at several heights: pillars, cones, balls, pots.</summary>
[Stored("turned")]
public sealed partial class TurnedShape : Shape
{
    /// <summary>Radius and height, from the bottom up.</summary>
    [Stored] public Vector2[] Outline { get; set; } = [new(0.5f, -0.5f), new(0.5f, 0.5f)];
    [Stored] public int Sides { get; set; } = 8;

    internal override Vector3[][] Outlines(float omittedDetail) => [.. Outline.Select(step => Circle(Sides, step.X, step.Y))];
}

/// <summary>A flat plate of any convex outline.</summary>
[Stored("plate")]
public sealed partial class PlateShape : Shape
{
    /// <summary>The x and z of its corners, counter-clockwise when seen from above.</summary>
    [Stored] public Vector2[] Outline { get; set; } = [];
    [Stored] public float Thickness { get; set; } = 0.002f;

    internal override Vector3[][] Outlines(float omittedDetail) => [Ring(-Thickness / 2), Ring(Thickness / 2)];

    private Vector3[] Ring(float height) => Array.ConvertAll(Outline, corner => new Vector3(corner.X, height, corner.Y));
}

/// <summary>A ball, stretched to a size.</summary>
[Stored("ball")]
public sealed partial class BallShape : Shape
{
    [Stored] public Vector3 Size { get; set; } = Vector3.One;
    [Stored] public int Sides { get; set; } = 8;

    internal override Vector3[][] Outlines(float omittedDetail)
    {
        var steps = Math.Max(Sides / 2, 2);
        return [.. Enumerable.Range(0, steps + 1).Select(step => Ring(step / (float)steps))];
    }

    private Vector3[] Ring(float halfTurns)
    {
        var (radius, depth) = float.SinCosPi(halfTurns);
        return Array.ConvertAll(Circle(Sides, radius, -depth), corner => corner * Size / 2);
    }
}

/// <summary>Has no surface; it only ties the shapes below it to a bone.</summary>
[Stored("joint")]
public sealed partial class JointShape : Shape
{
    internal override Vector3[][] Outlines(float omittedDetail) => [];
}
