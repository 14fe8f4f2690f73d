using System.Runtime.CompilerServices;

namespace brav.vrk.battle.logic.collide;

// Shapes on the ground: x and y stand for the world's x and z. A shape's position is passed to each test.

/// <summary>Axis-aligned bounds around a center.</summary>
public struct AABB(VInt xMin, VInt xMax, VInt yMin, VInt yMax)
{
    public VInt xMax = xMax;
    public VInt xMin = xMin;
    public VInt yMax = yMax;
    public VInt yMin = yMin;

    /// <summary>Bounds that touch intersect.</summary>
    public static bool intersects(VInt2 center1, in AABB box1, VInt2 center2, in AABB box2)
    {
        VInt2 way = center2 - center1;
        return box1.xMin - box2.xMax <= way.x && way.x <= box1.xMax - box2.xMin
            && box1.yMin - box2.yMax <= way.y && way.y <= box1.yMax - box2.yMin;
    }

    public static bool intersects(VInt2 center1, in AABB box1, VInt3 center2, in AABB box2) =>
        intersects(center1, box1, center2.ToVInt2_xz(), box2);

    internal static AABB around(VInt radius) => new(-radius, radius, -radius, radius);
}

/// <summary>Four vectors. Other indices read as zero and ignore writes.</summary>
public struct VInt2X4
{
    public VInt2 v1;
    public VInt2 v2;
    public VInt2 v3;
    public VInt2 v4;

    public readonly int Length => 4;

    public VInt2 this[int index]
    {
        readonly get => (uint)index < 4 ? Unsafe.Add(ref Unsafe.AsRef(in v1), index) : VInt2.zero;
        set
        {
            if ((uint)index < 4)
                Unsafe.Add(ref v1, index) = value;
        }
    }
}

/// <summary>A rectangle.</summary>
public struct Bound2D
{
    /// <summary>The outward normals; normal i belongs to the edge from corner i to the next.</summary>
    public VInt2X4 edgeNormal;

    /// <summary>Clockwise from the upper left, before the rectangle is turned.</summary>
    public VInt2X4 vertices;

    /// <summary>From the center to the edges.</summary>
    public VInt2 size;

    public Rot rot;
    public AABB aabb;

    /// <param name="size">The full width and height.</param>
    public Bound2D(VInt2 size, Rot rotation)
    {
        this.size = size * VInt.Half;
        rot = rotation;
        calculateProperties();
        computeAABB();
    }

    public readonly VInt2X4 Vertices => vertices;

    public readonly VInt2X4 Normals => edgeNormal;

    public readonly AABB getAABB() => aabb;

    private void calculateProperties()
    {
        vertices.v1 = MathUtils.Mul(rot, new VInt2(-size.x, size.y));
        vertices.v2 = MathUtils.Mul(rot, size);
        vertices.v3 = MathUtils.Mul(rot, new VInt2(size.x, -size.y));
        vertices.v4 = MathUtils.Mul(rot, -size);
        for (int i = 0; i < vertices.Length; i++)
            edgeNormal[i] = MathUtils.Skew(vertices[(i + 1) % vertices.Length] - vertices[i]).normalized;
    }

    private void computeAABB()
    {
        VInt2 min = vertices.v1, max = vertices.v1;
        for (int i = 1; i < vertices.Length; i++)
        {
            min = VInt2.Min(min, vertices[i]);
            max = VInt2.Max(max, vertices[i]);
        }
        aabb = new AABB(min.x, max.x, min.y, max.y);
    }
}

public struct Circle2D(VInt radius)
{
    public VInt radius = radius;
    public AABB aabb = AABB.around(radius);

    public readonly VInt getRadius() => radius;

    public readonly AABB getAABB() => aabb;
}

/// <summary>A circular sector.</summary>
/// <param name="angle">The opening in degrees.</param>
public struct Sector2D(VInt angle, VInt radius, VInt2 forward)
{
    public VInt angle = angle;
    public VInt2 forward = forward;
    public VInt radius = radius;
    public AABB aabb = AABB.around(radius);

    public readonly VInt getAngle() => angle;

    public readonly VInt getRadius() => radius;

    public readonly VInt2 getForward() => forward;

    public readonly AABB getAABB() => aabb;
}

/// <summary>Where two shapes touch.</summary>
public struct CollideInfo
{
    public VInt2 collidePoint;
    public VInt2 normal;
}
