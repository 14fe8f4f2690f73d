namespace lumo.math;

/// <summary>A 3D rotation.</summary>
public struct TSQuaternion(VInt x, VInt y, VInt z, VInt w)
{
    public VInt x = x;
    public VInt y = y;
    public VInt z = z;
    public VInt w = w;

    public static TSQuaternion identity => new(VInt.Zero, VInt.Zero, VInt.Zero, VInt.One);

    /// <param name="angle">In degrees; a positive one turns +z towards +x about the axis that points up.</param>
    public static TSQuaternion AngleAxis(VInt angle, VInt3 axis)
    {
        // Scaling before normalising determines the low bits.
        axis = (axis * VInt.Deg2Rad).normalized;
        VInt half = angle * VInt.Deg2Rad * VInt.Half;
        VInt3 imaginary = axis * VInt.Sin(half);
        return new TSQuaternion(imaginary.x, imaginary.y, imaginary.z, VInt.Cos(half));
    }

    /// <summary>Returns the rotated vector.</summary>
    public static VInt3 operator *(TSQuaternion quat, VInt3 vec)
    {
        VInt x2 = quat.x * VInt.Two;
        VInt y2 = quat.y * VInt.Two;
        VInt z2 = quat.z * VInt.Two;
        VInt xx = quat.x * x2;
        VInt yy = quat.y * y2;
        VInt zz = quat.z * z2;
        VInt xy = quat.x * y2;
        VInt xz = quat.x * z2;
        VInt yz = quat.y * z2;
        VInt wx = quat.w * x2;
        VInt wy = quat.w * y2;
        VInt wz = quat.w * z2;
        return new VInt3(
            (VInt.One - yy - zz) * vec.x + (xy - wz) * vec.y + (xz + wy) * vec.z,
            (xy + wz) * vec.x + (VInt.One - xx - zz) * vec.y + (yz - wx) * vec.z,
            (xz - wy) * vec.x + (yz + wx) * vec.y + (VInt.One - xx - yy) * vec.z);
    }
}
