namespace brav.vrk.battle.logic.attribute;

/// <summary>A node whose contributions come from one equipment slot.</summary>
public class EquipAttributeUpdater(BattleUnit owner, EQUIP_SLOT_TYPE slotType) : BaseAttributeUpdater(owner)
{
    protected readonly EQUIP_SLOT_TYPE m_slotType = slotType;

    public Item? getEquip()
    {
        Item? item = m_owner.equip.getEquip(m_slotType);
        if (item != null && !item.isType(ITEM_TYPE.IT_EQUIP))
            debuger.assert(false, $"error equip pos:{item.pos} item:{item.getInfo().name.getText()}");
        return item;
    }

    protected override AttributeUpdaterData getData(string reason)
    {
        AttributeUpdaterData data = base.getData(reason);
        data.setSlotType(m_slotType);
        return data;
    }
}

/// <summary>The contributions of an item's affix, which the equipment's affix boost scales.</summary>
public sealed class EquipAffixUpdater(BattleUnit owner, EQUIP_SLOT_TYPE slotType) : EquipAttributeUpdater(owner, slotType)
{
    protected override AttributeUpdaterData getData(string reason)
    {
        AttributeUpdaterData data = base.getData(reason);
        data.setEnhanceType(ITEM_ATTR_TYPE.IAT_AFFIX_ADD);
        return data;
    }
}
