using Engine.Graphics;

namespace Engine.Stage;

/// <summary>
/// Renders a skinned mesh. Its bones are nodes found by name; several separately loaded meshes may share one skeleton.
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

    /// <summary>
    /// One node per name, looked up below the model's root unless they are set. Missing ones leave their part of the mesh
    /// at the root bone.
    /// </summary>
    public IReadOnlyList<Node?> Bones
    {
        get => _bones ??= FindBones(TopOfFigure());
        set => _bones = [.. value];
    }

    public Node? RootBone { get; set; }

    /// <summary>One material for each of the mesh's <see cref="Mesh.Sections"/>.</summary>
    public Material[] SectionMaterials { get; set; } = [];

    protected override Mesh? BoundingMesh => _mesh;

    /// <summary>Binds the mesh to the nodes of a skeleton.</summary>
    public void BindTo(Node skeleton)
    {
        _bones = FindBones(skeleton);
        if (Array.IndexOf(_bones, null) is var missing and >= 0)
            Log.WarningOnce($"The skeleton for '{_mesh!.Name}' has no bone '{_mesh.BoneNames[missing]}'.");
        RootBone = skeleton;
    }

    public override void Draw(DrawList picture)
    {
        if (_mesh == null)
            return;
        if (_mesh.Sections.Length == 0)
            Draw(picture, _mesh, CurrentMaterial, firstBone: 0);

        var firstBone = 0;
        for (var i = 0; i < _mesh.Sections.Length; i++)
        {
            Draw(picture, _mesh.Sections[i], i < SectionMaterials.Length ? SectionMaterials[i] : CurrentMaterial, firstBone);
            firstBone += _mesh.Sections[i].BindPoses.Length;
        }
    }

    private void Draw(DrawList picture, Mesh mesh, Material material, int firstBone)
    {
        var bones = Bones;
        ref readonly var root = ref (RootBone.IsAlive() ? RootBone : Node).WorldMatrix;
        var poses = picture.AddSkinned(mesh, material, root, CastsShadow);
        for (var i = 0; i < poses.Length; i++)
        {
            var bone = firstBone + i < bones.Count ? bones[firstBone + i] : null;
            poses[i] = bone.IsAlive() ? mesh.BindPoses[i] * bone.WorldMatrix : root;
        }
    }

    private Node?[] FindBones(Node skeleton) => _mesh == null ? [] : Array.ConvertAll(_mesh.BoneNames, skeleton.FindBelow);

    private Node TopOfFigure() => Node.GetAbove<Animator>()?.Node ?? Node.Parent ?? Node;
}
