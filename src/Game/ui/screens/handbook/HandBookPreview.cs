using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.perform.etc;
using Engine;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.fashion;
using static ProtoC.EQUIP_TYPE;

namespace game.ui.uidata.handbook;

/// <summary>A figure of the hero that tries on the entries which the player taps.</summary>
internal sealed class HandBookPreview(Node stage, Node dragArea)
{
    private readonly RoleStage m_stage = new(stage, dragArea);
    private readonly RolePreviewData m_rolePreviewData = new();

    // ET_COUNT for an empty hand.
    private EQUIP_TYPE m_mainWeaponType;
    private EQUIP_TYPE m_assWeaponType;

    /// <summary>Shows the hero as it is.</summary>
    public void reset(BattleUnit? hero)
    {
        m_rolePreviewData.setData(hero);
        m_mainWeaponType = getBoundWeaponType(hero, EQUIP_SLOT_TYPE.EST_MAIN_WEAPON);
        m_assWeaponType = getBoundWeaponType(hero, EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON);
        m_stage.preview.setData(m_rolePreviewData);
        m_stage.updatePetPreview(0);
    }

    public void tryOn(HandBookInfo entry)
    {
        if (ItemUIUtils.getEquipInfo(entry.getItemID()) is { } item)
            tryOn(item);
        else if (!entry.isItem() && FashionInfoControl.getInstance().findDataByFashionID(entry.getFashionID()) is { } fashion)
            tryOn(fashion);
    }

    private static EQUIP_TYPE getBoundWeaponType(BattleUnit? hero, EQUIP_SLOT_TYPE slot) =>
        hero?.equip.isEquipActive(slot) == true && hero.equip.getEquip(slot) is { isBind: true } weapon
            ? (EQUIP_TYPE)weapon.getInfo().body.equip.type
            : ET_COUNT;

    private void tryOn(ItemInfo item)
    {
        var type = (EQUIP_TYPE)item.body.equip.type;
        if (ItemReader.getInstance().isWeapon(type))
            hold(type, item.assetPath);
        else if (type == ET_HELMET)
            wear(RolePreview.CombinePart.Head, item.body.equip.assetPath, ref m_rolePreviewData.headAssetPath);
        else if (type == ET_ARMOR)
            wear(RolePreview.CombinePart.Body, item.body.equip.assetPath, ref m_rolePreviewData.clothAssetPath);
    }

    private void tryOn(UIFashionData fashion)
    {
        m_stage.updatePetPreview(fashion.petInfo?.unitID ?? 0);
        if (fashion.headInfo != null)
            wear(RolePreview.CombinePart.Head, fashion.getAssetPath(), ref m_rolePreviewData.headAssetPath);
        else if (fashion.clothInfo != null)
            wear(RolePreview.CombinePart.Body, fashion.getAssetPath(), ref m_rolePreviewData.clothAssetPath);
        else if (fashion.dorsumInfo != null)
            wear(RolePreview.CombinePart.Dorsum, fashion.getAssetPath(), ref m_rolePreviewData.dorsumAssetPath);
        else if (fashion.weaponInfo?.types is [var type, ..])
            hold((EQUIP_TYPE)type, fashion.getAssetPath());
    }

    private void wear(RolePreview.CombinePart part, string? path, ref string worn)
    {
        if (string.IsNullOrEmpty(path))
            return;
        worn = path;
        m_stage.preview.changePart(part, path, updateColor: part != RolePreview.CombinePart.Dorsum);
    }

    private void hold(EQUIP_TYPE type, string path)
    {
        var items = ItemReader.getInstance();
        var look = m_rolePreviewData;
        if (items.checkTwoHandWeapon(m_mainWeaponType) || items.checkTwoHandWeapon(type))
        {
            m_mainWeaponType = m_assWeaponType = ET_COUNT;
            look.mainWeaponAssetPath = look.assistWeaponAssetPath = "";
        }

        if (type == ET_SHIELD || (m_mainWeaponType != ET_COUNT && m_assWeaponType == ET_COUNT))
        {
            m_assWeaponType = type;
            look.assistWeaponAssetPath = path;
        }
        else
        {
            m_mainWeaponType = type;
            look.mainWeaponAssetPath = path;
        }
        look.blendParam = AnimationBlendInfoReader.getInstance().calcBlendParam(m_mainWeaponType, m_assWeaponType);
        m_stage.preview.setData(look);
    }
}
