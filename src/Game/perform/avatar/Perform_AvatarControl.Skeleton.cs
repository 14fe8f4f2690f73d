/*
 * Holds the avatar's skeleton and decides which renderers are seen. updateSkeleton takes over the
 * loaded model, creates the points that getMeshPoint later hands to attachPart, and collects the
 * model's own renderers; until it has run, the lookups find nothing. Visibility has two separate
 * switches: setVisible and setSlotVisible go through setActive, while updateVisibility enables
 * renderers by layer and cover. The latter runs after each change of parts and again in the late
 * routine, so a change of stealth or of the helmet setting takes effect without any call from
 * outside.
 */
using System.Numerics;
using brav.setting;
using brav.vrk.battle.perform.utils;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.common;

public sealed partial class Perform_AvatarControl
{
    /// <summary>
    /// A scale of 15000 becomes 1.5 on all three axes.
    /// </summary>
    private const float PART_SCALE_UNIT = 0.0001f;

    /// <summary>Sockets that no part hangs on; effects find them by name.</summary>
    private static readonly (string name, string bone)[] EFFECT_SOCKETS =
    [
        ("Helmet_Dummy", Bones.CHEST),
        ("Armour_Dummy", Bones.CHEST),
        ("Head_Dummy", Bones.CHEST),
        ("Body_Dummy", Bones.CHEST),
        ("L_Sword_Dummy", Bones.CHEST + "/L_Sword_Point"),
        ("R_Sword_Dummy", Bones.CHEST + "/R_Sword_Point"),
        ("Sheild_Dummy", Bones.CHEST + "/Sheild_Point"),
    ];

    /// <summary>
    /// Renderers found below the skeleton when it was taken over. Parts fitted later are not in
    /// this list and are reached through their slots.
    /// </summary>
    private readonly List<Renderer> m_skeletonRenderers = [];
    private Node? m_skeleton;
    private Node? m_L_Hand_Weapon_Point;
    private Node? m_R_Hand_Weapon_Point;
    private Node? m_Dorsum_Point;

    /// <summary>Takes over a newly loaded model as the skeleton and adds its sockets.</summary>
    public void updateSkeleton(Node skeleton)
    {
        m_skeleton = skeleton;
        foreach ((string name, string bone) in EFFECT_SOCKETS)
            Bones.dummyPoint(skeleton, bone, name);
        m_L_Hand_Weapon_Point = Bones.dummyPoint(skeleton, Bones.LEFT_WEAPON, "L_Hand_Weapon_Dummy");
        m_R_Hand_Weapon_Point = Bones.dummyPoint(skeleton, Bones.RIGHT_WEAPON, "R_Hand_Weapon_Dummy");
        m_Dorsum_Point = Bones.dummyPoint(skeleton, Bones.CHEST, "Dorsum");
        m_skeletonRenderers.Clear();
        // Inactive nodes are included only while the skeleton itself is out of the active tree.
        // Otherwise they stay out of the list, so a later setVisible(true) doesn't switch them on.
        skeleton.GetAllBelow(m_skeletonRenderers, withInactive: !skeleton.ActiveInTree);
        onPartsChanged();
    }

    /// <summary>Returns the node that a slot's part hangs on, or null if the skeleton lacks it.</summary>
    public Node? getMeshPoint(AvatarSlotType slot) => slot switch
    {
        AvatarSlotType.AST_R_HAND => m_R_Hand_Weapon_Point,
        AvatarSlotType.AST_L_HAND => m_L_Hand_Weapon_Point,
        AvatarSlotType.AST_DORSUM => m_Dorsum_Point,
        _ => m_skeleton,
    };

    public Node? getBoneByName(string name) => m_skeleton?.FindBelow(name);

    /// <summary>
    /// A slot number past the last one is ignored, but a layer other than 0 or 1 throws.
    /// </summary>
    public void setSlotVisible(byte layer, byte slot, bool visible) => m_rendererDataArr[layer].slots.ElementAtOrDefault(slot)?.setActive(visible);

    /// <summary>
    /// Switches both layers, including the one that is hidden now; which of them is drawn stays
    /// with updateVisibility.
    /// </summary>
    public void setVisible(bool visible)
    {
        foreach (RendererData layer in m_rendererDataArr)
        {
            foreach (FittedPart part in layer.slots)
                part.setActive(visible);
        }
        foreach (Renderer renderer in m_skeletonRenderers)
            renderer.Node.Active = visible;
    }

    public void setPartVisible(string partName, bool visible) => GameObjectUtils.getChild(m_skeleton, partName)?.Active = visible;

    /// <param name="scale">In ten-thousandths.</param>
    public void setPartScale(string partName, int scale) =>
        GameObjectUtils.getChild(m_skeleton, partName)?.LocalScale = new Vector3(scale * PART_SCALE_UNIT);

    public void showCloak(bool active)
    {
        if (m_skeleton != null)
            Bones.showCloak(m_skeleton, active);
    }

    public bool isVisibleByCamera()
    {
        foreach (RendererData layer in m_rendererDataArr)
        {
            foreach (FittedPart part in layer.slots)
            {
                if (part.renderers.Exists(static entry => entry.renderer.IsVisible))
                    return true;
            }
        }
        return m_skeletonRenderers.Exists(static renderer => renderer.IsVisible);
    }

    /// <summary>Shows the highest layer that has content, without the slots that others cover.</summary>
    private void updateVisibility()
    {
        // One filled overlay slot is enough to hide the whole normal layer: with only an overlay
        // body, the normal weapons aren't drawn either.
        byte showDepth = m_rendererDataArr[SUPER_LAYER].hasContent ? SUPER_LAYER : BASE_LAYER;
        for (byte depth = 0; depth < m_rendererDataArr.Length; depth++)
        {
            for (AvatarSlotType slot = 0; slot < AvatarSlotType.AST_CNT; slot++)
            {
                FittedPart part = m_rendererDataArr[depth].slots[(int)slot];
                if (!part.hasContent)
                    continue;
                part.setRenderersEnabled(depth == showDepth && !isCovered(slot, depth));
                // Shadows follow stealth only while the normal look shows; under an overlay they
                // keep their last setting.
                if (showDepth == BASE_LAYER)
                    part.setCastingShadow(!unit.stealthControl.doStealth);
            }
        }
    }

    /// <summary>
    /// Cover counts within one layer. If helmet and head both have content, one of them gives way:
    /// normally the head, but the helmet once hidesHelmet is true.
    /// </summary>
    private bool isCovered(AvatarSlotType slot, byte depth) => slot switch
    {
        AvatarSlotType.AST_BODY => m_rendererDataArr[depth].has(AvatarSlotType.AST_ARMOUR),
        AvatarSlotType.AST_HELMET => hidesHelmet(depth),
        AvatarSlotType.AST_HEAD => m_rendererDataArr[depth].has(AvatarSlotType.AST_HELMET) && !hidesHelmet(depth),
        _ => false,
    };

    /// <summary>
    /// The setting is read anew on each call and affects the normal look only, so an overlay's
    /// helmet shows regardless.
    /// </summary>
    private bool hidesHelmet(byte depth) => depth == BASE_LAYER && unit.shouldSaveDB() && !GameSetting.showHelmet;
}
