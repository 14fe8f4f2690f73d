/*
 * Adds its mesh to a camera's draw list at the node's world matrix, and hands the same mesh to the
 * base class as BoundingMesh.
 */
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Renders a rigid mesh at its node.</summary>
[Stored("mesh")]
public sealed partial class MeshRenderer : Renderer
{
    [Stored(Main = true)] public Mesh? Mesh { get; set; }

    internal override bool IsBody => true;

    protected override Mesh? BoundingMesh => Mesh;

    public override void Draw(DrawList picture)
    {
        if (Mesh != null)
            picture.AddMesh(Mesh, CurrentMaterial, Node.WorldMatrix, CastsShadow);
    }
}
