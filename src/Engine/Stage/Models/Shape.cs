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

    /// <summary>Adds its triangles, centred on its node.</summary>
    internal abstract void Build(MeshBuilder mesh);
}

/// <summary>A box, whose top may be narrower than its base, or shifted.</summary>
[Stored("box")]
public sealed partial class BoxShape : Shape
{
    [Stored] public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>The top's width and depth as fractions of the base.</summary>
    [Stored] public Vector2 Top { get; set; } = Vector2.One;
    [Stored] public Vector2 Shift { get; set; }

    /// <summary>The chamfer of the edges, in units.</summary>
    [Stored] public float Cut { get; set; }

    internal override void Build(MeshBuilder mesh)
    {
        var half = Size / 2;
        var cut = Math.Min(Cut, Math.Min(half.X, Math.Min(half.Y, half.Z)) * 0.99f);
        if (cut <= 0)
        {
            mesh.AddRings([Ring(-half.Y, half.X, half.Z, 0), Ring(half.Y, half.X, half.Z, 0)]);
            return;
        }
        mesh.AddRings([
            Ring(-half.Y, half.X - cut, half.Z - cut, cut), Ring(-half.Y + cut, half.X, half.Z, cut),
            Ring(half.Y - cut, half.X, half.Z, cut), Ring(half.Y, half.X - cut, half.Z - cut, cut)]);
    }

    /// <summary>Returns the chamfered outline at a height, counter-clockwise from above.</summary>
    private Vector3[] Ring(float y, float x, float z, float cut)
    {
        var up = Size.Y == 0 ? 0 : y / Size.Y + 0.5f;
        var (wide, deep) = (x * float.Lerp(1, Top.X, up), z * float.Lerp(1, Top.Y, up));
        var aside = Shift * up;
        Vector2[] outline = cut <= 0
            ? [new(-wide, -deep), new(wide, -deep), new(wide, deep), new(-wide, deep)]
            : [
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

    internal override void Build(MeshBuilder mesh) => mesh.AddRings([.. Outline.Select(step => Ring(step.X, step.Y))]);

    private Vector3[] Ring(float radius, float height)
    {
        var ring = new Vector3[Sides];
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Sides);
            ring[i] = new Vector3(cos * radius, height, sin * radius);
        }
        return ring;
    }
}

/// <summary>A ball, stretched to a size.</summary>
[Stored("ball")]
public sealed partial class BallShape : Shape
{
    [Stored] public Vector3 Size { get; set; } = Vector3.One;
    [Stored] public int Sides { get; set; } = 8;

    internal override void Build(MeshBuilder mesh)
    {
        var steps = Math.Max(Sides / 2, 2);
        mesh.AddRings([.. Enumerable.Range(0, steps + 1).Select(step => Ring(step * MathF.PI / steps))]);
    }

    private Vector3[] Ring(float angle)
    {
        var (radius, height) = MathF.SinCos(angle);
        var ring = new Vector3[Sides];
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Sides);
            ring[i] = new Vector3(cos * radius, -height, sin * radius) * Size / 2;
        }
        return ring;
    }
}

/// <summary>Has no surface; it only ties the shapes below it to a bone.</summary>
[Stored("joint")]
public sealed partial class JointShape : Shape
{
    internal override void Build(MeshBuilder mesh)
    {
    }
}
