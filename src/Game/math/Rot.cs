namespace lumo.math;

/// <summary>
/// A 2D rotation, stored as sine and cosine. A positive angle turns +x towards +y, on the ground +x towards +z.
/// </summary>
public struct Rot
{
    public static readonly Rot Positive90D = new(90 * VInt.Deg2Rad);
    public static readonly Rot Negative90D = new(-90 * VInt.Deg2Rad);

    public VInt s;
    public VInt c;

    /// <param name="angle">In radians.</param>
    public Rot(VInt angle)
    {
        s = VInt.Sin(angle);
        c = VInt.Cos(angle);
    }

    /// <summary>Returns the rotation that takes +x to the direction.</summary>
    public static Rot MakeFromDirection(VInt2 dirVector)
    {
        VInt2 n = dirVector.normalized;
        return new Rot { s = n.y, c = n.x };
    }

    /// <summary>Returns the rotation that takes +y to the direction.</summary>
    public static Rot MakeRotFromWorld(VInt2 dirVector)
    {
        VInt2 n = dirVector.normalized;
        return new Rot { s = -n.x, c = n.y };
    }

    public void Set(VInt angle) => this = new Rot(angle);

    public void SetIdentity() => this = new Rot { c = VInt.One };

    public readonly VInt GetAngle() => VInt.Atan2(s, c);

    public readonly VInt2 GetXAxis() => new(c, s);

    public readonly VInt2 GetYAxis() => new(-s, c);
}
