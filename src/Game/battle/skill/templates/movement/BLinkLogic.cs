/*
 * Works out a destination by the steering kind and moves the unit there in one step, on each run.
 * Without a destination nothing changes. Otherwise place finds room for the unit, its move
 * direction is cleared and an event reports the new position.
 */
using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.skill.e;
using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Teleports a unit towards a target, along its facing, or into a trigger area.</summary>
[Record]
public partial class BLinkLogic : SkillTemplateLogic
{
    public Steer steer = new();
    public int maxDistance; // in thousandths

    /// <summary>
    /// Built on first use from maxDistance and then kept, so a later change of maxDistance has no
    /// effect on it.
    /// </summary>
    [NotOnWire] private Runner? runner;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        VInt3? destination = steer.kind switch
        {
            TRDT_TARGET => aimAtTarget(skill, data, unit),
            TRDT_DIRECTION => getFarthest(unit, unit.location.forward),
            TRDT_AREA => getAreaCenter(unit.getBattle()),
            _ => null,
        };
        if (destination == null)
            return;

        place(unit.location, destination.Value);
        unit.location.moveDirection = VInt3.zero;
        FrameCommandUtils.resetFilter();
        ForceSyncPositionEvent.dispatch(unit);
    }

    [SuppressMessage("Determinism", "DET005", Justification = "The runner depends on the parameters only.")]
    private VInt3? aimAtTarget(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        runner ??= new Runner
        {
            type = (byte)TEMPLATE_RUNNER_SPEED_TYPE.TRST_DISTANCE,
            body = { distance = new() { distance = maxDistance } },
        };
        steer.init(skill, unit, runner, data, steerData: null, runnerData: null);
        if (skill.getUnit((SKILL_TARGET)steer.body.target.targetID) is not { location: { isInMap: true } goal })
            return null;
        // With maxDistance 3000, a target 2.5 away is landed on; at 3 or more the unit goes the
        // full distance along its move direction.
        bool isInReach = (goal.position - unit.location.position).magnitude * 1000 < maxDistance;
        return isInReach ? goal.position : getFarthest(unit, unit.location.moveDirection);
    }

    /// <summary>
    /// Multiplied before dividing to keep the fraction: 1500 gives one and a half direction
    /// lengths, where 1500 / 1000 alone would give 1.
    /// </summary>
    private VInt3 getFarthest(BattleUnit unit, VInt3 direction) => unit.location.position + direction * maxDistance / 1000;

    private VInt3? getAreaCenter(Battle battle)
    {
        // An area without a centre cell also gives null, but without a log entry.
        if (battle.trrigerAreaControl.findTriggerArea((byte)steer.body.area.areaID) is { } area)
            return area.getCenterCell()?.getCenterPos3();
        debuger.error("can't find area:{0}  floor: {1}", steer.body.area.areaID, battle.floor.currentFloor);
        return null;
    }

    /// <summary>Puts the unit on the nearest free cell if the destination is taken.</summary>
    private static void place(LocationControl location, VInt3 destination)
    {
        // Saved before the unit leaves the map, for the last fallback.
        VInt3 origin = location.position;
        if (location.setPosition(destination))
            return;
        location.leaveMap();

        // A player can aim beyond the edge of the map; the unit then stays where it was.
        if (!location.enterMap(destination, minDistance: 0, autoPadding: true))
            location.enterMap(origin, minDistance: 0, autoPadding: false);
    }
}
