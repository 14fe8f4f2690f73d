using System.Numerics;

namespace Engine.Stage;

/// <summary>Makes one mesh of a template of shapes.</summary>
internal static class ModelReader
{
    /// <summary>A parameter that models give to name the template of their skeleton.</summary>
    private const string SkeletonNode = "skeleton";

    public static Graphics.Mesh Read(string path)
    {
        var model = AssetStore.Templates.Build(path)!;
        var skeleton = model.Find(SkeletonNode);
        var mesh = new MeshBuilder();
        var bones = new List<Node>();
        var shapes = new List<Shape>();
        model.GetAllBelow(shapes);
        foreach (var shape in shapes)
        {
            var bone = BoneOf(shape, skeleton);
            if (bone != null && !bones.Contains(bone))
                bones.Add(bone);
            mesh.Place = bone == null ? shape.Node.WorldMatrix : shape.Node.WorldMatrix * bone.WorldMatrix;
            mesh.Color = shape.Color;
            mesh.Tint = shape.Tint;
            mesh.Bone = (byte)Math.Max(bone == null ? 0 : bones.IndexOf(bone), 0);
            shape.Build(mesh);
        }
        return mesh.Finish(path, [.. bones.Select(bone => bone.Name)], [.. bones.Select(bone => Inverse(bone.WorldMatrix))]);
    }

    private static Node? BoneOf(Shape shape, Node? skeleton)
    {
        for (var node = shape.Node; skeleton != null && node != null; node = node.Parent)
            if (node.Get<Shape>() is { Bone.Length: > 0 } named)
                return skeleton.FindBelow(named.Bone) ?? throw new InvalidDataException($"its skeleton has no bone {named.Bone}");
        return null;
    }

    private static Matrix4x4 Inverse(in Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
