/*
 * Narrows the damage records that StatisticsListener feeds to handle by critical hit, by the
 * victim's presence in the unit pool and by a component's check, then aims the reaction at the
 * victim.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reacts to the damage that a unit deals.</summary>
[Record]
public partial class ListenDamageLogic : StatisticsListener
{
    public LISTEN_CRTICAL_TYPE crtical;
    public UnitFilter filter = new();

    protected override STATISTICS_TYPE recordType => STATISTICS_TYPE.ST_DAMAGE;

    protected override bool handle(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit, StatisticsInfo record)
    {
        StatisticsInfo.BODY.Damage hit = record.body.damage;
        // The record is already consumed here, so a hit that fails a test isn't tried again.
        if (matches(crtical, hit.isCrtical) && skill.getBattle().unitPool.findActiveObject(hit.victim) is { } victim
            && passes(skill, data, victim))
            react(skill, data, deltaTime, filter, new Occurrence(unit, victim) { damage = hit.damage });
        return true;
    }

    /// <summary>Asks the first component that has a unit check.</summary>
    private bool passes(Skill skill, SkillTemplate data, BattleUnit victim)
    {
        for (var i = 0; i < m_components?.Count; i++)
        {
            if (m_components[i].getUnitCheckFunc2() is not { } check)
                continue;
            m_components[i].setData(skill, data);
            return check(victim);
        }
        // Without a component list, or if no component has a check, the victim passes.
        return true;
    }
}
