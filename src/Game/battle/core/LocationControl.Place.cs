using brav.vrk.battle.logic.location;
using brav.vrk.battle.logic.map.pathfinder;

public static partial class ProtoC
{
    public partial class LocationControl
    {
        /// <summary>How far from the requested position a unit may be placed, in cells.</summary>
        private const int ENTER_RANGE = 200;

        /// <summary>The position of units that have left the battle.</summary>
        public static readonly VInt3 DeadPosition = new(-100, 0, -100);

        private static readonly VInt3 CELL_CENTER = new(VInt.Half, 0, VInt.Half);

        /// <summary>From the corner of a cell to the middle of a block of two by two, but still in that cell.</summary>
        private static readonly VInt3 BLOCK_CENTER = new(VInt.One - VInt.EN3, 0, VInt.One - VInt.EN3);

        private Cell? m_cell;
        private Map? m_map;
        private LocationHandler m_locationHandler = LocationHandler.locationOp_One;

        private bool isLogged => getOwner().getBattle().writeLogFlag;

        /// <summary>The unit's anchor: its footprint lies around this cell.</summary>
        public Cell? getCell() => m_cell;

        public LocationHandler getLocationHandler() => m_locationHandler;

        /// <summary>A frog is a one-way barrier: it stops what comes from one side.</summary>
        public bool isFrogWall() => frog && !blockCell;

        /// <summary>Limbs may reach beyond the map.</summary>
        public bool canEnterNullCell() => !blockCell && (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_LIMB;

        public bool testEnterCell(Cell cell) => m_locationHandler.testEnterCell(cell, this);

        public override void open()
        {
            initLocationHandler();
            UnitInfo info = getOwner().getInfo()!;
            forward = VInt3.forward;
            fly = false;
            frog = info.frog != 0;
            blockCell = info.blockCell != 0 && (UNIT_TYPE)getOwner().type is not (UNIT_TYPE.HT_BULLET or UNIT_TYPE.HT_ITEM
                or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE or UNIT_TYPE.HT_ZONGZI);
        }

        public override void close()
        {
            leaveMap();
            clear();
        }

        public override void onOwnerDataPrepared()
        {
            initLocationHandler();
            refreshMaxHeight();
            if (isInMap && position != VInt3.MaxValue_XZ)
                returnToMap();
        }

        /// <summary>Puts the unit on the map at a position, or on the nearest cell where it may stand.</summary>
        /// <param name="minDistance">In cells.</param>
        /// <param name="autoPadding">The position is the corner of a cell; the unit is centred in that cell.</param>
        public bool enterMap(VInt3 initialPosition, int minDistance, bool autoPadding)
        {
            if (m_map != null)
                return false;

            m_map = findMap();
            VInt3 padding = autoPadding ? getPadding() : VInt3.zero;
            var isPlaced = false;
            if (m_map.getCell(initialPosition + padding) is { } start)
            {
                if (minDistance == 0 && testEnterCell(start))
                    isPlaced = setPosition(initialPosition + padding);
                if (!isPlaced)
                    isPlaced = enterNear(start, minDistance, autoPadding ? padding : getCornerPadding());
            }
            isInMap = isPlaced;
            if (!isInMap)
                m_map = null;
            return isInMap;
        }

        /// <summary>Adopts the owner's new size, after a skill has taken it off the map and turned it into another unit.</summary>
        public void resize(bool returnsToMap)
        {
            initLocationHandler();
            if (returnsToMap)
                enterMap(position, minDistance: 0, autoPadding: false);
        }

        public void leaveMap()
        {
            if (m_map == null)
                return;
            if (m_cell != null)
                m_locationHandler.leaveCell(m_cell, this);
            isInMap = false;
            m_cell = null;
            m_map = null;
            cellForward = VInt3.zero;
        }

        /// <summary>Returns false and changes nothing if the unit can't stand there.</summary>
        public bool setPosition(VInt3 destination)
        {
            if (!setCell(findAnchor(destination)))
                return false;
            position = destination;
            return true;
        }

        public bool setCell(Cell? cell)
        {
            if (cell == null)
                return false;
            if (cell == m_cell)
                return true;
            if (!testEnterCell(cell))
                return false;

            if (m_cell != null)
                m_locationHandler.leaveCell(m_cell, this);
            enterCell(cell);
            m_cell = cell;
            return true;
        }

        public void setBlockCell(bool block)
        {
            if (block == blockCell || m_cell == null || (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_SHADOW)
                return;
            addLog("set blockCell={0}", block);
            if (!changeFlag(ref blockCell, block, m_cell))
                comeInAgain("leave and enter map, because set block");
        }

        public void setFly(bool flying)
        {
            if (flying == fly || m_cell == null)
                return;
            addLog("set fly={0}", flying);
            if (!changeFlag(ref fly, flying, m_cell))
                comeInAgain("leave and enter map, because set fly");
        }

        private void clear()
        {
            m_map = null;
            position = bornPosition = VInt3.MaxValue_XZ;
            moveDirection = VInt3.zero;
            blockCell = true;
            isInMap = fly = false;
            upSpeed = 0;
            height = VInt.Zero;
            upStayFrame = 0;
            maxHeightList.Clear();
            maxHeight = VInt.Zero;
        }

        private void initLocationHandler()
        {
            if (getOwner().getInfo() is not { } info)
                return;

            m_locationHandler = info.volume switch
            {
                >= UNIT_VOLUME_DEF.RECTANGLE => LocationHandler.locationOp_RectObject,
                UNIT_VOLUME_DEF.NORMAL => LocationHandler.locationOp_One,
                UNIT_VOLUME_DEF.MEDIUM => LocationHandler.locationOp_Two,
                UNIT_VOLUME_DEF.BIG => LocationHandler.locationOp_Three,
                UNIT_VOLUME_DEF.HUGE => LocationHandler.locationOp_Five,
                UNIT_VOLUME_DEF.SEVEN => LocationHandler.locationOp_Seven,
                UNIT_VOLUME_DEF.NINE => LocationHandler.locationOp_Nine,
                _ when (UNIT_TYPE)info.heroType is UNIT_TYPE.HT_BULLET or UNIT_TYPE.HT_ITEM or UNIT_TYPE.HT_SHADOW
                    or UNIT_TYPE.HT_CORPSE => LocationHandler.locationOp_Bullet,
                _ => m_locationHandler,
            };
        }

        /// <summary>The offset from a cell's corner to where a unit of this size stands in it.</summary>
        private VInt3 getPadding() => getOwner().getInfo()!.volume switch
        {
            UNIT_VOLUME_DEF.MEDIUM => BLOCK_CENTER,
            UNIT_VOLUME_DEF.NORMAL or UNIT_VOLUME_DEF.BIG or UNIT_VOLUME_DEF.HUGE or UNIT_VOLUME_DEF.SEVEN
                or UNIT_VOLUME_DEF.NINE or >= UNIT_VOLUME_DEF.RECTANGLE => CELL_CENTER,
            _ => VInt3.zero,
        };

        /// <summary>The same for a unit that is to stand on the corner itself, as far as its size allows that.</summary>
        private VInt3 getCornerPadding() => m_locationHandler == LocationHandler.locationOp_Two ? CELL_CENTER : VInt3.zero;

        private Map findMap() => getOwner().getBattle().getControl<MapControl>()!.getMap();

        private Cell? findAnchor(VInt3 destination)
        {
            Cell? cell = m_map?.getCell(destination);
            return cell != null && m_locationHandler == LocationHandler.locationOp_Two ? m_map!.getCell(destination - CELL_CENTER) : cell;
        }

        /// <summary>
        /// Puts a loaded unit back exactly where it was. Whether it could enter there now doesn't matter: a door, for example,
        /// may have closed on it.
        /// </summary>
        private void returnToMap()
        {
            m_map = findMap();
            m_cell = m_map.getCell(m_savedCell.x, m_savedCell.y);
            if (m_cell == null) // a save without tails
            {
                m_cell = findAnchor(position);
                cellForward = forward;
            }
            if (m_cell == null)
                leaveMap();
            else
                m_locationHandler.enterCell(m_cell, this);
        }

        private void enterCell(Cell cell)
        {
            cellForward = forward;
            m_locationHandler.enterCell(cell, this);
        }

        private bool enterNear(Cell start, int minDistance, VInt3 padding)
        {
            AvailableCellFinder_AStar finder = ClassObjectPool<AvailableCellFinder_AStar>.getInstance().get();
            finder.init(getOwner(), start, ENTER_RANGE);
            finder.minDistance = minDistance;
            Cell? cell = finder.doFindPath();
            ClassObjectPool<AvailableCellFinder_AStar>.getInstance().release(finder);
            if (cell == null)
                return false;
            setPosition(cell.toPos3() + padding);
            return true;
        }

        /// <summary>Leaves the cells under the old blocking rule and enters them under the new one, if that is possible.</summary>
        private bool changeFlag(ref bool flag, bool value, Cell cell)
        {
            m_locationHandler.leaveCell(cell, this);
            flag = value;
            if (!testEnterCell(cell))
                return false;
            enterCell(cell);
            return true;
        }

        private void comeInAgain(string log)
        {
            addLog(log);
            m_cell = null;
            leaveMap();
            enterMap(position, minDistance: 0, autoPadding: true);
        }

        private void addLog(string format, params ReadOnlySpan<FormatValue> args)
        {
            if (isLogged)
                getOwner().addLog(format, args);
        }
    }
}
