using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.perform.utils;
using Engine.Graphics;

namespace brav.vrk.battle.perform.common;

public sealed partial class Perform_AvatarControl
{
    private FixedColor? m_hairColor;
    private FixedColor? m_skinColor;
    private FixedColor? m_eyeColor;

    public bool isCharColorEnable() => unit.isHero();

    /// <summary>Takes the hero's colours from its fashions, or else from what its player chose when creating it.</summary>
    public void updateConfigColor()
    {
        if (!isCharColorEnable())
            return;
        PreData presets = unit.asHero().charDetailData.preData;
        m_eyeColor = getFashionColor(FASHION_SLOT_TYPE.FST_EYE) ?? ColorPresetInfoReader.getItem(presets.pupilColor, ColorPresetInfoReader.Type.Eye);
        m_hairColor = getFashionColor(FASHION_SLOT_TYPE.FST_HAIR) ?? ColorPresetInfoReader.getItem(presets.hairColor, ColorPresetInfoReader.Type.Hair);
        m_skinColor = getFashionColor(FASHION_SLOT_TYPE.FST_SKIN) ?? ColorPresetInfoReader.getItem(presets.skin, ColorPresetInfoReader.Type.Skin);

        // Parts that stay on take the new colours too; otherwise a dye would show only on the next floor.
        foreach (RendererData layer in m_rendererDataArr)
        {
            for (AvatarSlotType slot = 0; slot < AvatarSlotType.AST_CNT; slot++)
                updateColor(slot, layer.slots[(int)slot]);
        }
    }

    private static void tint(FittedPart part, MaterialProperty property, FixedColor? color) =>
        part.setColor(property, color?.toEngineColor() ?? Color.White);

    private FixedColor? getFashionColor(FASHION_SLOT_TYPE slot) =>
        unit.fashionControl.getFashionBySlotType(slot) is { fashionID: not -1 } fashion
            ? FashionInfoControl.getInstance().getColor((uint)fashion.fashionID)
            : null;

    private void updateColor(AvatarSlotType slot, FittedPart part)
    {
        bool isHead = slot is AvatarSlotType.AST_HELMET or AvatarSlotType.AST_HEAD;
        if (isHead)
        {
            tint(part, VRK_SHADER_UNIFORM.HairColor, m_hairColor);
            tint(part, VRK_SHADER_UNIFORM.EyeColor, m_eyeColor);
        }
        if (isHead || slot is AvatarSlotType.AST_ARMOUR or AvatarSlotType.AST_BODY)
            tint(part, VRK_SHADER_UNIFORM.SkinColor, m_skinColor);
    }
}
