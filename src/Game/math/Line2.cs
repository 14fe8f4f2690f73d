namespace lumo.math;

/// <summary>
/// A straight line in a plane. 3D points are projected onto the ground, with z as the second
/// coordinate.
/// </summary>
public class Line2
{
    /// <summary>The slope that stands for a vertical line's.</summary>
    public const int maxK = 500_000;

    /// <summary>Parallel to the second axis.</summary>
    public readonly bool isVertical;

    /// <summary>The slope.</summary>
    public readonly VInt k;

    /// <summary>Where the line meets the second axis, or for a vertical line the first.</summary>
    public readonly VInt b;

    public Line2(int k, int b, bool isVertical)
    {
        this.isVertical = isVertical;
        this.k = isVertical ? maxK : k;
        this.b = b;
    }

    public Line2(VInt2 a, VInt2 b)
    {
        isVertical = a.x == b.x;
        k = isVertical ? maxK : (b.y - a.y) / (b.x - a.x);
        this.b = isVertical ? a.x : a.y - k * a.x;
    }

    public Line2(VInt3 a, VInt3 b) : this(a.ToVInt2_xz(), b.ToVInt2_xz())
    {
    }

    public bool isParallel(Line2 line) => (isVertical && line.isVertical) || k == line.k;

    /// <summary>The point of the line nearest to a point.</summary>
    public void getVerticalFootPoint(VInt2 srcPos, out VInt2 desPos)
    {
        if (isVertical)
        {
            desPos = new VInt2(b, srcPos.y);
            return;
        }

        if (k == VInt.Zero)
        {
            desPos = new VInt2(srcPos.x, b);
            return;
        }

        VInt across = -VInt.One / k;
        VInt x = (srcPos.y - b - across * srcPos.x) / (k - across);
        desPos = new VInt2(x, b + x * k);
    }

    /// <inheritdoc cref="getVerticalFootPoint(VInt2, out VInt2)"/>
    public void getVerticalFootPoint(VInt3 srcPos, ref VInt3 desPos)
    {
        getVerticalFootPoint(srcPos.ToVInt2_xz(), out VInt2 foot);
        (desPos.x, desPos.z) = (foot.x, foot.y);
    }

    /// <summary>The mirror image of a point.</summary>
    public void getSymmetryPoint(VInt2 srcPos, out VInt2 desPos)
    {
        VInt twiceB = b + b;
        if (isVertical)
        {
            desPos = new VInt2(twiceB - srcPos.x, srcPos.y);
            return;
        }

        if (k == VInt.Zero)
        {
            desPos = new VInt2(srcPos.x, twiceB - srcPos.y);
            return;
        }

        VInt across = -VInt.One / k;
        VInt start = srcPos.y - across * srcPos.x;
        VInt x = (srcPos.x * k + twiceB - srcPos.y - start) / (across - k);
        desPos = new VInt2(x, across * x + start);
    }

    /// <inheritdoc cref="getSymmetryPoint(VInt2, out VInt2)"/>
    public void getSymmetryPoint(VInt3 srcPos, ref VInt3 desPos)
    {
        getSymmetryPoint(srcPos.ToVInt2_xz(), out VInt2 image);
        (desPos.x, desPos.z) = (image.x, image.y);
    }

    /// <summary>The acute angle between two lines in degrees; -1 for parallel ones.</summary>
    public VInt getAngle(Line2 line)
    {
        if (isParallel(line))
            return -VInt.One;

        VInt product = k * line.k;
        bool perpendicular = (isVertical && line.k == VInt.Zero) || (k == VInt.Zero && line.isVertical) || product == -VInt.One;
        if (perpendicular)
            return 90;

        return VInt.Atan(VInt.Abs((line.k - k) / (product + VInt.One))) * VInt.Rad2Deg;
    }
}
