/*
 * Adds to the inherited spawning what event objects and compass altars need: the former are set up
 * before they open, the latter after they are placed.
 */
using brav.vrk.battle.logic.randomEvent;
using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Spawns monsters, shadows, altars or event objects. Abilities don't change their number.</summary>
[Record]
public partial class SpawnUnitLogic : SpawnByIDTemplate
{
    public int triggerRadius; // of an event object, in thousandths

    /// <summary>
    /// The base class leaves this off, which would let the units outlive the template.
    /// </summary>
    public SpawnUnitLogic() => autoRelease = true;

    protected override byte getBulletCount(Skill skill, BattleUnit creator) => count;

    protected override void fillBody(BattleUnit unit, BattleUnit creator)
    {
        base.fillBody(unit, creator);
        // Runs from createUnit ahead of open, with the type looked up by the unit's ID.
        if ((UNIT_TYPE)unit.type == HT_EVENT)
            unit.asEvent().init(RandomEventGroupReader.getInstance().getEventType(unit.id), triggerRadius);
    }

    protected override BattleUnit? doSpawnBullet(Skill skill, SkillTemplate data, BattleUnit creator, VInt3 direction)
    {
        BattleUnit? unit = base.doSpawnBullet(skill, data, creator, direction);
        // A failed spawn doesn't match this pattern, and an altar without a table row is left as
        // it is.
        if (unit is { type: (byte)HT_ALTAR_TAOISMCOMPASS })
            TaoismCompassSpawnReader.getInstance().getItem(unit.id)?.init(unit, tryCount: 0);
        return unit;
    }
}
