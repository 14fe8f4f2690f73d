/*
 * Turns a use-skill record into a reaction aimed at the unit which used the skill, judged from the
 * side of the skill's own unit.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reacts when a unit uses a skill slot.</summary>
[Record]
public partial class ListenUseSkillLogic : StatisticsListener
{
    public UnitFilter filter = new();

    protected override STATISTICS_TYPE recordType => STATISTICS_TYPE.ST_USESKILL;

    protected override bool handle(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit, StatisticsInfo record)
    {
        if (skill.getUnit(SKILL_TARGET.ST_SELF) is not { } self)
            return true;
        // Listener and other are the same unit here, so the default relation would compare it with
        // itself.
        var occurrence = new Occurrence(unit, unit)
        {
            relation = self.camp.getCampRelation(unit),
            originator = self,
            usedSkill = record.body.useSkill.handle,
        };
        react(skill, data, deltaTime, filter, occurrence);
        return true;
    }
}
