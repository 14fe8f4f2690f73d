namespace brav.vrk.battle.logic.attribute;

/// <summary>
/// One contribution of an updater: attributes, a conversion, an ability, a buff or a skill enhancement. The record for
/// each kind is created on first use and then reused.
/// </summary>
public partial class AttributeUpdaterData
{
    public EQUIP_DETAIL_TYPE equipDetailType;
    public UpdaterDataAttr? attr;
    public UpdaterDataAbility? ability;
    public UpdaterDataBuff? buff;
    public UpdaterDataSkillStrength? skillStrength;

    private EQUIP_SLOT_TYPE m_slotType;
    private ITEM_ATTR_TYPE m_enhanceType;
    private string m_reason = "";

    public void reset()
    {
        m_slotType = EQUIP_SLOT_TYPE.EST_COUNT;
        m_enhanceType = ITEM_ATTR_TYPE.IAT_NONE;
    }

    /// <summary>The equipment slot that gives it.</summary>
    public void setSlotType(EQUIP_SLOT_TYPE slotType) => m_slotType = slotType;

    /// <summary>The equipment modifier that scales the contribution, in percent.</summary>
    public void setEnhanceType(ITEM_ATTR_TYPE enhanceType) => m_enhanceType = enhanceType;

    public void setReason(string reason) => m_reason = reason;

    public void setAttribute(ItemAttr itemAttr)
    {
        equipDetailType = EQUIP_DETAIL_TYPE.EDT_ATTR;
        (attr ??= new()).setup(itemAttr);
    }

    public void setAbility(int abilityID, byte abilityLevel, int abilityAdditionValue)
    {
        equipDetailType = EQUIP_DETAIL_TYPE.EDT_ABILITY;
        ability ??= new();
        ability.abilityID = abilityID;
        ability.abilityLevel = abilityLevel;
        ability.abilityAdditionValue = abilityAdditionValue;
    }

    public void setBuff(int buffID, byte buffLevel, byte layerCount)
    {
        equipDetailType = EQUIP_DETAIL_TYPE.EDT_BUFF;
        (buff ??= new()).setup(buffID, buffLevel, layerCount);
    }

    public void setSkillStrength(int skillID, byte strengthType, int value)
    {
        equipDetailType = EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH;
        skillStrength ??= new();
        skillStrength.skillID = skillID;
        skillStrength.strengthType = strengthType;
        skillStrength.value = value;
    }

    /// <summary>
    /// Smaller ones come first: attributes before the conversions that read them, and conversions into main attributes
    /// before those out of them.
    /// </summary>
    public int calPriority()
    {
        switch (equipDetailType)
        {
            case EQUIP_DETAIL_TYPE.EDT_ABILITY or EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH or EQUIP_DETAIL_TYPE.EDT_BUFF:
                return 2;
            case EQUIP_DETAIL_TYPE.EDT_ATTR:
                return attr!.calPriority();
            default:
                debuger.assert(false, $"error equipDetalType {equipDetailType}");
                return 0;
        }
    }

    public static int compare(AttributeUpdaterData l, AttributeUpdaterData r) => l.calPriority().CompareTo(r.calPriority());

    public virtual void release()
    {
        attr?.release();
        ClassObjectPool<AttributeUpdaterData>.getInstance().release(this);
    }
}
