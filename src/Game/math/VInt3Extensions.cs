namespace lumo.math;

public static class VInt3Extensions
{
    /// <summary>Rotates a vector about the vertical axis. Positive angles turn +x towards +z.</summary>
    public static VInt3 turnedBy(this VInt3 vector, VInt degrees) => MathUtils.Mul(new Rot(degrees * VInt.Deg2Rad), vector);
}
