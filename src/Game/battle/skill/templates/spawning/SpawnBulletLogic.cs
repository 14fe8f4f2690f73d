using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// Spawns a fan of bullets and adds them to the skill's summoned units. It stops when they are all gone, and removes the
/// remaining ones when it ends.
/// </summary>
[Record]
public partial class SpawnBulletLogic : SkillTemplateLogic
{
    protected const int CORPSE_TIME = 6000;

    [RowOf<UnitInfo>] private const uint BULLET_ID = 12;

    public byte count;
    public int angle; // the spread of the fan in degrees
    public int wholeAngle; // turns the whole fan
    public int interval; // milliseconds between two units
    public BULLET_LOCATION_TYPE location;
    public VInt3 offset; // in thousandths, turned with the facing at the location

    /// <summary>Fills <paramref name="result"/> with the directions of a fan, for the aiming preview. Spends no abilities.</summary>
    public static void getBulletInfo(byte count, int angle, SkillInfoEx skillInfo, BattleUnit caster, VInt3 direction, List<VInt3> result)
    {
        count = (byte)caster.ability.getAbilityValueWoLimit(AT_BULLET_COUNT, count, skillInfo.getInfo(), autoReduce: false, null);
        int step = caster.ability.getAbilityValueWoLimit(AT_BULLET_ANGLE, angle, skillInfo.getInfo(), autoReduce: false, null).over(count);
        VInt3 first = getFirstDirection(direction, count, step);
        result.Clear();
        for (var i = 0; i < count; i++)
            result.Add(first.turnedBy(getFanAngle(i, step)));
    }

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_SPAWN_BULLET;
        data.body.spawnBullet ??= new();
        data.body.spawnBullet.count = 0;
        data.body.spawnBullet.startDir = VInt3.zero;
    }

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        if (skill.getUnit(target) is not { } creator)
            return false;

        bool isAimed = (SKILL_CAST_TYPE)skill.context.type == SKILL_CAST_TYPE.SCT_DIRECTION;
        VInt3 direction = isAimed ? skill.context.body.SKillCastDirection.direction : creator.location.forward;
        int total = getBulletCount(skill, creator);
        data.body.spawnBullet.count = 0;
        data.body.spawnBullet.startDir = getFirstDirection(direction, total, getStep(skill, creator, total));
        return true;
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        SkillTemplate.BODY.SpawnBullet fan = data.body.spawnBullet;
        if (data.getState() == SKILL_TEMPLATE_STATE.STS_IDLE || (fan.count == 0 && fan.startDir == VInt3.zero))
            doEnter(skill, data); // another template runs this one without entering it

        int total = getBulletCount(skill, unit);
        for (; isDue(data, fan.count, total); fan.count++)
            doSpawnBullet(skill, data, unit, fan.startDir.turnedBy(wholeAngle + getFanAngle(fan.count, getStep(skill, unit, total))));

        if (fan.count < total || hasSummons(skill))
            return;
        skill.addLog(data, "all bullet is dead,forceStop self");
        data.forceStop();
    }

    /// <summary>Removes all summoned units of the skill, also those of other templates. Rebounding bullets stay.</summary>
    public override void doLeave(Skill skill, SkillTemplate data)
    {
        for (var place = (int)SKILL_TARGET.ST_SUMMON; place < skill.units.Count; place++)
        {
            if (skill.getUnit(place) is not { } unit || (unit.isDead() && !unit.isShadow()))
                continue;
            if (unit.isBullet() && unit.asBullet().reboundCount is not (0 or BulletFlight.UNDECIDED))
                skill.addLog(data, $"spawn bullet leave,skip close bullet:{unit}");
            else
                removeSummon(skill, unit);
        }
    }

    protected virtual void removeSummon(Skill skill, BattleUnit unit)
    {
        if (!unit.isBullet() || !BulletFlight.tryTurnBack(skill, unit))
            unit.action.forceDead(CORPSE_TIME, unit.handle);
    }

    protected virtual byte getBulletCount(Skill skill, BattleUnit creator) =>
        (byte)creator.ability.getAbilityValue(AT_BULLET_COUNT, count, skill, autoReduce: true, context: null);

    protected virtual uint getBulletID() => BULLET_ID;

    private int getStep(Skill skill, BattleUnit creator, int total) =>
        creator.ability.getAbilityValue(AT_BULLET_ANGLE, angle, skill, autoReduce: true, context: null).over(total);

    private bool isDue(SkillTemplate data, int index, int total)
    {
        long elapsed = data.getTime();

        // With an interval, nothing spawns in a first frame that is cut short, or later than a frame after the last turn.
        if (interval != 0 && elapsed != 0 && (elapsed < FRAME || interval * (total - 1) < elapsed - FRAME))
            return false;
        return index < total && elapsed >= interval * index;
    }

    /// <summary>An even fan has no unit in the middle.</summary>
    private static VInt3 getFirstDirection(VInt3 direction, int total, int step) =>
        total % 2 == 1 ? direction : direction.turnedBy(step / 2);

    /// <summary>The fan fills alternately on both sides of its first unit.</summary>
    private static int getFanAngle(int index, int step) => (index % 2 == 1 ? -step : step) * ((index + 1) / 2);

    private static bool hasSummons(Skill skill)
    {
        for (var place = (int)SKILL_TARGET.ST_SUMMON; place < skill.units.Count; place++)
            if (skill.getUnit(place) != null)
                return true;
        return false;
    }
}
