using System.Numerics;

namespace Engine.Graphics;

/// <summary>What a camera clears before it draws.</summary>
public enum Backdrop : byte
{
    /// <summary>Nothing: it draws over the frame so far.</summary>
    Keep,

    /// <summary>Only the depth buffer, so that all it draws lies in front of the frame so far.</summary>
    Depth,

    /// <summary>Everything, with the background colour.</summary>
    Color,
}

/// <summary>
/// A camera's position and projection. The world is left-handed (x right, y up, z forward); this is the one
/// place where it is converted to view coordinates.
/// </summary>
public sealed class Viewpoint
{
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>Orthographic; <see cref="Height"/> then gives the size of the view.</summary>
    public bool IsFlat { get; set; }

    /// <summary>The height of an orthographic view in world units.</summary>
    public float Height { get; set; } = 2;

    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>The width of the whole frame divided by its height.</summary>
    public float Aspect { get; set; } = VirtualScreen.Aspect;

    /// <summary>The viewport: left, bottom, width and height from 0 to 1.</summary>
    public Vector4 Area { get; set; } = new(0, 0, 1, 1);

    public Backdrop Backdrop { get; set; } = Backdrop.Color;
    public Color Background { get; set; } = Color.Black;

    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));

    /// <summary>Maps the view to [-1, 1] in x and y, and to 0 (near) to 1 (far) in z.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var aspect = Aspect * Area.Z / Area.W;
            return IsFlat
                ? Matrix4x4.CreateOrthographicLeftHanded(Height * aspect, Height, Near, Far)
                : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), aspect, Near, Far);
        }
    }

    /// <summary>
    /// Projects a world point: x and y from 0 (left, bottom) to 1, z its distance in front of the camera.
    /// Points outside the view have values outside [0, 1].
    /// </summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var view = Vector3.Transform(world, View);
        var clip = Vector4.Transform(view, Projection);
        var w = clip.W == 0 ? float.Epsilon : clip.W;
        return new Vector3(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, view.Z);
    }

    /// <summary>Returns the height of the view in world units, at the distance of a point.</summary>
    public float HeightAt(Vector3 world) =>
        IsFlat ? Height : 2 * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)) * Vector3.Distance(world, Position);

    /// <summary>Whether a sphere intersects the frustum.</summary>
    public bool Contains(Vector3 center, float radius)
    {
        var place = Vector3.Transform(center - Position, Quaternion.Conjugate(Rotation));
        if (place.Z < Near - radius || place.Z > Far + radius)
            return false;
        var up = IsFlat ? Height / 2 : MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
        return IsWithin(place.Y, up) && IsWithin(place.X, up * Aspect * Area.Z / Area.W);

        bool IsWithin(float aside, float edge) =>
            Math.Abs(aside) <= (IsFlat ? edge + radius : edge * place.Z + radius * MathF.Sqrt(1 + edge * edge));
    }

    /// <summary>Returns the world point at a viewport position, <paramref name="point"/>.Z in front of the camera.</summary>
    public Vector3 FromViewport(Vector3 point)
    {
        var projection = Projection;
        var scale = IsFlat ? 1 : point.Z;
        var view = new Vector3(
            (point.X * 2 - 1) * scale / projection.M11,
            (point.Y * 2 - 1) * scale / projection.M22,
            point.Z);
        return Vector3.Transform(view, Rotation) + Position;
    }
}
