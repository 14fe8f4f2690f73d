/*
 * Force-stops the skills in the unit's slots and its current one.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Stops the other skills that a unit is using.</summary>
[Record]
public partial class BanSkillLogic : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        foreach (SkillSlot slot in unit.skill.slots)
            stop(slot.getCurrentSkill());
        stop(skill.getBattle().skillPool.findActiveObject(unit.skill.curSkill));

        void stop(Skill? other)
        {
            // The running skill is spared, or it would stop itself. Empty slots are skipped.
            if (other != skill)
                other?.forceStop();
        }
    }
}
