using Engine.Graphics;

namespace Engine.Stage;

/// <summary>
/// Shows a mesh that nodes move, its bones. They are found by name; several meshes, loaded apart, may share one skeleton.
/// </summary>
[Stored("skin")]
public sealed partial class SkinnedRenderer : Renderer
{
    private Mesh? _mesh;
    private Node?[]? _bones;

    internal override bool IsBody => true;

    [Stored(Main = true)]
    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            _mesh = value;
            _bones = null;
        }
    }

    /// <summary>The names of the bones that the mesh needs, in its order.</summary>
    public IReadOnlyList<string> BoneNames => _mesh?.BoneNames ?? [];

    /// <summary>
    /// One node a name, looked for below the top of the figure when nobody has set them. Missing ones leave their part of the mesh
    /// at the root bone.
    /// </summary>
    public IReadOnlyList<Node?> Bones
    {
        get => _bones ??= FindBones(TopOfFigure());
        set => _bones = [.. value];
    }

    public Node? RootBone { get; set; }

    /// <summary>Lets the nodes of a skeleton move the mesh.</summary>
    public void BindTo(Node skeleton)
    {
        _bones = FindBones(skeleton);
        RootBone = skeleton;
    }

    public override void Draw(DrawList picture)
    {
        if (_mesh == null)
            return;
        var bones = Bones;
        ref readonly var root = ref (RootBone.IsAlive() ? RootBone : Node).WorldMatrix;
        var poses = picture.AddSkinned(_mesh, CurrentMaterial, root, CastsShadow);
        for (var i = 0; i < poses.Length; i++)
            poses[i] = i < bones.Count && bones[i] is { Alive: true } bone ? _mesh.BindPoses[i] * bone.WorldMatrix : root;
    }

    private Node?[] FindBones(Node skeleton) => _mesh == null ? [] : Array.ConvertAll(_mesh.BoneNames, skeleton.FindBelow);

    private Node TopOfFigure() => Node.GetAbove<Animator>()?.Node ?? Node.Parent ?? Node;
}
