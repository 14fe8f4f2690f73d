/*
 * Moves one unit by one logic frame according to the kind of steering. routine bundles its
 * arguments into a Step, move picks the frame step for the kind, and that step works out a
 * direction, a point or a path and passes it to the collider, the unit's own move action or the
 * AI. Steps for bound and delayed kinds compare the target with what was recorded earlier, so init
 * must have run, and setTargetPos and setTargetDirection must follow once the units have moved.
 * The facing is corrected last, from the way the unit really went.
 */
using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;
using static ProtoC.TEMPLATE_RUNNER_SPEED_TYPE;

public static partial class ProtoC
{
    // The frame step of each kind returns whether the unit wants to move on. Only the log uses that.
    public partial class Steer
    {
        /// <summary>Moves a unit for one logic frame.</summary>
        public void routine(
            Skill currentSkill, BattleUnit originUnit, SkillTemplate data, SteerData steerData, Runner runner, RunnerData runnerData,
            int deltaTime)
        {
            // This applies to all kinds, including those that walk by path and wouldn't call the
            // collider here.
            if ((COLLIDE_SHAPE)originUnit.collider.param.collideShape == COLLIDE_SHAPE.CS_NONE)
            {
                logSkip(currentSkill, originUnit, data);
                return;
            }

            LocationControl location = originUnit.location;
            // Kept for the heading below and for the log, because the move changes
            // location.position.
            VInt3 from = location.position;
            bool wishMove = move(new Step(currentSkill, originUnit, data, runner, deltaTime), steerData, runnerData);

            VInt3 heading = (location.position - from).normalized;
            // A normalised heading has a length near 1, or near 0 if the unit stayed put. The test
            // keeps a unit that didn't move from losing its facing.
            if (synchroForward && heading.magnitude > VInt.EN3)
                location.forward = location.moveDirection = heading;
            // A hunter that isn't walking writes no line. Other kinds are logged even when they
            // stand still.
            if (currentSkill.isLogged && (wishMove || kind != TRDT_AI_HUNT))
                logMove(currentSkill, originUnit, data, from, wishMove, heading);
        }

        /// <summary>Records where the bound target stands, after all units have moved.</summary>
        public void setTargetPos(Skill currentSkill, SteerData steerData)
        {
            // routineBindTarget measures the target's next move from this point. Recorded before
            // the move, it would hide the target's step and leave the unit behind. A missing
            // target leaves the old point in place.
            if (kind == TRDT_BIND_TARGET && getUnit(currentSkill, body.bindTarget.targetID) is { } target)
                steerData.body.bindTarget.pos = target.location.position;
        }

        /// <summary>Records where the bound target faces, after all units have moved.</summary>
        public void setTargetDirection(Skill currentSkill, SteerData steerData)
        {
            // The same order holds for the facing, which routineBindDirection compares with the
            // target's facing in the next frame.
            if (kind == TRDT_BIND_DIRECTION && getUnit(currentSkill, body.bindDirection.targetID) is { } target)
                steerData.body.bindDirection.direction = target.location.forward;
        }

        /// <summary>
        /// Arms are tried from the top, so the guarded TRDT_TARGET must stay above the plain one.
        /// Just the chosen arm reads its member of body, so the members for other kinds may be
        /// null.
        /// </summary>
        private bool move(in Step step, SteerData steerData, RunnerData runnerData) => kind switch
        {
            TRDT_TARGET when step.runner.kind == TRST_TIME => routineDestPosition(step, runnerData.body.time.position),
            TRDT_TARGET => routineDirection(step, step.location.moveDirection, "dir"),
            TRDT_FOLLOW_TARGET => routineFollowTarget(step),
            TRDT_DIRECTION or TRDT_UNIT_DIRECTION => routineDirection(step, step.location.forward, "dir"),
            TRDT_BIND_TARGET => routineBindTarget(step, steerData.body.bindTarget.pos),
            TRDT_CIRCLE => routineCircle(step, steerData.body.circle.clockWise),
            TRDT_AI_HUNT => routineHunt(step),
            TRDT_BORN_POSITION => routineAIHunt(step, targetUnit: null, step.location.bornPosition),
            TRDT_AREA => routineArea(step, steerData.body.area.pos),
            TRDT_FOLLOW_TARGET_DELAY_STEP => routineFollowTargetDelayStep(step, steerData.body.followTargetDelayStep.positionList),
            TRDT_BIND_DIRECTION => routineBindDirection(step, steerData.body.bindDirection.direction),
            TRDT_VERTICAL_DIRECTION => routineVertical(step),
            _ => false,
        };

        private bool routineDirection(in Step step, VInt3 direction, string logName)
        {
            // True for a suspension as well. Its speed is zero, but getSpeed also stops the rise
            // or fall, so the call below is still needed.
            if (!step.runner.shouldMove())
                return false;
            VInt speed = step.getSpeed();
            describe(step.skill, $"move with {logName}:{direction} speed{speed}");
            return step.move(direction, speed);
        }

        /// <summary>Covers an even share of the remaining way, so that the unit arrives as the template ends.</summary>
        private bool routineDestPosition(in Step step, VInt3 destPosition)
        {
            // The share is worked out anew in each frame, which makes up for a blocked step or a
            // moving target. The 2 keeps the divisor above zero when over gives 0: with 10 from
            // over and 12 units to go, this frame covers 1 unit.
            int framesLeft = (step.data.getTemplate().length - (int)step.data.getTime()).over(step.deltaTime) + 2;
            VInt3 position = step.location.position;
            VInt3 next = position + (destPosition - position) / framesLeft;
            // Height is left to the rest of the movement, and the unit closes in along the ground.
            next.y = position.y;
            // Needed here because initTarget doesn't initialise a time runner, so a limit from an
            // earlier move could still be set.
            step.unit.collider.param.maxDistance = Runner.NO_LIMIT;
            describe(step.skill, $"move to pos:{next}");
            return step.moveTo(next);
        }

        private bool routineFollowTarget(in Step step)
        {
            if (getLivingUnit(step.skill, body.followTarget.targetID) is not { } target)
            {
                if (!body.followTarget.autoStop)
                    return false;
                // Zero is a real limit, unlike NO_LIMIT, which is -1. Without autoStop the limit
                // stays as it was and this step just does nothing.
                step.unit.collider.param.maxDistance = VInt.Zero;
                describe(step.skill, $"target dead, auto stop move");
                return false;
            }

            VInt3 destination = target.location.position;
            // The target's present position is passed, so the unit homes in on a moving target.
            if (step.runner.kind == TRST_TIME)
                return routineDestPosition(step, destination);
            if (!step.runner.shouldMove())
                return false;

            VInt3 direction = getDirection(step.unit, destination);
            VInt speed = step.getSpeed();
            describe(step.skill, $"followe move with dir:{direction} speed{speed} targetHP={target.attribute.hp}");
            VInt distance = (step.location.position - destination).magnitude * 1000;
            // Distance is in thousandths, and so is speed in units per second times milliseconds.
            // With speed 6 and a frame of 50 the reach is 300. At a distance of 200 the speed
            // drops to 200 / 50 = 4, which ends exactly on the target.
            bool wouldOvershoot = distance < speed * step.deltaTime;
            return step.move(direction, wouldOvershoot ? distance / step.deltaTime : speed);
        }

        private bool routineBindTarget(in Step step, VInt3 lastPosition)
        {
            // Zero is taken as not recorded yet. Without this test the target's whole position
            // would be added as if it were one frame's movement.
            if (lastPosition == VInt3.zero)
                return false;
            if (getUnit(step.skill, body.bindTarget.targetID) is not { } target)
            {
                describe(step.skill, $"can't find bind target:{(SKILL_TARGET)body.bindTarget.targetID},stop move");
                return false;
            }
            // Adds the target's movement since the record, which keeps the offset between the two.
            // If the target went from x = 10 to 12, a unit at 5 goes to 7.
            VInt3 next = step.location.position + target.location.position - lastPosition;
            describe(step.skill, $"move to pos:{next} ");
            return step.moveTo(next);
        }

        private bool routineBindDirection(in Step step, VInt3 lastForward)
        {
            if (lastForward == VInt3.zero || getUnit(step.skill, body.bindDirection.targetID) is not { } target)
                return false;
            LocationControl location = step.location;
            // The result is stored as the new heading, so the target's turns add up over the
            // frames. The recorded facing must therefore be refreshed after each frame, or the
            // same turn would be applied again.
            location.moveDirection = MathUtils.getRelativgeDirectoin(lastForward, target.location.forward, location.moveDirection);
            return step.move(location.moveDirection, step.getSpeed());
        }

        /// <summary>
        /// A time or speed runner heads straight for the point, while TRST_ACTION finds a way
        /// through the cells.
        /// </summary>
        private bool routineArea(in Step step, VInt3 destination) => step.runner.kind switch
        {
            TRST_ACTION => routinePositionWithPathfind(step, destination),
            TRST_TIME => routineDestPosition(step, destination),
            _ => routineDirection(step, getDirection(step.unit, destination), "dir(area)"),
        };

        private bool routineVertical(in Step step)
        {
            if (!step.runner.shouldMove())
                return false;
            int direction = body.verticalDirection.direction;
            VInt speed = step.getSpeed();
            describe(step.skill, $"vertical Move with dir:{direction} speed{speed}");
            // Uses the collider's separate vertical move and leaves the unit's heading alone.
            return step.unit.collider.verticalMove(step.deltaTime, direction, speed, step.unit.collider.param);
        }

        private bool routineCircle(in Step step, bool clockWise)
        {
            // Unlike following, orbiting goes on around a dead target as long as it is on the map.
            if (getUnit(step.skill, body.circle.targetID) is not { location.isInMap: true } target)
                return false;
            VInt3 center = target.location.position;
            // TRST_NONE and TRST_ACTION end up here, where the unit walks and the lap time plays
            // no part.
            if (!step.runner.shouldMove())
                return walkAround(step, center, clockWise);

            // One lap takes lapTime, counted in the same unit as deltaTime: 2000 with a frame of
            // 50 gives 1/40 of a turn, or 9 degrees. The lower bound of 1 prevents a division by
            // zero.
            VInt angle = TSMath.Pi * 2 * step.deltaTime / Math.Max(1, body.circle.lapTime);
            // Turning the offset from the centre keeps the radius, and adding it to the target's
            // present position carries the orbit along with the target.
            VInt3 next = center + MathUtils.Mul(new Rot(clockWise ? -angle : angle), step.location.position - center);
            describe(step.skill, $"circle move to pos:{next}");
            return step.moveTo(next);
        }

        /// <summary>Points the unit's own move action along the tangent of its orbit.</summary>
        private bool walkAround(in Step step, VInt3 center, bool clockWise)
        {
            ActionControl action = step.unit.action;
            // A move is requested only if the unit isn't walking already. If it is refused, the
            // direction stays unchanged.
            if (!action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_MOVE) && !action.requestMove(isAI: false))
                return false;
            VInt3 inward = center - step.location.position;
            // Swapping x and z and negating one of them gives a right angle on the ground. For
            // inward (0, 0, 1) clockwise yields (-1, 0, 0) and the other way (1, 0, 0).
            VInt3 tangent = clockWise ? new VInt3(-inward.z, inward.y, inward.x) : new VInt3(inward.z, inward.y, -inward.x);
            step.location.moveDirection = tangent.normalized;
            describe(step.skill, $"circle change dir to {step.location.moveDirection}");
            return true;
        }

        /// <summary>Advances by one point of the trail whenever the target has moved.</summary>
        private bool routineFollowTargetDelayStep(in Step step, List<VInt3> trail)
        {
            // The trail is empty if the unit was dead when it should have entered the template.
            if (getLivingUnit(step.skill, body.followTargetDelayStep.targetID) is not { } target || trail.Count == 0)
            {
                step.skill.addLog(step.data, "routine follow target delay step failed becase find target failed");
                return false;
            }
            // While the target stands still the trail isn't used up, so the unit keeps its
            // distance and doesn't close in.
            if (target.location.position == trail[^1])
                return true;

            LocationControl location = step.location;
            VInt3 next = trail[0];
            // Must be taken before the unit is put on the new point, when the difference would be
            // zero.
            VInt3 direction = next - location.position;
            trail.RemoveAt(0);
            // One point goes and one comes, so the length of the trail, and with it the lag, stays
            // constant. From a, b, c with the target now at d, the unit goes to a and b, c, d
            // remain.
            trail.Add(target.location.position);
            // The unit is taken off the map and put back at the point, so it jumps there without
            // going through the collider's move.
            location.leaveMap();
            location.enterMap(next, minDistance: 0, autoPadding: false);
            location.forward = direction;
            step.skill.addLog(step.data, $"move to {next} because target move");
            return true;
        }

        /// <summary>One frame of one unit.</summary>
        private readonly record struct Step(Skill skill, BattleUnit unit, SkillTemplate data, Runner runner, int deltaTime)
        {
            public LocationControl location => unit.location;

            /// <summary>
            /// Not a plain read: for a suspension it also sets the unit's upSpeed to zero.
            /// </summary>
            public VInt getSpeed() => runner.getSpeed(data, unit);

            /// <summary>
            /// The param passed is the collider's own, in which Runner.init has set the distance
            /// limit.
            /// </summary>
            public bool move(VInt3 direction, VInt speed) => unit.collider.move(deltaTime, direction, speed, unit.collider.param);

            /// <summary>
            /// Takes a point instead of a direction and a speed, so the caller has to work out how
            /// far one frame may go.
            /// </summary>
            public bool moveTo(VInt3 destination) => unit.collider.move(deltaTime, destination, unit.collider.param);
        }
    }
}
