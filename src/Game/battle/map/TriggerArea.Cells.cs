public static partial class ProtoC
{
    public partial class TriggerArea
    {
        /// <summary>
        /// Set by spawn or setBattle, and needed before the first getCheckCells, which asks it for
        /// the map.
        /// </summary>
        private Battle m_battle;

        /// <summary>Column by column; null where the area reaches beyond the map.</summary>
        private Cell?[]? m_cells;

        public static TriggerArea spawn(TriggerAreaInfo areaInfo, MapConfigArea configInfo, Battle battle)
        {
            var area = new TriggerArea
            {
                areaInfo = areaInfo,
                configInfo = configInfo,
                triggerCounter = [],
                areaUnitData = [],
                areaRaceData = [],
                m_battle = battle,
            };
            // Each rule has its counter at the same index, and checkCondition walks both lists
            // together.
            for (int i = 0; i < configInfo.body.trigger.triggerList.Count; i++)
                area.triggerCounter.Add(0);
            // Comes last because it reads the configuration, the offsets and the battle to link
            // the cells and list the units already there.
            area.initAreaUnitMap();
            return area;
        }

        public void setBattle(Battle battle) => m_battle = battle;

        /// <summary>Returns the area's cells. The first call subscribes to their enter and leave events.</summary>
        public Cell?[] getCheckCells()
        {
            if (m_cells != null)
                return m_cells;

            m_cells = new Cell?[configInfo.width * configInfo.height];
            Map map = m_battle.getControl<MapControl>()!.getMap();
            VInt3 corner = configInfo.centerPos + new VInt3(areaInfo.xOffset, 0, areaInfo.zOffset);
            var angle = (ushort)(areaInfo.rotateOffset * 90);
            for (int i = 0; i < m_cells.Length; i++)
            {
                // With a height of 3, index 7 is column 2, row 1, and its middle is (2.5, 1.5).
                // Turning the middle rather than a corner keeps the point clear of cell borders.
                var middle = new VInt2(i / configInfo.height + VInt.Half, i % configInfo.height + VInt.Half);
                VInt2 offset = MapGenerator.getRotatedOffset(middle, angle);
                m_cells[i] = map.getCell(corner + new VInt3(offset.x, 0, offset.y));
                m_cells[i]?.linkArea(this);
            }
            return m_cells;
        }

        public Cell? getCenterCell()
        {
            Cell?[] cells = getCheckCells();
            // Follows the same column order: 4 by 3 gives 2 * 3 + 1 = 7. The cell may still be
            // null beyond the map.
            return cells.Length == 0 ? null : cells[configInfo.width / 2 * configInfo.height + configInfo.height / 2];
        }

        public Cell? getRandomCell(RandomGenerator random)
        {
            Cell?[] cells = getCheckCells();
            return cells.Length == 0 ? null : cells[random.getNextRandomNumber(0, cells.Length - 1)];
        }

        /// <summary>Unsubscribes from the cells and releases the pooled records.</summary>
        public void dispose()
        {
            // Must run before configInfo is dropped, since getCheckCells builds the cells from it
            // if they were not built before.
            foreach (Cell? cell in getCheckCells())
                cell?.unlinkArea(this);
            releaseAll(areaUnitData);
            // Holds only requests not yet processed. Accepted ones have moved to areaUnitData, so
            // no record is released twice.
            releaseAll(m_changeReqeust);
            releaseAll(areaRaceData);
            triggerCounter.Clear();
            m_triggeredUnit.Clear();
            m_cells = null;
            configInfo = null!;
        }

        private static void releaseAll<T>(List<T> pooled) where T : new()
        {
            foreach (T item in pooled)
                ClassObjectPool<T>.getInstance().release(item);
            pooled.Clear();
        }
    }
}
