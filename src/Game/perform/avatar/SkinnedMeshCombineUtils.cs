/*
 * Draws several skinned parts through one renderer on the skeleton node, which replaces the one
 * already there. With combine the textures share an atlas and one material; otherwise each mesh
 * keeps its own material as a section.
 */
using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.vrk.battle.perform.utils;

/// <summary>Merges several skinned meshes into one renderer on their skeleton.</summary>
public static class SkinnedMeshCombineUtils
{
    private const int COMBINE_TEXTURE_MAX = 512;

    /// <param name="combine">Packs all textures into one, so that a single material draws everything.</param>
    public static SkinnedRenderer compose(Node skeleton, IReadOnlyList<SkinnedRenderer> parts, bool combine)
    {
        // Parts without a mesh are dropped before both arrays are built, so that a mesh and its
        // material share an index; the atlas areas and the sections rely on that order.
        SkinnedRenderer[] shown = [.. parts.Where(static part => part.Mesh != null)];
        Mesh[] meshes = [.. shown.Select(static part => part.Mesh!)];
        Material[] materials = [.. shown.Select(static part => part.SharedMaterial ?? Materials.Lit)];

        skeleton.Get<SkinnedRenderer>()?.Destroy();
        var merged = skeleton.Add<SkinnedRenderer>();
        if (combine)
        {
            Texture atlas = TexturePacker.Pack([.. materials.Select(static material => material.Texture)], COMBINE_TEXTURE_MAX, out Vector4[] areas);
            merged.Mesh = MeshCombiner.Merge(meshes, areas);
            merged.SharedMaterial = new Material(ShaderBank.Find("Mobile/Diffuse") ?? Shader.Lit, atlas);
        }
        else
        {
            merged.Mesh = MeshCombiner.Join(meshes);
            merged.SectionMaterials = materials;
        }
        merged.BindTo(skeleton);
        return merged;
    }
}
