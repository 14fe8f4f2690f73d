/*
 * Sets up a unit's movement at the moment it enters a movement template, and holds the target
 * lookups that the frame steps share. The entry method switches on the kind of steering, fixes
 * what must stay the same for the whole run (a heading, a destination, an orbit's sense or a
 * trail), and lets the runner set the distance limit. What can't be kept in the unit's location
 * goes into SteerData or RunnerData, where routine reads it in later frames, so init has to come
 * first. A runner that relies on the unit's own walking may end the setup with a move request.
 */
using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;
using static ProtoC.TEMPLATE_RUNNER_SPEED_TYPE;

public static partial class ProtoC
{
    public partial class Steer
    {
        /// <summary>Prepares a unit as it enters the template.</summary>
        /// <remarks>The two state records may be null for a target steering with a distance runner.</remarks>
        public void init(
            Skill currentSkill, BattleUnit originUnit, Runner runner, SkillTemplate data, SteerData? steerData, RunnerData? runnerData)
        {
            switch (kind)
            {
                case TRDT_TARGET:
                    // A target off the map ends the whole setup, so neither a distance limit nor a
                    // walk request follows.
                    if (getUnit(currentSkill, body.target.targetID) is not { location.isInMap: true } target)
                        return;
                    initTarget(currentSkill, originUnit, target, runner, runnerData);
                    break;
                // If the lookup fails, no case matches, but the walk request after the switch is
                // still considered. The target kind above differs, as it returns.
                case TRDT_FOLLOW_TARGET when getUnit(currentSkill, body.followTarget.targetID) is { } followed:
                    if (synchroForward)
                        originUnit.location.moveDirection = getDirection(originUnit, followed.location.position);
                    runner.init(currentSkill, originUnit);
                    break;
                case TRDT_DIRECTION:
                    turnAtRandom(originUnit);
                    runner.init(currentSkill, originUnit);
                    break;
                case TRDT_BIND_TARGET or TRDT_VERTICAL_DIRECTION:
                    runner.init(currentSkill, originUnit);
                    break;
                case TRDT_CIRCLE:
                    // The sense is drawn once and stored, or a random orbit could turn round in
                    // any frame. The runner isn't initialised here, so the collider keeps the
                    // distance limit it had.
                    steerData!.body.circle.clockWise = chooseCircleType(originUnit.getBattle()) == BODY.Circle.CLOCKWISE;
                    break;
                case TRDT_AREA:
                    if (chooseAreaCell(originUnit.getBattle()) is not { } cell)
                        return;
                    // Keeping the point means that a random cell stays the goal for the whole run.
                    steerData!.body.area.pos = cell.getCenterPos3();
                    // With TRST_ACTION the unit follows a path found by its AI, and no distance
                    // limit is set for it here.
                    if (runner.kind != TRST_ACTION)
                        runner.init(currentSkill, originUnit);
                    break;
                case TRDT_UNIT_DIRECTION when getUnit(currentSkill, body.unitDirection.targetID) is { } model:
                    // The facing is copied once. Later turns of the model don't matter, because
                    // the frame step goes on along the unit's own forward.
                    originUnit.location.forward = originUnit.location.moveDirection = model.location.forward;
                    runner.init(currentSkill, originUnit);
                    break;
                case TRDT_FOLLOW_TARGET_DELAY_STEP:
                    initTrail(currentSkill, originUnit, data, steerData!.body.followTargetDelayStep.positionList);
                    break;
                case TRDT_BIND_DIRECTION when getUnit(currentSkill, body.bindDirection.targetID) is { } bound:
                    // Gives the first frame a facing to compare with. From then on
                    // setTargetDirection refreshes it.
                    steerData!.body.bindDirection.direction = bound.location.forward;
                    runner.init(currentSkill, originUnit);
                    break;
            }

            // Hunting and area steering are left out because their frame steps request the AI move
            // themselves once a path exists.
            if (runner.kind == TRST_ACTION && kind is not (TRDT_AI_HUNT or TRDT_AREA))
                startWalking(currentSkill, originUnit, data);
        }

        private void initTarget(Skill skill, BattleUnit unit, BattleUnit target, Runner runner, RunnerData? runnerData)
        {
            // VInt3 is changed locally here. The offsets are in thousandths of a map unit, so a
            // draw of 1500 shifts the point by 1.5, and randomY is applied to z, the other ground
            // axis.
            VInt3 destination = target.location.position;
            destination.x += VInt.One * body.target.randomX.random(unit.getBattle()) / 1000;
            destination.z += VInt.One * body.target.randomY.random(unit.getBattle()) / 1000;
            if (runner.kind == TRST_TIME)
            {
                // A time runner needs the point itself, not a heading. routineDestPosition lifts
                // the distance limit in each frame, so the runner's init can be skipped.
                runnerData!.body.time.position = destination;
                return;
            }
            // The heading is fixed here, so the unit flies on in this direction even if the target
            // moves away.
            unit.location.moveDirection = getDirection(unit, destination);
            runner.init(skill, unit);
        }

        private void turnAtRandom(BattleUnit unit)
        {
            Interval range = body.direction.randomRange;
            // A range of 0 to 0 returns before drawing, so it uses up no random number.
            if (range is { min: 0, max: 0 })
                return;
            LocationControl location = unit.location;
            // The range is in degrees and is turned into radians. The turn starts from
            // moveDirection, and the result goes into forward too because the frame step of this
            // kind moves along forward.
            var turn = new Rot(VInt.Deg2Rad * range.random(unit.getBattle()));
            location.forward = location.moveDirection = MathUtils.Mul(turn, location.moveDirection);
        }

        /// <summary>The draw includes its upper bound, so a random orbit is clockwise one time in three.</summary>
        private int chooseCircleType(Battle battle) => body.circle.circleType == BODY.Circle.RANDOM
            ? battle.randomGenerator.getNextRandomNumber(0, BODY.Circle.RANDOM)
            : body.circle.circleType;

        private Cell? chooseAreaCell(Battle battle)
        {
            if (battle.trrigerAreaControl.findTriggerArea((byte)body.area.areaID) is not { } area)
            {
                debuger.error("can't find area:{0}", body.area.areaID);
                return null;
            }
            Cell? cell = body.area.randomPosition ? area.getRandomCell(battle.randomGenerator) : area.getCenterCell();
            if (cell == null)
                debuger.error("area to cell failed");
            // Null if the area yielded no cell, in which case init returns without storing a
            // position.
            return cell;
        }

        /// <summary>Spreads the first points of the trail evenly between the unit and its target.</summary>
        private void initTrail(Skill skill, BattleUnit unit, SkillTemplate data, List<VInt3> trail)
        {
            if (getUnit(skill, body.followTargetDelayStep.targetID) is not { } target)
            {
                skill.addLog(data, "can't find follow target");
                return;
            }

            (VInt3 from, VInt3 to) = (unit.location.position, target.location.position);
            int steps = body.followTargetDelayStep.step;
            // With 4 steps from x = 0 to x = 8 the loop adds 2, 4 and 6, and the target's 8
            // follows. With 1 step the loop adds nothing.
            for (var i = 1; i < steps; i++)
                trail.Add(from + (to - from) * i / steps);
            // The last point must be the target's position, because routineFollowTargetDelayStep
            // compares the two to see whether the target has moved.
            trail.Add(to);

            skill.addLog(data, $"init follow step,target pos:{to} current pos:{from} dir:{to - from} step:{steps}");
            for (var i = 1; i <= steps; i++)
                skill.addLog(data, $"step {i}: {trail[i - 1]}");
        }

        private static void startWalking(Skill skill, BattleUnit unit, SkillTemplate data)
        {
            // A unit whose feet are already busy keeps its present action.
            if (!unit.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_IDLE))
                return;
            bool result = unit.action.requestMove(isAI: false);
            skill.addLog(data, $"set {unit} action to move ,result = {result}");
        }

        /// <summary>
        /// May return a unit that is dead or off the map, so callers that care use getLivingUnit or
        /// test isInMap.
        /// </summary>
        private static BattleUnit? getUnit(Skill skill, int target) => skill.getUnit((SKILL_TARGET)target);

        /// <summary>Returns null if the target is gone, dead or off the map.</summary>
        private static BattleUnit? getLivingUnit(Skill skill, int target) =>
            getUnit(skill, target) is { location.isInMap: true } unit && !unit.isDead() ? unit : null;

        private static VInt3 getDirection(BattleUnit unit, VInt3 destination) => (destination - unit.location.position).normalized;
    }
}
