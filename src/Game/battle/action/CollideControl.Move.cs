/*
 * Moves a unit over the map and stops it at obstacles. The move overloads lead to one that turns
 * speed into a distance and walks it in half-unit steps. For each step, doMove lets doCollide find
 * the hits, decides whether the unit may pass anyway, subtracts the way from param.maxDistance and
 * lets arrive set the position. The hits of one frame gather in collides, while collideds
 * remembers the units that were hit across frames. Call open before moving, since it sets up the
 * mask and the shape, and close to give the hits back to their pool.
 */
using brav.vrk.battle.logic.collide;

public static partial class ProtoC
{
    public partial class CollideControl
    {
        /// <summary>How high skills can lift a unit.</summary>
        private const int MAX_LIFT = 3;

        /// <summary>
        /// The speed last asked for, horizontal or vertical. It isn't lowered when an obstacle
        /// stops the unit.
        /// </summary>
        private VInt m_speed;

        private LocationControl location => getOwner().location;

        public override void open()
        {
            base.open();
            param.reset();
            // The mask is stored in param, so this has to follow param.reset.
            resetMask();
            collideds.Clear();
            lastFrame = 0;

            var type = (UNIT_TYPE)getOwner().type;
            if (type is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_SUMMON or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_BULLET
                or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET)
            {
                param.collideShape = (byte)COLLIDE_SHAPE.CS_CIRCLE;
                param.body.circle ??= new();
                param.body.circle.raduis = VInt.Half * VInt.Sqrt((int)getOwner().getInfo()!.volume);
            }
            if (type is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING)
            {
                // With a slide type set, doCollide still reports a free way after a wall hit, so
                // these units glide along walls instead of ending their move.
                param.slideWallType = (byte)SLIDE_WALL_TYPE.SWT_KEEPSPEED;
                param.slideWallAngle = 90;
            }
            // Lets bullets be stopped even by units that block no cell.
            param.noBlockCellStop = type == UNIT_TYPE.HT_BULLET;
        }

        public override void close()
        {
            collideds.Clear();
            clearCollides();
            base.close();
        }

        /// <summary>
        /// doCollide takes the hit records out of the shared results, so they belong to this
        /// control and are released here. The list must be emptied as well, or the same records
        /// would be released twice.
        /// </summary>
        public void clearCollides()
        {
            foreach (CollideInfo hit in collides)
                ClassObjectPool<CollideInfo>.getInstance().release(hit);
            collides.Clear();
        }

        public VInt3 getPosition() => location.position;

        public VInt getRadius() => VInt.One * getOwner().getInfo()!.volume / 2;

        public VInt getSpeed() => m_speed;

        public SLIDE_WALL_TYPE getSlideWallType() => SLIDE_WALL_TYPE.SWT_KEEPSPEED;

        public bool testInWall() => false;

        public bool testInHole() => false;

        /// <summary>Whether the unit has any move distance left.</summary>
        public bool wishMove() => param.maxDistance > VInt.Zero;

        /// <summary>Whether a high wall has stopped the unit in this frame.</summary>
        public bool isCollideWall()
        {
            // A mask value above 1 lets the unit through, so a high wall among the hits hasn't
            // stopped it.
            if (getMaskValue(param.mask, COLLIDE_MASK.CM_HIGHWALL) > 1)
                return false;
            foreach (CollideInfo hit in collides)
                if (hit.target == Handle.INVALID)
                    return true;
            return false;
        }

        /// <summary>Moves the unit along its move direction for the given milliseconds.</summary>
        /// <returns>False if something has stopped it.</returns>
        public bool move(int deltaTime) => move(deltaTime, param);

        public bool move(int deltaTime, CollideParam param) =>
            move(deltaTime, location.moveDirection, getOwner().attribute.getMoveSpeed(), param);

        /// <summary>Moves the unit at the speed that reaches the destination in the given time.</summary>
        public bool move(int deltaTime, VInt3 destPosition, CollideParam param)
        {
            VInt3 way = destPosition - getPosition();
            // The overload below undoes this conversion: 2 units in 50 ms give a speed of 40 per
            // second, and 50 * 40 / 1000 is 2 again. The time must not be zero.
            return move(deltaTime, way.normalized, way.magnitude * 1000 / deltaTime, param);
        }

        /// <param name="speed">In units per second; a negative speed moves backwards.</param>
        public bool move(int deltaTime, VInt3 direction, VInt speed, CollideParam param)
        {
            m_speed = speed;
            VInt distance = deltaTime * speed * VInt.EN3;
            // A maxDistance of -1 means no limit. Without the first test, the distance would be
            // cut to -1 and the unit would move backwards.
            if (param.maxDistance != -1 && distance > param.maxDistance)
                distance = param.maxDistance;

            // The move is split into short steps, so that it can't skip an obstacle.
            while (VInt.Abs(distance) >= VInt.Half)
            {
                // The distance shrinks towards zero from either side: 1.2 gives two steps of 0.5
                // and leaves 0.2 for the last doMove. The position is read again for each step,
                // because the step before may have ended elsewhere than planned.
                bool isForwards = distance > VInt.Zero;
                distance += isForwards ? -VInt.Half : VInt.Half;
                VInt3 step = direction * VInt.Half;
                if (!doMove(isForwards ? getPosition() + step : getPosition() - step, param, isContinuousMove: true))
                    return false;
            }
            return doMove(getPosition() + direction * distance, param, isContinuousMove: false);
        }

        /// <summary>Lifts the unit or lets it down.</summary>
        /// <param name="direction">1 for up, -1 for down.</param>
        public bool verticalMove(int deltaTime, int direction, VInt speed, CollideParam param)
        {
            m_speed = speed;
            location.height += deltaTime * speed * VInt.EN3 * direction;
            // The height stays between 0 and MAX_LIFT: from 2.9, a rise of 0.2 ends at 3, and the
            // upward speed is cleared there. No obstacles are tested.
            if (location.height <= VInt.Zero)
                location.height = VInt.Zero;
            else if (location.height >= MAX_LIFT)
            {
                location.height = MAX_LIFT;
                location.upSpeed = 0;
            }
            if (getOwner().getBattle().writeLogFlag)
                debuger.log(location.height.ToString());
            return true;
        }

        /// <summary>A single step.</summary>
        /// <param name="isContinuousMove">More steps follow.</param>
        public bool doMove(VInt3 destPosition, CollideParam param, bool isContinuousMove)
        {
            BattleUnit unit = getOwner();
            // The first step in a new frame drops the old hits; further steps in the same frame
            // add to them.
            if (lastFrame != unit.getBattle().frame.currentFrame)
            {
                lastFrame = unit.getBattle().frame.currentFrame;
                clearCollides();
            }

            Map map = unit.getBattle().getControl<MapControl>()!.getMap();
            // A destination outside the map fails without using up maxDistance.
            if (map.getCell(destPosition) is not { } destCell)
                return false;

            bool isFree = doCollide(destPosition, param, out VInt3 resultPosition, collides, collideds, checkFunc: null);
            if (!location.blockCell && !unit.isBullet())
            {
                // A door that stops the unit also stops one that blocks no cell, so this is tested
                // before tryAsGhost can clear the hit.
                if (!isFree && (UNIT_TYPE?)destCell.getCellUnit()?.type == UNIT_TYPE.HT_DOOR)
                    return false;
                if (isFree || !hasFrogWall(destCell))
                    tryAsGhost(destPosition, ref resultPosition, ref isFree);
            }

            // Measured before the position changes, and up to the point really reached, so a
            // shortened step costs only its own length. An unlimited distance of -1 is left alone.
            if (isFree && param.maxDistance > VInt.Zero)
                isFree = goOn((resultPosition - getPosition()).magnitude, param);
            if (!isFree)
            {
                // Flying units, and monsters on the last step of a move, are put at the
                // destination despite the obstacle, or else at the contact point, unless a frog
                // wall is in the cell.
                bool isForced = location.fly || (unit.isMonster() && !isContinuousMove);
                if (isForced && !hasFrogWall(destCell) && (location.setPosition(destPosition) || location.setPosition(resultPosition)))
                    return true;
                // With no distance left, later forward moves are cut to zero too. The unit is
                // still placed at the contact point by arrive.
                param.maxDistance = VInt.Zero;
                addLog("set maxDistance = 0 because collider return false");
            }
            return arrive(map, resultPosition, param, isFree);
        }

        /// <summary>Subtracts a step from the remaining distance. Returns whether any is left.</summary>
        private bool goOn(VInt moved, CollideParam param)
        {
            param.maxDistance -= moved;
            // A remainder below 0.01 counts as none: 0.505 less a step of 0.5 leaves 0.005, which
            // ends the move.
            if (param.maxDistance >= VInt.EN2)
                return true;
            param.maxDistance = VInt.Zero;
            addLog("set maxDistance = 0 because move finsh");
            return false;
        }

        /// <summary>Puts the unit where a step ends, or as near as its cell allows.</summary>
        private bool arrive(Map map, VInt3 position, CollideParam param, bool isFree)
        {
            Cell? cell = map.getCell(position);
            if (cell != null && location.testEnterCell(cell))
                return location.setPosition(position) && isFree;

            // A large monster isn't stopped by an obstacle that touches only part of it.
            if (cell != null && location.getCell() is { } current
                && location.setPosition(CollideVel.rayIntersectCell(current, getPosition(), position))
                && getOwner().isMonster() && getOwner().getInfo()!.volume >= 2)
                return true;
            // Other units may already stand at the edge of their current cell by now, but their
            // move ends here.
            param.maxDistance = VInt.Zero;
            return false;
        }

        /// <summary>Units that block no cells pass through others, but not through walls.</summary>
        private void tryAsGhost(VInt3 destPosition, ref VInt3 resultPosition, ref bool isFree)
        {
            // The list covers the whole frame, so a wall hit in an earlier step also keeps the
            // unit from passing now.
            foreach (CollideInfo hit in collides)
                if (hit.target.handle < 0)
                    return;
            resultPosition = destPosition;
            isFree = true;
        }

        /// <summary>
        /// Looks through the units that are in the cell without blocking it; a cell with no such
        /// list has no frog wall.
        /// </summary>
        private bool hasFrogWall(Cell cell)
        {
            if (cell.getNoCollideList() is not { } others)
                return false;
            foreach (Handle other in others)
                if (getOwner().getBattle().unitPool.findActiveUnit(other)?.location.isFrogWall() == true)
                    return true;
            return false;
        }
    }
}
