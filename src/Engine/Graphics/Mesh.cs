using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Graphics;

/// <summary>Which of a material's colours tints a region of a model.</summary>
public enum TintRegion : byte
{
    None,
    Hair,
    Skin,
    Eyes,
    Equipment,
}

/// <summary>Four bytes: a vertex's bone indices, or their weights out of 255.</summary>
public readonly record struct Byte4(byte X, byte Y = 0, byte Z = 0, byte W = 0);

[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Uv;
    public Rgba Color;
    public Byte4 Bones;
    public Byte4 Weights;
    public TintRegion Tint;
    private readonly byte _padding1, _padding2, _padding3;
}

/// <summary>
/// A triangle mesh. The front of a triangle (a, b, c) is the side to which (b - a) x (c - a) points.
/// Triangles are flat shaded: each takes its normal and colour from its last vertex.
/// A mesh with bones is skinned: see <see cref="DrawList.AddSkinned"/>.
/// </summary>
public sealed class Mesh : DeviceResource
{
    public Mesh(MeshVertex[] vertices, ushort[] indices)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(vertices.Length, 0x10000);
        Vertices = vertices;
        Indices = indices;
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
            BlendsBones |= vertex.Weights.Y > 0;
        }
        Center = vertices.Length == 0 ? Vector3.Zero : (min + max) / 2;
        Size = vertices.Length == 0 ? Vector3.Zero : max - min;
        for (var i = 0; i < indices.Length; i++)
        {
            var next = i % 3 == 2 ? i - 2 : i + 1;
            LongestEdge = Math.Max(LongestEdge, Vector3.Distance(vertices[indices[i]].Position, vertices[indices[next]].Position));
        }
    }

    public string Name { get; init; } = "";
    public MeshVertex[] Vertices { get; }
    public ushort[] Indices { get; }

    /// <summary>The bones' names, in the order of the vertices' indices; empty for a rigid mesh.</summary>
    public string[] BoneNames { get; init; } = [];

    /// <summary>For each bone, the matrix from mesh space to the bone's space at rest.</summary>
    public Matrix4x4[] BindPoses { get; init; } = [];

    /// <summary>Whether some vertex follows more than one bone.</summary>
    public bool BlendsBones { get; }

    /// <summary>The meshes that this one was joined from, where each is drawn with a material of its own; usually none.</summary>
    public Mesh[] Sections { get; init; } = [];

    /// <summary>The centre and extent of the bounding box.</summary>
    public Vector3 Center { get; }
    public Vector3 Size { get; }

    /// <summary>The length of the longest side of a triangle.</summary>
    public float LongestEdge { get; }

    /// <summary>A version with the same bones and fewer triangles, if there is one.</summary>
    public Mesh? Simpler { get; init; }

    /// <summary>The size of the largest details that this version lacks.</summary>
    public float OmittedDetail { get; init; }

    /// <summary>Returns the simplest version that has all details larger than the given size.</summary>
    public Mesh Simplified(float detail) => Simpler != null && Simpler.OmittedDetail <= detail ? Simpler.Simplified(detail) : this;
}
