/*
 * Builds matrices for moving, scaling, turning, projecting and viewing, all for row vectors, with
 * the images of the axes in the first three rows and the offset in the fourth. Translations and
 * rotations alter a copy of identity, while the rest start from zeros and must set M44 to one
 * themselves. Factories can be chained with the product operator, the first factor acting first.
 */
namespace lumo.math;

public partial struct TSMatrix4
{
    public static TSMatrix4 CreateTranslation(VInt xPosition, VInt yPosition, VInt zPosition) =>
        CreateTranslation(new VInt3(xPosition, yPosition, zPosition));

    public static TSMatrix4 CreateTranslation(VInt3 position) => identity with { Translation = position };

    public static TSMatrix4 CreateScale(VInt scale) => CreateScale(scale, scale, scale);

    public static TSMatrix4 CreateScale(VInt3 scales) => CreateScale(scales.x, scales.y, scales.z);

    /// <summary>
    /// The static identity is itself made by this method, so it must not start from identity, which
    /// would still be all zeros then.
    /// </summary>
    public static TSMatrix4 CreateScale(VInt xScale, VInt yScale, VInt zScale) =>
        new() { M11 = xScale, M22 = yScale, M33 = zScale, M44 = VInt.One };

    /// <summary>A positive angle turns +y towards +z.</summary>
    public static TSMatrix4 CreateRotationX(VInt radians)
    {
        // Row 2 is the image of +y and row 3 that of +z: at 90 degrees they become +z and -y.
        var turn = new Rot(radians);
        return identity with { M22 = turn.c, M23 = turn.s, M32 = -turn.s, M33 = turn.c };
    }

    /// <summary>A positive angle turns +x towards +z.</summary>
    public static TSMatrix4 CreateRotationY(VInt radians)
    {
        var turn = new Rot(radians);
        return identity with { M11 = turn.c, M13 = turn.s, M31 = -turn.s, M33 = turn.c };
    }

    /// <summary>A positive angle turns +x towards +y.</summary>
    public static TSMatrix4 CreateRotationZ(VInt radians)
    {
        var turn = new Rot(radians);
        return identity with { M11 = turn.c, M12 = turn.s, M21 = -turn.s, M22 = turn.c };
    }

    /// <summary>
    /// Visible depths lie on the negative z axis and map to 0 to 1. With planes at 1 and 11, M33
    /// and M43 are both -0.1, so z = -1 gives 0 and z = -11 gives 1.
    /// </summary>
    public static TSMatrix4 CreateOrthographic(VInt width, VInt height, VInt zNearPlane, VInt zFarPlane) => new()
    {
        M11 = 2 / width,
        M22 = 2 / height,
        M33 = VInt.One / (zNearPlane - zFarPlane),
        M43 = zNearPlane / (zNearPlane - zFarPlane),
        M44 = VInt.One,
    };

    /// <summary>
    /// The offsets bring the edges to -1 and 1: for left 0 and right 10, M11 is 0.2 and M41 is -1.
    /// </summary>
    public static TSMatrix4 CreateOrthographicOffCenter(
        VInt left, VInt right, VInt bottom, VInt top, VInt zNearPlane, VInt zFarPlane) =>
        CreateOrthographic(right - left, top - bottom, zNearPlane, zFarPlane) with
        {
            M41 = (left + right) / (left - right),
            M42 = (bottom + top) / (bottom - top),
        };

    /// <summary>Returns the world matrix of an object at a position, looking forward.</summary>
    public static TSMatrix4 CreateWorld(VInt3 position, VInt3 forward, VInt3 up)
    {
        // Two cross products make the axes perpendicular, so up may lean towards forward but must
        // not be parallel to it.
        VInt3 x = forward % up;
        VInt3 y = x % forward;
        return new TSMatrix4
        {
            Right = x.normalized,
            Up = y.normalized,
            Forward = forward.normalized,
            Translation = position,
            M44 = VInt.One,
        };
    }

    /// <summary>Returns a camera's view matrix.</summary>
    public static TSMatrix4 CreateLookAt(VInt3 cameraPosition, VInt3 cameraTarget, VInt3 cameraUpVector)
    {
        // Points from the target back to the camera, since the view looks along -z.
        VInt3 z = (cameraPosition - cameraTarget).normalized;
        VInt3 x = (cameraUpVector % z).normalized;
        // Needs no normalising: z and x are perpendicular and of length 1.
        VInt3 y = z % x;
        // The camera's axes go into the columns, which transposes its rotation and so inverts it.
        // The negated dot products then take the camera's own position to the origin.
        return new TSMatrix4
        {
            Right = new VInt3(x.x, y.x, z.x),
            Up = new VInt3(x.y, y.y, z.y),
            Backward = new VInt3(x.z, y.z, z.z),
            Translation = new VInt3(-(x * cameraPosition), -(y * cameraPosition), -(z * cameraPosition)),
            M44 = VInt.One,
        };
    }

    /// <summary>Turns a flat object towards the camera. The translation is its distance from there.</summary>
    public static TSMatrix4 CreateBillboard(
        VInt3 objectPosition, VInt3 cameraPosition, VInt3 cameraUpVector, VInt3? cameraForwardVector)
    {
        // Measured from the camera to the object, so z points away from the camera, opposite to
        // the z in CreateLookAt.
        VInt3 distance = objectPosition - cameraPosition;
        VInt3 z = distance.normalized;
        VInt3 x = z % cameraUpVector.normalized;
        return new TSMatrix4
        {
            Right = x,
            Up = z % x,
            Backward = z,
            Translation = distance,
            M44 = VInt.One,
        };
    }
}
