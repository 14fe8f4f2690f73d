using System.Numerics;

namespace Engine.Graphics;

/// <summary>Builds a mesh from boxes and flat faces.</summary>
public sealed class MeshBuilder
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<ushort> _indices = [];

    /// <summary>These apply to what is added from now on.</summary>
    public Rgba Color { get; set; } = Rgba.White;
    public TintRegion Tint { get; set; }

    /// <summary>The bone that moves what is added, in the order of the mesh's bones.</summary>
    public byte Bone { get; set; }

    /// <summary>Adds a box, transformed by <paramref name="place"/>; <paramref name="taper"/> scales its upper end.</summary>
    public MeshBuilder AddBox(Vector3 size, in Matrix4x4 place, float taper = 1)
    {
        var h = size / 2;
        ReadOnlySpan<Vector3> corners =
        [
            new(-h.X, -h.Y, -h.Z), new(h.X, -h.Y, -h.Z), new(h.X, -h.Y, h.Z), new(-h.X, -h.Y, h.Z),
            new(-h.X * taper, h.Y, -h.Z * taper), new(h.X * taper, h.Y, -h.Z * taper),
            new(h.X * taper, h.Y, h.Z * taper), new(-h.X * taper, h.Y, h.Z * taper),
        ];
        ReadOnlySpan<byte> faces =
        [
            0, 4, 5, 1,     // front, towards -z
            1, 5, 6, 2,
            2, 6, 7, 3,
            3, 7, 4, 0,
            4, 7, 6, 5,     // top
            0, 1, 2, 3,
        ];
        for (var i = 0; i < faces.Length; i += 4)
            AddFace(At(faces[i], corners, place), At(faces[i + 1], corners, place), At(faces[i + 2], corners, place), At(faces[i + 3], corners, place));
        return this;

        static Vector3 At(int corner, ReadOnlySpan<Vector3> corners, in Matrix4x4 place) => Vector3.Transform(corners[corner], place);
    }

    /// <summary>Adds a face with four corners; seen from its front they go clockwise, from the bottom left.</summary>
    public MeshBuilder AddFace(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        var first = _vertices.Count;
        Add(a, normal, new Vector2(0, 1));
        Add(b, normal, new Vector2(0, 0));
        Add(c, normal, new Vector2(1, 0));
        Add(d, normal, new Vector2(1, 1));
        foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
            _indices.Add(checked((ushort)(first + corner)));
        return this;
    }

    public Mesh Build(string name = "") => new([.. _vertices], [.. _indices]) { Name = name };

    private void Add(Vector3 position, Vector3 normal, Vector2 uv) => _vertices.Add(new MeshVertex
    {
        Position = position,
        Normal = normal,
        Uv = uv,
        Color = Color,
        Tint = Tint,
        Bones = new Byte4(Bone),
        Weights = new Byte4(255),
    });
}
