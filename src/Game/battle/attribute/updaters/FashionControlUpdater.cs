using brav.vrk.battle.logic.fashion;
using static ProtoC.FASHION_SLOT_TYPE;

namespace brav.vrk.battle.logic.attribute;

/// <summary>The root of what a hero's fashions contribute, with one node for each slot.</summary>
public sealed class FashionControlUpdater : BaseAttributeUpdater
{
    private readonly UnitFashionSlotUpdater[] m_unitFashionSlotUpdaters = new UnitFashionSlotUpdater[(int)FST_COUNT];

    public FashionControlUpdater(BattleUnit owner) : base(owner)
    {
        for (var slot = 0; slot < m_unitFashionSlotUpdaters.Length; slot++)
            m_unitFashionSlotUpdaters[slot] = new(owner, (FASHION_SLOT_TYPE)slot);
    }

    public override void open()
    {
        openChildren(m_unitFashionSlotUpdaters);
        base.open();
    }

    public UnitFashionSlotUpdater getFashionSlotUpdaterBySlotType(FASHION_SLOT_TYPE slot) =>
        m_unitFashionSlotUpdaters[(int)slot];

    public void setupFashionSlot(FASHION_SLOT_TYPE slot) => getFashionSlotUpdaterBySlotType(slot).setDuty();
}

/// <summary>What the fashion in one slot contributes, also while it is hidden.</summary>
public sealed class UnitFashionSlotUpdater(BattleUnit owner, FASHION_SLOT_TYPE slotType) : BaseAttributeUpdater(owner)
{
    public override void refresh()
    {
        resetData();
        int fashionID = m_owner.fashionControl.getFashionBySlotType(slotType).fashionID;
        if (fashionID == EquipFashionData.NONE)
            return;

        if (slotType == FST_PET)
            appendBuff((int)GlobalConfigReader.getInstance().pet_buff_id, buffLevel: 1, "时装宠物BUFF", layerCount: 1);

        int divisor = checkHalfAttr() ? 2 : 1;
        foreach (AttributeData attr in FashionInfoControl.getInstance().getAttrList((uint)fashionID))
            appendAttr((BATTLE_ATTRIBUTE_TYPE)attr.attributeType, attr.attributeValue / divisor, "时装BUFF");
    }

    public override bool checkValidImp(BattleAttribute attr) => slotType switch
    {
        FST_MAINWEAPAON => m_owner.equip.isEquipActive(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON),
        FST_ASSISTWEAPON => m_owner.equip.isEquipActive(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON),
        _ => true,
    };

    /// <summary>With one-handed weapons, each of the two weapon looks gives half.</summary>
    private bool checkHalfAttr() =>
        slotType is FST_MAINWEAPAON or FST_ASSISTWEAPON
        && !ItemReader.getInstance().isTwoHandWeapon(m_owner.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON));
}
