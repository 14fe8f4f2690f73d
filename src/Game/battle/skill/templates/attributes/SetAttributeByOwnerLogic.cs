/*
 * Works out the value from the owner's attributes, while the base class applies it to the target
 * and withdraws it again.
 */
using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes an attribute while it runs, scaled by the attributes of another unit.</summary>
[Record]
public partial class SetAttributeByOwnerLogic : LayeredAttributeTemplate
{
    public SKILL_TARGET owner;

    protected override int? chooseValue(Skill skill, SkillParamInfo param, BattleUnit unit)
    {
        if (skill.getUnit(owner) is not { } scalingUnit)
            return null;
        int value = calcValue(skill, param, scalingUnit);
        // The super armor of the slowed unit counts, not the owner's.
        return isSlow(value) && unit.ability.hasAbility(AT_SUPER_ARMOR) ? null : value;
    }

    /// <summary>
    /// Pins the shares to their first percentage, whatever the layer.
    /// </summary>
    protected override int getPercentIndex(Skill skill, SkillParamInfo param, int list) => 0;
}
