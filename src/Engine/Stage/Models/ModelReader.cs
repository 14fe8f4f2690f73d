using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Builds one mesh from a template of shapes.</summary>
internal static class ModelReader
{
    /// <summary>The node below which a model has the bones that its shapes name.</summary>
    private const string SkeletonNode = "skeleton";

    public static Mesh Read(string path)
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
            mesh.Color = Shade(shape);
            mesh.Tint = shape.Tint;
            mesh.Bone = (byte)Math.Max(bone == null ? 0 : bones.IndexOf(bone), 0);
            shape.Build(mesh);
        }
        return mesh.Finish(path, [.. bones.Select(bone => bone.Name)], [.. bones.Select(bone => Inverse(bone.WorldMatrix))]);
    }

    /// <summary>Depends only on the shape's position, so that a model always looks the same.</summary>
    private static Color Shade(Shape shape)
    {
        if (shape.Vary == 0)
            return shape.Color;
        var place = shape.Node.WorldPosition;
        var noise = MathF.Sin(place.X * 12.9898f + place.Y * 37.719f + place.Z * 78.233f) * 43758.547f;
        var light = 1 + shape.Vary * 2 * (noise - MathF.Floor(noise) - 0.5f);
        return shape.Color * new Color(light, light, light);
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
