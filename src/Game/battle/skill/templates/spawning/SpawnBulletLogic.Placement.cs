/*
 * Builds one unit in a fixed order: find the anchor, take a unit from the pool, fill its body,
 * open it, put it on the map, register it with the skill and let it join its creator's camp.
 * doSpawnBullet drives these steps and returns null as soon as one fails. A unit that the map
 * refuses is closed and given back to the pool, so only placed units become summons. Subclasses
 * change the unit's kind through getBulletID and its initial body through fillBody.
 */
using static ProtoC.ABILITY_TYPE;
using static ProtoC.BULLET_LOCATION_TYPE;
using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

// Creating one unit of the fan and putting it on the map.
public partial class SpawnBulletLogic
{
    /// <summary>Returns null if the unit can't be placed.</summary>
    protected virtual BattleUnit? doSpawnBullet(Skill skill, SkillTemplate data, BattleUnit creator, VInt3 direction)
    {
        // The anchor is looked up first, so a missing one leaves no opened unit behind that would
        // have to be released.
        if (findAnchor(skill, data, creator) is not var (anchor, facing) || createUnit(skill, creator) is not { } unit)
            return null;

        // The angle carries no side, so the sign comes from facing.x. Facing along +x gives 90 and
        // turns the offset by -90, while facing along -x turns it by +90.
        VInt yaw = VInt3.Angle(VInt3.forward, facing);
        VInt3 shift = offset.turnedBy(facing.x > VInt.Zero ? -yaw : yaw) * VInt.EN3;
        if (!tryPlace(unit, anchor + shift, direction))
            return null;
        if (unit.isShadow())
            unit.asShadow().control.locationOffset = shift;

        // From this slot on, the template looks for summons that are left and removes them at its
        // end, so a unit is entered only once it is placed.
        skill.setUnit(SKILL_TARGET.ST_SUMMON, unit.handle);
        unit.collider.param.maxDistance = BulletFlight.ENDLESS;
        if (unit.isBullet())
            applyBulletAbilities(skill, creator, unit);
        // Joining comes last, because it starts the AI, which then finds the position and the
        // bullet abilities already set.
        joinCreator(skill, creator, unit);
        LocationControl placed = unit.location;
        skill.addLog(data, $"create bullet:{unit} pos{placed.position} forward:{placed.forward} moveDirection:{placed.moveDirection}");
        return unit;
    }

    /// <summary>Fills the body of a new unit before it is opened.</summary>
    protected virtual void fillBody(BattleUnit unit, BattleUnit creator)
    {
        // UNDECIDED must differ from a real rebound count, since doLeave spares bullets that have
        // one and removes those that are still undecided.
        if (unit.isShadow())
            unit.asShadow().control.owner = creator.handle;
        else if (unit.isBullet())
            unit.asBullet().reboundCount = BulletFlight.UNDECIDED;
    }

    private BattleUnit? createUnit(Skill skill, BattleUnit creator)
    {
        // Checked before anything is taken from the pool, so a refusal needs no cleanup.
        if (UnitReader.getInstance().getItem(getBulletID()) is not { } info || !canSpawn((UNIT_TYPE)info.heroType, creator))
        {
            debuger.error("{0} can't spawn unit {1}", creator.ToString(), getBulletID());
            return null;
        }

        // The body is filled between spawning and opening, so open already finds the shadow's
        // owner or the bullet's rebound state.
        BattleUnit unit = skill.getBattle().unitPool.spawnObject(info);
        fillBody(unit, creator);
        unit.open();
        if (skill.isLogged)
        {
            unit.addLog("create by skill:{0}", skill.handle.ToString());
            creator.addLog("spawn bullet {0}", unit.handle.ToString());
        }
        return unit;
    }

    /// <summary>A shadow needs its hero, and a template has no item that could lie on the ground.</summary>
    private static bool canSpawn(UNIT_TYPE type, BattleUnit creator) => type switch
    {
        HT_SHADOW => creator.isHero(),
        HT_ITEM => false,
        _ => true,
    };

    /// <summary>Returns null if the location names a unit that is gone, which a running battle can't rule out.</summary>
    private (VInt3 position, VInt3 facing)? findAnchor(Skill skill, SkillTemplate data, BattleUnit creator)
    {
        VInt3 facing = creator.location.forward;
        // Only a cast at a position supplies a point. With another cast type, the same location
        // falls through to the skill's target unit.
        if (location == BLT_CAST_LOCATION && (SKILL_CAST_TYPE)skill.context.type == SKILL_CAST_TYPE.SCT_POSITION)
            return (skill.context.body.SKillCastPosition.position, facing);

        // The parameter locations map onto the parameter targets by their distance from the first,
        // so BLT_CAST_PARAM1 + 2 reads ST_PARAM1 + 2. A missing trigger falls back to the creator
        // and so never fails.
        BattleUnit? anchor = location switch
        {
            BLT_TAGRET or BLT_CAST_LOCATION => skill.getUnit(SKILL_TARGET.ST_TARGET),
            BLT_TRIGGER => skill.getUnit(SKILL_TARGET.ST_TRIGGER) ?? creator,
            >= BLT_CAST_PARAM1 and <= BLT_CAST_PARAM8 => skill.getUnit(SKILL_TARGET.ST_PARAM1 + (location - BLT_CAST_PARAM1)),
            _ => creator,
        };
        // Only a target or trigger location takes over the anchor's own facing. The others keep
        // the creator's, even when the position is that of another unit.
        if (anchor != null)
            return (anchor.location.position, location is BLT_TAGRET or BLT_TRIGGER ? anchor.location.forward : facing);

        string format = location == BLT_CAST_LOCATION
            ? "{0} in skill:{1} can't find skill target and cast location"
            : "{0} in skill:{1} can't find skill target";
        debuger.error(format, data.ToString(), skill.handle.ToString());
        return null;
    }

    /// <summary>Releases the unit if the map has no room for it.</summary>
    private static bool tryPlace(BattleUnit unit, VInt3 position, VInt3 direction)
    {
        // Negative x and z are raised to zero, so (-2, 0, 5) becomes (0, 0, 5).
        position = new VInt3(TSMath.Max(position.x, VInt.Zero), position.y, TSMath.Max(position.z, VInt.Zero));
        unit.location.bornPosition = position;
        unit.location.forward = unit.location.moveDirection = direction;
        if (unit.location.enterMap(position, minDistance: 0, autoPadding: false))
            return true;
        // The unit was already opened, so it is closed before the pool gets it back. The fan still
        // counts this turn and doesn't try it again.
        unit.close();
        unit.getBattle().unitPool.release(unit);
        return false;
    }

    private static void applyBulletAbilities(Skill skill, BattleUnit creator, BattleUnit bullet)
    {
        // This only ever switches rebounding on, whereas shouldReturn is written either way.
        if (creator.ability.findAbilityByType(AT_BULLET_REBOUND, autoReduce: false, skill) != null)
            bullet.collider.param.slideWallType = (byte)SLIDE_WALL_TYPE.SWT_REFRACTION;
        bullet.asBullet().shouldReturn = creator.ability.findAbilityByType(AT_RETURN, autoReduce: false, skill) != null;
    }

    private static void joinCreator(Skill skill, BattleUnit creator, BattleUnit unit)
    {
        // Units of other creator types are still spawned, but get no creator, skill or camp here.
        if ((UNIT_TYPE)creator.type is not (HT_HERO or HT_WILDLING or HT_SHADOW or HT_NPC or HT_TWO_SIDE_MECHANISM or HT_TRAP or HT_LIMB))
            return;

        // The creator comes first, because joining starts the unit's AI, which may ask for it.
        unit.camp.setCreater(creator);
        unit.camp.setCreateSkill(skill);
        unit.camp.join((CAMP_TYPE)creator.camp.type, creator.camp.getCharacterID(), notChangeMaterial: false);
    }
}
