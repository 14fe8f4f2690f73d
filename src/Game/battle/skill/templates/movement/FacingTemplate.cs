using brav.vrk.battle.logic.skill.e;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of the templates that take a unit's new facing from another unit.</summary>
[Record]
public abstract partial class FacingTemplate : SkillTemplateLogic
{
    public SKILL_TARGET facingTarget;
    public bool immediatly; // the model snaps round instead of turning

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        LocationControl location = unit.location;
        if (skill.getUnit(facingTarget) is not { location.isInMap: true } other || other == unit || !location.isInMap)
            return;
        if (getFacing(location, other.location) is not { } facing)
            return;

        location.forward = facing;
        if (!immediatly)
            return;
        location.moveDirection = facing;
        ForceSyncForwardEvent.dispatch(unit);
    }

    /// <summary>Returns null to leave the unit as it is.</summary>
    protected abstract VInt3? getFacing(LocationControl own, LocationControl other);
}
