using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.particleFX;

/// <summary>Makes the node's particles copies of the mesh on its first sibling.</summary>
public sealed partial class ParasiteParticle : Component
{
    protected override void OnEnabled()
    {
        if (Node.Parent?.GetChild(0)?.Get<MeshRenderer>() is not { Mesh: { } mesh, SharedMaterial: { } material })
            return;
        if (Node.Get<ParticleSystem>() is not { } particles)
            return;
        particles.Mesh = mesh;
        particles.Material.Texture = material.Texture;
    }
}
