public static partial class ProtoC
{
    // The kinds that give the unit's AI a path and leave the walking to its AI move action.
    public partial class Steer
    {
        /// <summary>
        /// Returns true while the unit is on its way. Without a living target it leaves the unit's
        /// action and path as they are.
        /// </summary>
        private bool routineHunt(in Step step)
        {
            if (getLivingUnit(step.skill, body.hunt.skillTarget) is not { } target)
                return false;
            if (routineAIHunt(step, target, target.location.position))
                return true;
            // False from routineAIHunt covers both arrival and failure to get a path, so the unit
            // is stopped and its path dropped in either case.
            step.unit.action.requestIdle();
            step.unit.ai?.clearPath();
            return false;
        }

        /// <param name="targetUnit">Null when the unit walks home.</param>
        private bool routineAIHunt(in Step step, BattleUnit? targetUnit, VInt3 targetPos)
        {
            (Skill skill, BattleUnit unit) = (step.skill, step.unit);
            if (unit.ai is not { } ai)
                return false;

            // Converted to thousandths to match minDistance and maxDistance: 1.5 map units become
            // 1500.
            int distance = ((step.location.position - targetPos).magnitude * 1000).AsInt();
            skill.addLog(step.data, $"{unit} hunt pos:{targetPos} , distance = {distance}");
            // A hunt ends inside the range, both bounds included, so a unit closer than
            // minDistance carries on too. The way home is judged by cells instead.
            if (targetUnit == null ? isHome(unit) : distance >= body.hunt.minDistance && distance <= body.hunt.maxDistance)
            {
                skill.addLog(step.data, $"{unit} {(targetUnit == null ? "go home" : "hunt")} success, set action to idle");
                stopFollowingPath(unit, ai);
                return false;
            }

            (VInt min, VInt max) = targetUnit == null ? (VInt.Zero, VInt.One) : getHuntRange(unit, targetUnit);
            // The path is updated in each frame of the hunt, since the target may have moved. The
            // unit is set walking only if that succeeds.
            if (ai.updatePath(targetUnit, targetPos, min, max))
                return followPath(step);
            skill.addLog(step.data, $"{unit} update path failed, my pos={step.location}    target pos={targetPos}");
            return false;
        }

        private static bool routinePositionWithPathfind(in Step step, VInt3 targetPos)
        {
            if (step.unit.ai is not { } ai || step.location.getCell() is not { } current)
                return false;
            // Being in the goal's cell counts as arrival, wherever in the cell the unit stands.
            if (current.isInCell(targetPos))
            {
                stopFollowingPath(step.unit, ai);
                return false;
            }

            if (current.getMap()!.getCell(targetPos) is not { } goal)
                return false;
            // Next to the goal the search is skipped, and the goal's cell is appended below as the
            // path's end.
            if (!goal.isInNeighbourRange(step.location.position) && !ai.updatePath(targetUnit: null, targetPos, VInt.Zero, VInt.One))
                return false;

            // The search may end next to the goal. Appending it in every frame would let the path grow without end.
            if (ai.getPathLength() == 0 || ai.getPathDest() != goal)
                ai.pushPathNode(goal);
            return followPath(step);
        }

        /// <summary>Large units can't get as close to each other as small ones, so their paths may end further away.</summary>
        private (VInt min, VInt max) getHuntRange(BattleUnit unit, BattleUnit target)
        {
            // The larger of the two volumes decides. The margin is in whole map units and widens
            // just the upper bound: a maxDistance of 3000 gives 3, or 5 if either unit is HUGE.
            int margin = Math.Max(unit.getInfo()!.volume, target.getInfo()!.volume) switch
            {
                UNIT_VOLUME_DEF.HUGE => 2,
                UNIT_VOLUME_DEF.BIG => 1,
                _ => 0,
            };
            return (VInt.One * body.hunt.minDistance / 1000, VInt.One * body.hunt.maxDistance / 1000 + margin);
        }

        /// <summary>
        /// The home cell and cells at distance 1 count as home. A unit without a cell, or whose
        /// birthplace has none, isn't home.
        /// </summary>
        private static bool isHome(BattleUnit unit) =>
            unit.location.getCell() is { } current && current.getMap()!.getCell(unit.location.bornPosition) is { } home
            && Utils.getCellDistance(current, home) <= 1;

        private static bool isFollowingPath(BattleUnit unit) =>
            unit.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_AI_MOVE);

        private static bool followPath(in Step step)
        {
            // Asking again in each frame would request a move that is already running.
            if (isFollowingPath(step.unit))
                return true;
            bool result = step.unit.action.requestMove(isAI: true);
            step.skill.addLog(step.data, $"{step.unit} try change action to move, result = {result}");
            return result;
        }

        private static void stopFollowingPath(BattleUnit unit, AIControl ai)
        {
            // Leaves other foot actions alone, along with the path, so that arriving doesn't
            // interrupt a move which the AI path didn't start.
            if (!isFollowingPath(unit))
                return;
            unit.action.requestIdle();
            ai.clearPath();
        }
    }
}
