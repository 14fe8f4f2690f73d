using System.Numerics;

namespace Engine.Graphics;

/// <summary>Combines skinned meshes into one, whose bones are the union of theirs, in order.</summary>
public static class MeshCombiner
{
    /// <summary>Returns a mesh for a single material.</summary>
    /// <param name="uvAreas">Where each mesh's texture lies in the shared one: x, y, width and height from 0 to 1.</param>
    public static Mesh Merge(IReadOnlyList<Mesh> meshes, IReadOnlyList<Vector4>? uvAreas = null)
    {
        List<MeshVertex> vertices = [];
        List<ushort> indices = [];
        var firstBone = 0;
        for (var i = 0; i < meshes.Count; i++)
        {
            var area = uvAreas?[i] ?? new Vector4(0, 0, 1, 1);
            var firstVertex = vertices.Count;
            indices.AddRange(meshes[i].Indices.Select(index => (ushort)(index + firstVertex)));
            foreach (var vertex in meshes[i].Vertices)
            {
                var uv = vertex.Uv * new Vector2(area.Z, area.W) + new Vector2(area.X, area.Y);
                vertices.Add(vertex with { Uv = uv, Bones = Shift(vertex.Bones, firstBone) });
            }
            firstBone += meshes[i].BindPoses.Length;
        }
        return new Mesh([.. vertices], [.. indices])
        {
            BoneNames = [.. meshes.SelectMany(mesh => mesh.BoneNames)],
            BindPoses = [.. meshes.SelectMany(mesh => mesh.BindPoses)],
        };
    }

    /// <summary>Returns a mesh that keeps the given ones as its <see cref="Mesh.Sections"/>, each for a material of its own.</summary>
    public static Mesh Join(IReadOnlyList<Mesh> meshes)
    {
        var whole = Merge(meshes);
        return new Mesh(whole.Vertices, whole.Indices) { BoneNames = whole.BoneNames, BindPoses = whole.BindPoses, Sections = [.. meshes] };
    }

    private static Byte4 Shift(Byte4 bones, int by) =>
        new((byte)(bones.X + by), (byte)(bones.Y + by), (byte)(bones.Z + by), (byte)(bones.W + by));
}
