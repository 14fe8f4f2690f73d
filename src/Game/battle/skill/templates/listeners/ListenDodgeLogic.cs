/*
 * Aims the reaction at the attacker named in each dodge record, and drops the record if that unit
 * is no longer active.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reacts to the attacks that a unit dodges.</summary>
[Record]
public partial class ListenDodgeLogic : StatisticsListener
{
    public UnitFilter filter = new();

    protected override STATISTICS_TYPE recordType => STATISTICS_TYPE.ST_DODGE;

    protected override bool handle(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit, StatisticsInfo record)
    {
        // No damage is set, so a called template sees the context's own.
        if (skill.getBattle().unitPool.findActiveObject(record.body.dodge.attacker) is { } attacker)
            react(skill, data, deltaTime, filter, new Occurrence(unit, attacker));
        return true;
    }
}
