/*
 * Takes the percentage of the context's damage on every run and cures the unit by it, with the
 * skill's own unit as the healer. A result of 0 skips the cure.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Heals a percentage of the damage in the use context.</summary>
[Record]
public partial class BandageLogic : SkillTemplateLogic
{
    public int percent;
    public bool sharePhyBonus = true;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (percentOf(skill.context.damage, percent) is not 0 and var amount)
            unit.attribute.onCure(amount, sharePhyBonus, skill.getUnit(SKILL_TARGET.ST_SELF), hidePerform: false);
    }
}
