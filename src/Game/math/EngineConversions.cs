using System.Numerics;

namespace lumo.math;

#pragma warning disable DET001 // Conversions between the battle's fixed-point vectors and the engine's floating-point ones.

public partial struct VInt3
{
    /// <summary>For positions picked by the player, which are shared as fixed point from here on.</summary>
    public static VInt3 FromEngineVector3_carefully(Vector3 v) =>
        new(VInt.FromFloat_carefully(v.X), VInt.FromFloat_carefully(v.Y), VInt.FromFloat_carefully(v.Z));

    public static explicit operator Vector3(VInt3 v) => v.AsEngineVector3();

    public readonly Vector3 AsEngineVector3() => new(x.AsFloat(), y.AsFloat(), z.AsFloat());
}

public partial struct VInt2
{
    public readonly Vector2 AsEngineVector2() => new(x.AsFloat(), y.AsFloat());
}

public partial struct TSMatrix4
{
    /// <summary>Converts the integer parts only; fractions are dropped.</summary>
    public static TSMatrix4 fromEngineMatrix4(Matrix4x4 m44)
    {
        TSMatrix4 result = default;
        Span<VInt> elements = writable(ref result);
        for (int i = 0; i < elements.Length; i++)
            elements[i] = (int)m44[i / 4, i % 4];
        return result;
    }
}
