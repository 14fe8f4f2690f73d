/*
 * Carries one contribution of an updater tree, such as an item's attribute, ability, skill
 * strength or buff, over to a unit and takes it back. AttributeControlUpdater calls active for all
 * collected contributions and later revert for the same ones; both choose the work by
 * equipDetailType, and attributes branch again by equipBaseType. Plain attributes go into the
 * attribute set being built, while the rest goes to the unit's own controls. Amounts are scaled by
 * the unit's enhancement rate at the moment of applying, so the order of application can matter. A
 * revert must find the same data and slot that were applied, because it recomputes its arguments
 * from them.
 */
using brav.vrk.battle.logic.skill.etc;
using game.ui.uidata.bag;

namespace brav.vrk.battle.logic.attribute;

// Applying a contribution to a unit, and reverting it.
public partial class AttributeUpdaterData
{
    /// <summary>Applies the contribution to the unit.</summary>
    /// <param name="attributes">The unit's base attributes, which are being built.</param>
    /// <param name="isFromBuff">The unit was just read from a save, which holds its conversions, abilities and buffs.</param>
    public void active(BattleAttribute attributes, BattleUnit unit, bool isFromBuff)
    {
        // The loaded unit already has these, and applying them again would count them twice. Plain
        // attributes, skill strengths and the values kept in unit.equip are still applied.
        if (isFromBuff && isSavedWithUnit())
            return;

        switch (equipDetailType)
        {
            case EQUIP_DETAIL_TYPE.EDT_ATTR:
                doAddAttr(attributes, unit);
                break;
            case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                doAddAbility(unit);
                break;
            case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                doAddSkillStrength(unit);
                break;
            case EQUIP_DETAIL_TYPE.EDT_BUFF:
                doAddBuff(unit, buff!, forceLayer: false);
                break;
        }
    }

    /// <summary>Reverts the contribution, unless it is a value that every recalculation starts afresh.</summary>
    public void revert(BattleUnit unit, bool isFromBuff)
    {
        // The same test as in active, so that a call with the flag set leaves alone what the unit
        // brought along from the save.
        if (isFromBuff && isSavedWithUnit())
            return;

        switch (equipDetailType)
        {
            case EQUIP_DETAIL_TYPE.EDT_ATTR:
                doRevertAttr(unit);
                break;
            case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                doRevertAbility(unit);
                break;
            case EQUIP_DETAIL_TYPE.EDT_BUFF:
                unit.buff.forceStopBuff((uint)buff!.buffID);
                break;
        }
    }

    /// <summary>
    /// Attributes need a second look: conversions and the buff of IAT_BUFF_TURN live on in the
    /// unit, but other attribute types do not count as saved. A new type that the save holds must
    /// be listed here, or loading would apply it twice.
    /// </summary>
    private bool isSavedWithUnit() => equipDetailType switch
    {
        EQUIP_DETAIL_TYPE.EDT_ABILITY or EQUIP_DETAIL_TYPE.EDT_BUFF => true,
        EQUIP_DETAIL_TYPE.EDT_ATTR => attr!.equipBaseType
            is ITEM_ATTR_TYPE.IAT_ATTR_TURN or ITEM_ATTR_TYPE.IAT_ATTR_SHIFT or ITEM_ATTR_TYPE.IAT_BUFF_TURN,
        _ => false,
    };

    private void doAddAttr(BattleAttribute attributes, BattleUnit unit)
    {
        switch (attr!.equipBaseType)
        {
            case ITEM_ATTR_TYPE.IAT_ATTR or ITEM_ATTR_TYPE.IAT_DAMAGE:
                int rate = getEnhanceRate(unit);
                foreach (SubItemAttr part in attr.attrAttr!.attrs)
                {
                    // Multiplies before dividing, because integer division drops the fraction: 15
                    // at a rate of 110 gives 1650 / 100 = 16, while 110 / 100 alone would already
                    // be 1 and lose the bonus.
                    int value = BagUIUtils.getAttributeValue((VALUE_TYPE)part.valueType, part.value) * rate / 100;
                    attributes.forceAddValue((BATTLE_ATTRIBUTE_TYPE)part.type, AttributeControl.ClampUshort(value));
                }
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_TURN or ITEM_ATTR_TYPE.IAT_ATTR_SHIFT:
                changeAttrTurn(unit, isAdd: true);
                break;
            case ITEM_ATTR_TYPE.IAT_BUFF_TURN:
                doAddBuff(unit, attr.attrTurnBuff!, forceLayer: true);
                break;
            default:
                // Other types carry a single value, which is collected in unit.equip.
                // getEnhanceRate reads from there, so a contribution gets only the enhancement
                // that was added before it.
                unit.equip.addEquipItemAttr(attr.equipBaseType, attr.attrValue!.valueType, attr.attrValue.value);
                break;
        }
    }

    private void doRevertAttr(BattleUnit unit)
    {
        switch (attr!.equipBaseType)
        {
            case ITEM_ATTR_TYPE.IAT_ATTR or ITEM_ATTR_TYPE.IAT_DAMAGE:
                // Nothing to undo on the unit: the value went into the attribute set that was
                // handed to active, which revert does not receive.
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_TURN or ITEM_ATTR_TYPE.IAT_ATTR_SHIFT:
                changeAttrTurn(unit, isAdd: false);
                break;
            case ITEM_ATTR_TYPE.IAT_BUFF_TURN:
                unit.buff.forceStopBuff((uint)attr.attrTurnBuff!.buffID);
                break;
            default:
                // Passes the same type, value type and value as doAddAttr did, so that the removal
                // matches the addition.
                unit.equip.removeEquipItemAttr(attr.equipBaseType, attr.attrValue!.valueType, attr.attrValue.value);
                break;
        }
    }

    /// <summary>
    /// Serves both directions, so that adding and reverting work out identical arguments. A change
    /// to a conversion's values between the two calls would break that match.
    /// </summary>
    private void changeAttrTurn(BattleUnit unit, bool isAdd)
    {
        UpdaterDataAttrTurn turn = attr!.attrTurn!;
        bool isShift = attr.equipBaseType == ITEM_ATTR_TYPE.IAT_ATTR_SHIFT;
        var fromType = (BATTLE_ATTRIBUTE_TYPE)turn.fromAttr.type;
        var toType = (BATTLE_ATTRIBUTE_TYPE)turn.toAttr.type;
        int fromValue = toThousandths(turn.fromAttr.valueType, turn.fromAttr.value);
        int toValue = toThousandths(turn.toAttr.valueType, turn.toAttr.value);
        int maxValue = toThousandths(turn.maxValueType, turn.maxValue);
        if (isAdd)
            unit._attribute.mergeAttrTurn(fromType, fromValue, toType, toValue, maxValue, turn.priority, isShift);
        else
            unit._attribute.revertAttrTurn(fromType, fromValue, toType, toValue, maxValue, turn.priority, isShift);
    }

    /// <summary>
    /// Brings both sides and the cap of a conversion to one scale: a VT_FIX of 3 becomes 3000, and
    /// a VT_FIX_THOUSAND of 2500, meaning 2.5, stays as it is. A VT_FIX above 2,147,483 would no
    /// longer fit an int.
    /// </summary>
    private static int toThousandths(byte valueType, int value)
    {
        // A per mille value would otherwise pass through unchanged and be taken for a fixed amount
        // in thousandths.
        debuger.assert((VALUE_TYPE)valueType != VALUE_TYPE.VT_PERMILLAGE, "尚不支持");
        return (VALUE_TYPE)valueType == VALUE_TYPE.VT_FIX ? value * 1000 : value;
    }

    private void doAddAbility(BattleUnit unit)
    {
        int addition = ability!.abilityAdditionValue * getEnhanceRate(unit) / 100;
        // EST_COUNT stands for no slot. Abilities from a slot are registered with it, so
        // doRevertAbility has to branch on the same value to remove the right one.
        if (m_slotType == EQUIP_SLOT_TYPE.EST_COUNT)
            unit.ability.addAbility((uint)ability.abilityID, ability.abilityLevel, addition);
        else
            unit.ability.addAbilityByEquipSlot(m_slotType, (uint)ability.abilityID, ability.abilityLevel, addition);
    }

    private void doRevertAbility(BattleUnit unit)
    {
        if (m_slotType == EQUIP_SLOT_TYPE.EST_COUNT)
            unit.ability.removeAbilityByID((uint)ability!.abilityID);
        else
            unit.ability.removeEquipAbility((uint)ability!.abilityID, m_slotType);
    }

    private void doAddSkillStrength(BattleUnit unit)
    {
        var skill = (ushort)skillStrength!.skillID;
        // Rounds toward zero: 3 at a rate of 150 gives 450 / 100 = 4.
        int value = skillStrength.value * getEnhanceRate(unit) / 100;
        switch ((EQUIP_SKILL_STRENGTH_TYPE)skillStrength.strengthType)
        {
            case EQUIP_SKILL_STRENGTH_TYPE.ESST_LEVEL:
                // The scaled level must stay within 0 to 255, since the cast keeps only the low
                // byte and would turn 256 into 0.
                unit.skill.addSkillEnhanceLevel(skill, (byte)value);
                break;
            case EQUIP_SKILL_STRENGTH_TYPE.ESST_DAMAGE:
                unit.skill.addSkillEnhanceDamage(skill, value);
                break;
        }
    }

    /// <param name="forceLayer">Sets the buff's layers instead of adding to them.</param>
    protected virtual void doAddBuff(BattleUnit unit, UpdaterDataBuff added, bool forceLayer)
    {
        // Skips the contribution silently if the buff, or the skill that belongs to it, is not in
        // the tables.
        if (BuffReader.getInstance().getItem((uint)added.buffID) is not { } info
            || SkillReader.getInstance().getSkillInfoByBuff(info) is not { } skillInfo)
            return;

        // The context is pooled and goes back when the method ends, after the buff was added. The
        // unit fills both roles in it, as no other unit is involved.
        using var _ = Pooled.take(out SkillUseContext context);
        context.setSelf(unit, unit);
        if (forceLayer)
            unit.buff.tryAddByLayer(added.buffID, added.buffLevel, -1, context, skillInfo, added.buffLayerCount, 0, resetTime: true);
        else
            unit.buff.tryAdd(added.buffID, added.buffLevel, -1, context, skillInfo, added.buffLayerCount, 0, resetTime: true);
    }

    /// <summary>
    /// A percentage where 100 leaves values unchanged; a bonus of 25 gives 125. It is read anew for
    /// each use, so a later change of the bonus reaches a contribution only when that is applied
    /// again.
    /// </summary>
    private int getEnhanceRate(BattleUnit unit) => unit.equip.getEquipItemAttrValueByType(m_enhanceType) + 100;
}
