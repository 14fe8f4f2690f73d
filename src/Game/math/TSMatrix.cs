namespace lumo.math;

/// <summary>A 3 by 3 matrix, declared row by row.</summary>
public struct TSMatrix
{
    public VInt M11, M12, M13;
    public VInt M21, M22, M23;
    public VInt M31, M32, M33;
}
