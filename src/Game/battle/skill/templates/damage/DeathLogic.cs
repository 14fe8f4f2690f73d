using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Kills a unit outright, with all its remaining lives.</summary>
[Record]
public partial class DeathLogic : SkillTemplateLogic
{
    public SKILL_TARGET attacker;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.isDead())
            return;
        if (unit.ability.getAbilityValue(AT_DEAD_RATE_USE_COMBINE, 0, skill: null, autoReduce: false, context: null) != 0)
            unit.ability.tryUseSkillCombinByAbility(skill.getOriginConfig(), AT_DEAD_RATE_USE_COMBINE, null, null);
        unit.attribute.hp = 0;
        unit.attribute.life = 1;
        unit.attribute.dead(skill.getUnit(attacker), skill);
    }
}
