using System.Numerics;

namespace Engine.Graphics;

/// <summary>What a camera wipes before it draws.</summary>
public enum Backdrop : byte
{
    /// <summary>Nothing: it draws over the picture so far.</summary>
    Keep,

    /// <summary>Only the distances, so that all it draws lies in front of the picture so far.</summary>
    Depth,

    /// <summary>Everything, with the background colour.</summary>
    Color,
}

/// <summary>
/// From where and how a picture is taken. The world is left-handed (x right, y up, z forward); this is the one
/// place where it turns into the picture's coordinates.
/// </summary>
public sealed class Viewpoint
{
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>Without perspective; <see cref="Height"/> then tells how much of the world is seen.</summary>
    public bool IsFlat { get; set; }

    /// <summary>How many world units a flat picture is high.</summary>
    public float Height { get; set; } = 2;

    /// <summary>The vertical angle of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>Width of the whole picture divided by its height.</summary>
    public float Aspect { get; set; } = VirtualScreen.Aspect;

    /// <summary>The part of the picture that is drawn to: left, bottom, width and height from 0 to 1.</summary>
    public Vector4 Area { get; set; } = new(0, 0, 1, 1);

    public Backdrop Backdrop { get; set; } = Backdrop.Color;
    public Color Background { get; set; } = Color.Black;

    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));

    /// <summary>Takes what is seen to -1 to 1 in x and y, and to 0 (near) to 1 (far) in z.</summary>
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
    /// Where a point of the world shows: x and y from 0 (left, bottom) to 1, z its distance in front of the camera.
    /// Points outside the picture have values outside 0 to 1.
    /// </summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var view = Vector3.Transform(world, View);
        var clip = Vector4.Transform(view, Projection);
        var w = clip.W == 0 ? float.Epsilon : clip.W;
        return new Vector3(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, view.Z);
    }

    /// <summary>Whether a sphere reaches into what is seen.</summary>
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

    /// <summary>The point of the world that shows at a place of the picture, <paramref name="point"/>.Z in front of the camera.</summary>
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
