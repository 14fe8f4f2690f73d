/*
 * Applies a relative or fixed change to one number of the running damage calculation, on behalf of
 * the templates that alter a hit. The change method finds where the number is stored, through
 * getField for the damage context, and changeValue writes the result back by reference. The scale
 * from getAccuracy isn't applied here; a caller that derives its value from an attribute has to
 * use it first.
 */
using static ProtoC.SKILL_DAMAGE_CONTEXT_TOTAL_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes the fields of the hit that is being calculated.</summary>
internal static class DamageFields
{
    /// <summary>Does nothing for an unknown field, or for a field of the damage context while none is open.</summary>
    public static void change(SkillUseContext use, SKILL_DAMAGE_CONTEXT_TOTAL_TYPE type, ATTRIBUTE_CHANGE_TYPE changeType, int value)
    {
        // The damage rate lies in the use context itself, so it can be changed even while no
        // damage context is open.
        if (type == SDCCT_SKILL_DAMAGE_RATE)
            changeValue(ref use.damageRate, changeType, value);
        else if (use.damageContext is { } context && type <= SDCT_FINAL_DAMAGE_NUMBER)
            changeValue(ref getField(context, type), changeType, value);
    }

    /// <summary>Returns the value that stands for 1 in a field.</summary>
    public static int getAccuracy(SKILL_DAMAGE_CONTEXT_TOTAL_TYPE type) => type switch
    {
        SDCT_EXTRA_ATTACK or SDCT_EXTRA_DEFEND or SDCT_EXTRA_CRITICAL_DAMAGE or SDCT_EXTRA_MAGIC_INCREASE or SDCCT_CRITICAL_RATE
            => SkillDamage.FULL_RATE,
        SDCCT_SKILL_DAMAGE_RATE or SDCT_FINAL_DAMAGE_PERCENT or SDCT_FINAL_DAMAGE_NUMBER => 100,
        _ => 1,
    };

    /// <summary>
    /// ACT_PERCENT is relative to the present value: a field of 200 changed by 50 becomes 200 * 150
    /// / 100 = 300, and -100 brings it to 0. The long constant keeps the product from overflowing
    /// an int before the division.
    /// </summary>
    private static void changeValue(ref int field, ATTRIBUTE_CHANGE_TYPE changeType, int value) => field = changeType switch
    {
        ATTRIBUTE_CHANGE_TYPE.ACT_VALUE => field + value,
        ATTRIBUTE_CHANGE_TYPE.ACT_PERCENT => (int)(field * (value + 100L) / 100),
        ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE => value,
        _ => field,
    };

    /// <summary>
    /// Returns a reference, so that the write lands in the hit's own data; with a plain int only a
    /// copy would change.
    /// </summary>
    private static ref int getField(SkillUseContext.SkillDamageContext context, SKILL_DAMAGE_CONTEXT_TOTAL_TYPE type)
    {
        // Fields taken from the part affect the current part alone, while those taken from the
        // context are held once for all its parts.
        SkillDamage part = context.currentDamage;
        switch (type)
        {
            case SDCT_ATTR: return ref part.attributeValue;
            case SDCT_PER: return ref part.attributePercent;
            case SDCT_CONFATTR: return ref part.configValue;
            case SDCT_CONFPER: return ref part.configPercent;
            case SDCT_EXTRA_ATTACK: return ref part.extraAttackRate;
            case SDCT_EXTRA_DEFEND: return ref part.extraDefendRate;
            case SDCT_EXTRA_CRITICAL_DAMAGE: return ref context.criticalDamage;
            case SDCT_RESIST: return ref part.resist;
            case SDCT_PIECE: return ref part.pierce;
            case SDCT_EXTRA_MAGIC_INCREASE: return ref part.extraMagicValue;
            case SDCCT_CRITICAL_RATE: return ref context.criticalRate;
            case SDCCT_SKILL_ENHANCE_DAMAGE: return ref context.skillEnhanceDamage;
            case SDCT_BLOCK: return ref part.blockValue;
            case SDCT_FINAL_DAMAGE_PERCENT: return ref context.finalDamagePercent;
            case SDCT_FINAL_DAMAGE_NUMBER: return ref context.finalDamageNumber;
            default: throw new ArgumentOutOfRangeException(nameof(type));
        }
    }
}
