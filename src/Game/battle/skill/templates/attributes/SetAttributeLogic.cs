/*
 * Calculates the value from the unit's own attributes, lets abilities resist a slow, and then
 * limits what is left. The base class applies and withdraws the result.
 */
using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes an attribute while it runs. Abilities can resist a slow.</summary>
[Record]
public partial class SetAttributeLogic : LayeredAttributeTemplate
{
    public int maxNetValue; // limits the change in both directions; 0 for no limit

    protected override int? chooseValue(Skill skill, SkillParamInfo param, BattleUnit unit)
    {
        int value = calcValue(skill, param, unit);
        if (isSlow(value) && tryResistSlow(skill, unit.ability))
            return null;
        if (maxNetValue == 0 || value == 0)
            return value;
        // With a maxNetValue of 300, 450 becomes 300 and -450 becomes -300.
        return value > 0 ? Math.Min(value, maxNetValue) : Math.Max(value, -maxNetValue);
    }

    private static bool tryResistSlow(Skill skill, AbilityControl ability)
    {
        // Comes first, so that a slow stopped by super armor doesn't set off the skill call below.
        if (ability.hasAbility(AT_SUPER_ARMOR))
            return true;
        if (ability.getAbilityValue(AT_FORBID_SLOW_SPEED, 0, skill: null, autoReduce: false, context: null) == 0)
            return false;
        ability.tryUseSkillCombinByAbility(skill.getOriginConfig(), AT_FORBID_SLOW_SPEED, null, null);
        return true;
    }
}
