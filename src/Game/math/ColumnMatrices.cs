namespace lumo.math;

/// <summary>A 2 by 2 matrix, kept as its columns.</summary>
public struct Mat22
{
    public VInt2 ex;
    public VInt2 ey;
}

/// <summary>A 3 by 3 matrix, kept as its columns.</summary>
public struct Mat33
{
    public VInt3 ex;
    public VInt3 ey;
    public VInt3 ez;
}
