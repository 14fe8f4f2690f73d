namespace brav.vrk.battle.logic.attribute;

// Adding contributions. The "append" forms first replace an ability or buff by the attributes that a table gives for it.
public partial class BaseAttributeUpdater
{
    public void appendAttr(ItemAttr itemAttr, string reason) => addAttr(itemAttr, reason);

    /// <summary>Adds a fixed amount of one attribute.</summary>
    public void appendAttr(BATTLE_ATTRIBUTE_TYPE type, int value, string reason)
    {
        ItemAttr attr = ItemAttr.take(ITEM_ATTR_TYPE.IAT_ATTR);
        attr.addPart((byte)type, (byte)VALUE_TYPE.VT_FIX, value);
        addAndRelease(attr, reason);
    }

    public void addAbility(int abilityID, byte level, int additionValue, string reason) =>
        addData(reason).setAbility(abilityID, level, additionValue);

    public void appendAbility(int abilityID, byte level, int additionValue, string reason)
    {
        if (AbilityTransInfoReader.getInstance().tryTransformAbility((uint)abilityID, out List<ItemAttr>? attrs))
            addAttrs(attrs!, reason);
        else
            addAbility(abilityID, level, additionValue, reason);
    }

    public virtual void addBuff(int buffID, byte buffLevel, string reason, byte layerCount) =>
        addData(reason).setBuff(buffID, buffLevel, layerCount);

    public void appendBuff(int buffID, byte buffLevel, string reason, byte layerCount)
    {
        if (BuffTransInfoReader.getInstance().tryTransformBuff((uint)buffID, out List<ItemAttr>? attrs))
            addAttrs(attrs!, reason);
        else
            addBuff(buffID, buffLevel, reason, layerCount);
    }

    public void addSkillStrength(int skillID, byte skillStrengthType, int value, string reason) =>
        addData(reason).setSkillStrength(skillID, skillStrengthType, value);

    public void appendSkillStrength(int skillID, byte skillStrengthType, int value, string reason) =>
        addSkillStrength(skillID, skillStrengthType, value, reason);

    /// <summary>Adds every detail of a row of the attribute table.</summary>
    /// <returns>False when the table has no such row.</returns>
    public bool appendItemGenerateAttr(uint attrID, string reason)
    {
        if (ItemGenerateAttrReader.getInstance().getItem(attrID) is not { } info)
            return false;
        foreach (ItemGenerateAttrDetail detail in info.detailList)
            appendItemGenerateAttrDetail(detail, reason);
        return true;
    }

    /// <summary>Adds a configured detail at its minimum values.</summary>
    public void appendItemGenerateAttrDetail(ItemGenerateAttrDetail detailInfo, string reason)
    {
        ItemGenerateAttrDetail.BODY body = detailInfo.body;
        switch ((EQUIP_DETAIL_TYPE)detailInfo.detailType)
        {
            case EQUIP_DETAIL_TYPE.EDT_ATTR:
                ItemAttr attr = ItemAttr.take((ITEM_ATTR_TYPE)body.attribute.itemAttrType);
                foreach (AttributeGenerateInfo part in body.attribute.infoList)
                    attr.addPart(part.type, part.valueType, part.minValue);
                addAndRelease(attr, reason);
                break;
            case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                appendAbility(body.ability.abilityID, body.ability.level, additionValue: 0, reason);
                break;
            case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                appendSkillStrength(
                    body.skillStrength.skillID, body.skillStrength.strengthType, body.skillStrength.minValue, reason);
                break;
            case EQUIP_DETAIL_TYPE.EDT_BUFF:
                appendBuff(body.buff.buffID, buffLevel: 1, reason, layerCount: 1);
                break;
            default:
                debuger.assert(false, $"invalid EQUIP_DETAIL_TYPE  {(EQUIP_DETAIL_TYPE)detailInfo.detailType}");
                break;
        }
    }

    /// <summary>Adds a pooled attribute and returns it to its pool.</summary>
    public void addAndRelease(ItemAttr pooledAttr, string reason)
    {
        addAttr(pooledAttr, reason);
        pooledAttr.itemRelease();
    }

    /// <summary>Opens fixed child nodes and adds them in order.</summary>
    protected void openChildren(params ReadOnlySpan<BaseAttributeUpdater> children)
    {
        foreach (BaseAttributeUpdater child in children)
        {
            child.open();
            addChild(child);
        }
    }

    private void addAttrs(List<ItemAttr> attrs, string reason)
    {
        foreach (ItemAttr attr in attrs)
            addAttr(attr, reason);
    }
}
