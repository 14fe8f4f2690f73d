using System.Numerics;

namespace Engine.Graphics;

/// <summary>The space that a camera sees, for culling meshes by their bounding boxes.</summary>
internal readonly struct Frustum(Viewpoint view)
{
    /// <summary>Keeps the shadows of a sun at the horizon finite.</summary>
    private const float LowestSun = 0.1f;

    private readonly Matrix4x4 _columns = Matrix4x4.Transpose(view.View * view.Projection);

    public bool Touches(in MeshDraw draw) => Touches(BoundsOf(draw), Vector3.Zero);

    /// <summary>Tests the space between a mesh and its shadow on the ground.</summary>
    public bool TouchesShadow(in MeshDraw draw, Vector3 sunDirection)
    {
        var box = BoundsOf(draw);
        var top = box.Translation.Y + Reach(box, Vector3.UnitY);
        return Touches(box, sunDirection * (Math.Max(top, 0) / Math.Max(-sunDirection.Y, LowestSun)));
    }

    /// <summary>Returns the matrix that maps the cube from -1 to 1 onto the bounding box.</summary>
    private static Matrix4x4 BoundsOf(in MeshDraw draw)
    {
        // An animation may take a skinned mesh well outside the box that it has at rest.
        var half = draw.IsSkinned ? new Vector3(draw.Mesh.Size.Length() * 0.75f) : draw.Mesh.Size / 2;
        return Matrix4x4.CreateScale(half) * Matrix4x4.CreateTranslation(draw.Mesh.Center) * draw.World;
    }

    /// <summary>Returns how far a box extends from its centre in a direction.</summary>
    private static float Reach(in Matrix4x4 box, Vector3 direction) =>
        Math.Abs(Vector3.Dot(box.X.AsVector3(), direction))
        + Math.Abs(Vector3.Dot(box.Y.AsVector3(), direction))
        + Math.Abs(Vector3.Dot(box.Z.AsVector3(), direction));

    private bool Touches(in Matrix4x4 box, Vector3 sweep)
    {
        var (x, y, z, w) = (_columns.X, _columns.Y, _columns.Z, _columns.W);
        foreach (var plane in (ReadOnlySpan<Vector4>)[w + x, w - x, w + y, w - y, z, w - z])
        {
            var normal = plane.AsVector3();
            var centre = Vector3.Dot(normal, box.Translation) + plane.W;
            if (centre + Reach(box, normal) + Math.Max(Vector3.Dot(normal, sweep), 0) < 0)
                return false;
        }
        return true;
    }
}
