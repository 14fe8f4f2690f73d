using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Collects flat-shaded triangles, each with the current colour, tint, bone and transform.</summary>
internal sealed class MeshBuilder
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<ushort> _indices = [];

    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;
    public Rgba Color { get; set; } = Rgba.White;
    public TintRegion Tint { get; set; }
    public byte Bone { get; set; }

    public Mesh Finish(string name, string[] bones, Matrix4x4[] bindPoses) =>
        new([.. _vertices], [.. _indices]) { Name = name, BoneNames = bones, BindPoses = bindPoses };

    /// <summary>
    /// Lofts a closed body through stacked outlines, from the bottom up. All have the same number of corners, seen from above
    /// counter-clockwise.
    /// </summary>
    public void AddRings(ReadOnlySpan<Vector3[]> rings)
    {
        for (var ring = 1; ring < rings.Length; ring++)
        {
            var (low, high) = (rings[ring - 1], rings[ring]);
            for (var i = 0; i < low.Length; i++)
            {
                var next = (i + 1) % low.Length;
                AddFace([low[next], low[i], high[i], high[next]]);
            }
        }
        AddFace(rings[0]);
        var top = rings[^1].ToArray();
        Array.Reverse(top);
        AddFace(top);
    }

    /// <summary>Adds a flat face; seen from its front, its corners go clockwise.</summary>
    private void AddFace(ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Zero;
        for (var i = 0; i < corners.Length; i++)
            normal += Vector3.Cross(corners[i], corners[(i + 1) % corners.Length]);
        // Outlines may shrink to a point.
        if (normal.LengthSquared() < 1e-12f)
            return;
        normal = Vector3.Normalize(Vector3.TransformNormal(Vector3.Normalize(normal), Place));
        var first = _vertices.Count;
        foreach (var corner in corners)
            _vertices.Add(new MeshVertex
            {
                Position = Vector3.Transform(corner, Place),
                Normal = normal,
                Color = Color,
                Tint = Tint,
                Bones = new Byte4(Bone),
                Weights = new Byte4(255),
            });
        for (var i = 2; i < corners.Length; i++)
            _indices.AddRange([(ushort)first, (ushort)(first + i - 1), (ushort)(first + i)]);
    }
}
