/*
 * Picks an aim by the type of cast, drops it if it is too short to be a direction, and turns the
 * rest by yawRot before setting the unit's facing.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Turns a unit to face where the skill is aimed, plus an angle.</summary>
[Record]
public partial class SetDirectionLogic : SkillTemplateLogic
{
    public int yawRot; // in degrees

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        VInt3 direction = getAim(skill, unit.location);
        if (direction.magnitude < VInt.EN3)
            return;
        // An aim taken from the unit's own facing turns again on each run: a self cast with yawRot
        // 90 reaches 180 after two.
        unit.location.forward = yawRot == 0 ? direction : direction.turnedBy(yawRot);
    }

    private static VInt3 getAim(Skill skill, LocationControl location)
    {
        SkillCastContext.BODY cast = skill.context.body;
        switch ((SKILL_CAST_TYPE)skill.context.type)
        {
            case SKILL_CAST_TYPE.SCT_DIRECTION:
                return cast.SKillCastDirection.direction;
            case SKILL_CAST_TYPE.SCT_POSITION:
                VInt3 place = cast.SKillCastPosition.position;
                return place == location.position ? location.forward : location.getDirectionTo(place);
            case SKILL_CAST_TYPE.SCT_TARGET:
                BattleUnit? aimed = skill.getBattle().unitPool.findActiveObject(cast.SKillCastTarget.handle);
                // A dead target is still faced while it is on the map.
                return aimed == null || (aimed.isDead() && !aimed.location.isInMap)
                    ? location.forward
                    : location.getDirectionTo(aimed.location.position);
            case SKILL_CAST_TYPE.SCT_SELF:
                return location.forward;
            default:
                // Zero fails the length test in doRoutine, so the facing stays.
                return VInt3.zero;
        }
    }
}
