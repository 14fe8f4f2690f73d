using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Builds one mesh from a template of shapes, and simpler versions of it for when it is small on screen.</summary>
internal static class ModelReader
{
    /// <summary>The node below which a model has the bones that its shapes name.</summary>
    private const string SkeletonNode = "skeleton";

    /// <summary>The largest chamfer that each version of a mesh leaves out, from the simplest to the full one.</summary>
    private static readonly float[] s_omittedDetails = [0.08f, 0.04f, 0];

    private readonly record struct Solid(Shape Shape, Matrix4x4 Place, MeshVertex Style);

    public static Mesh Read(string path)
    {
        var bones = new List<Node>();
        // Cameras look down, so drawing the highest shapes first lets the depth test skip what they cover.
        Solid[] solids = [.. FindSolids(AssetStore.Templates.Build(path)!, bones).OrderByDescending(TopOf)];
        string[] boneNames = [.. bones.Select(bone => bone.Name)];
        Matrix4x4[] bindPoses = [.. bones.Select(bone => Inverse(bone.WorldMatrix))];
        var hasChamfers = Array.Exists(solids, solid => solid.Shape is BoxShape { Cut: > 0 });

        Mesh? mesh = null;
        foreach (var omitted in hasChamfers ? s_omittedDetails : [0])
        {
            var builder = new MeshBuilder();
            foreach (var solid in solids)
                builder.AddSolid(solid.Shape.Outlines(omitted), solid.Place, solid.Style);
            mesh = new Mesh(builder.Vertices, builder.Indices)
            {
                Name = path,
                BoneNames = boneNames,
                BindPoses = bindPoses,
                OmittedDetail = omitted,
                Simpler = mesh,
            };
        }
        return mesh!;
    }

    /// <summary>Returns the shapes that have a surface, and adds the bones that they follow to the list.</summary>
    private static List<Solid> FindSolids(Node model, List<Node> bones)
    {
        var skeleton = model.Find(SkeletonNode);
        var shapes = new List<Shape>();
        model.GetAllBelow(shapes);
        var solids = new List<Solid>();
        foreach (var shape in shapes)
        {
            var bone = BoneOf(shape, skeleton);
            if (bone != null && !bones.Contains(bone))
                bones.Add(bone);
            if (shape is JointShape)
                continue;
            var place = bone == null ? shape.Node.WorldMatrix : shape.Node.WorldMatrix * bone.WorldMatrix;
            var boneIndex = (byte)(bone == null ? 0 : bones.IndexOf(bone));
            var style = new MeshVertex { Color = Shade(shape), Tint = shape.Tint, Bones = new Byte4(boneIndex), Weights = new Byte4(255) };
            solids.Add(new Solid(shape, place, style));
        }
        return solids;
    }

    private static float TopOf(Solid solid) => solid.Shape.Outlines(0)[^1].Max(corner => Vector3.Transform(corner, solid.Place).Y);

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
