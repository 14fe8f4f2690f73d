using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.location;

public static partial class ProtoC
{
    // Actions with which a unit moves itself: along its move direction, along its AI's path, or behind its hero.
    public partial class BattleAction
    {
        /// <summary>A direction shorter than this counts as zero.</summary>
        private static readonly VInt MIN_DIRECTION = VInt.EN3;

        private void doStart_Move() => addAnimation(AnimationPlayParam.Run_L, AnimationPlayParam.Run_H);

        private bool doRoutine_Move(int deltaTime)
        {
            if (getUnit() is not { } unit || unit.isDead())
                return false;

            VInt3 from = unit.location.position;
            if (isLogged)
                logMove(unit, deltaTime);
            freeCollider(unit);
            bool moved = unit.collider.move(deltaTime);
            if (unit.location.position != from)
                unit.statistics?.addMoveInfo(from, unit.location.position);
            return moved;
        }

        private void doStop_Move()
        {
            stopRunning();
            FrameCommandUtils.resetFilter();
        }

        private bool doRoutine_AI_Move(int deltaTime) =>
            getUnit() is { } unit && routineAI(deltaTime, unit) && doRoutine_Move(deltaTime);

        private void doStop_AI_Move()
        {
            stopRunning();
            getUnit()?.ai?.clearPath();
        }

        private void doStop_Shadow_Move() => stopRunning();

        private void stopRunning() => removeAnimation(AnimationPlayParam.Run_L, AnimationPlayParam.Run_H);

        /// <summary>Turns the unit towards the next cell of its path.</summary>
        /// <returns>False if there is no cell left to walk to.</returns>
        private bool routineAI(int deltaTime, BattleUnit unit)
        {
            LocationControl location = unit.location;
            if (unit.ai is not { } ai || ai.getPathLength() == 0 || location.getCell() is not { } current)
            {
                if (isLogged)
                    unit.addLog("ai move routine failed:path list is null");
                return false;
            }

            Cell next = ai.peekPathList();
            bool isBig = location.getLocationHandler() == LocationHandler.locationOp_Two;
            if (isBig && next.getX() < current.getX() && next.getY() < current.getY()
                && !canEnter(location, current.getNeighbor(DIRECTION.DIR_LEFT)))
            {
                turnTo(location, current.getCenterPos3());
                return true;
            }

            if (next == current)
            {
                ai.dequeuePathList();
                if (ai.getPathLength() == 0)
                    return false;
                next = ai.peekPathList();
            }
            if (!location.testEnterCell(next))
            {
                ai.clearPath();
                if (isLogged)
                    unit.addLog("ai move routine failed:enter {0} failed,find path again", next.ToString());
                return false;
            }

            // A two-by-two unit stands on the corner that its four cells share.
            turnTo(location, isBig ? Cell.toPos3(next.getX() + 1, next.getY() + 1) : next.getCenterPos3());
            if (isBig && !canEnter(location, getCellAhead(unit, current, deltaTime)))
                turnTo(location, current.getCenterPos3());
            return true;
        }

        private static void turnTo(LocationControl location, VInt3 place) =>
            location.moveDirection = ((place - location.position) * 10).normalized; // short vectors would lose precision

        private static bool canEnter(LocationControl location, Cell? cell) => cell != null && location.testEnterCell(cell);

        /// <summary>Returns the anchor cell of a two-by-two unit after its next step.</summary>
        private static Cell? getCellAhead(BattleUnit unit, Cell current, int deltaTime)
        {
            VInt3 ahead = advance(unit, deltaTime);
            return current.getMap()?.getCell(ahead - new VInt3(VInt.Half, 0, VInt.Half));
        }

        /// <summary>Returns where the unit's next step would end without obstacles.</summary>
        private static VInt3 advance(BattleUnit unit, int deltaTime) =>
            unit.location.position + unit.location.moveDirection * deltaTime * VInt.EN3 * unit.attribute.getMoveSpeed();

        /// <summary>Clears the unit's earlier collisions and keeps it from colliding with itself.</summary>
        private static void freeCollider(BattleUnit unit)
        {
            unit.collider.param.maxDistance = ENDLESS;
            unit.collider.param.mask = 0;
            unit.collider.setMask(COLLIDE_MASK.CM_SELF, -1);
            unit.collider.collideds.Clear();
        }

        private void logMove(BattleUnit unit, int deltaTime)
        {
            LocationControl location = unit.location;
            if (!unit.isHero() || location.moveDirection.magnitude <= MIN_DIRECTION)
                return;
            VInt3 planned = advance(unit, deltaTime);
            addBothLogs(unit, "move {0} to {1},dir={2} distance={3} deltaTime={4}",
                location.position.ToString(), planned.ToString(), location.moveDirection.ToString(),
                VInt3.Distance(location.position, planned).ToString(), deltaTime);
        }
    }
}
