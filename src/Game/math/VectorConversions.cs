using System.Numerics;

namespace lumo.math;

// Where positions and directions leave the battle for the screen, and where a place on the screen comes in.
public partial struct VInt3
{
    /// <summary>For places picked by the player, shared as fixed point from here on.</summary>
    public static VInt3 FromEngineVector3_carefully(Vector3 v) =>
        new(VInt.FromFloat_carefully(v.X), VInt.FromFloat_carefully(v.Y), VInt.FromFloat_carefully(v.Z));

    public static explicit operator Vector3(VInt3 v) => v.AsEngineVector3();

    public readonly Vector3 AsEngineVector3() => new(x.AsFloat(), y.AsFloat(), z.AsFloat());
}

public partial struct VInt2
{
    public readonly Vector2 AsEngineVector2() => new(x.AsFloat(), y.AsFloat());
}
