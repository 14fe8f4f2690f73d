namespace brav.vrk.battle.logic.map;

/// <summary>
/// Collects the units around a cell, ring by ring. Read the result before the next search; a filter must not start a
/// search.
/// </summary>
public static class MapUnitFetcher
{
    /// <summary>The result of the last search, in the order found. A filter may add units itself.</summary>
    public static readonly List<BattleUnit> results = [];

    private static Cell m_startCell;
    private static bool m_ignoreUnCollideUnit;
    private static CheckFunc m_checkFunc;
    private static int m_fetchCount = 1;
    private static Map m_map;
    private static Battle m_battle;
    private static BattleUnit m_originUnit;

    public delegate bool CheckFunc(BattleUnit originUnit, BattleUnit unit);

    /// <param name="fetchCount">Stops after this many units; 0 or less means no limit.</param>
    /// <param name="ignoreUnCollideUnit">Only considers units that block a cell.</param>
    public static void doFetch(BattleUnit originUnit, Cell startCell, int radius, CheckFunc checkFunc, int fetchCount, bool ignoreUnCollideUnit)
    {
        m_originUnit = originUnit;
        m_battle = originUnit.getBattle();
        m_startCell = startCell;
        m_map = startCell.getMap()!;
        m_checkFunc = checkFunc;
        m_fetchCount = fetchCount;
        m_ignoreUnCollideUnit = ignoreUnCollideUnit;
        results.Clear();
        for (int distance = 0; distance <= radius; distance++)
            if (fetch(distance))
                return;
    }

    /// <summary>Visits the cells on the edge of a square. Returns true when the search is complete.</summary>
    private static bool fetch(int distance)
    {
        if (distance == 0)
            return fetchCell(m_startCell);

        int left = Math.Max(m_startCell.getX() - distance, 0);
        int right = Math.Min(m_startCell.getX() + distance, m_map.getXLimit());
        int bottom = Math.Max(m_startCell.getY() - distance, 0);
        int top = Math.Min(m_startCell.getY() + distance, m_map.getYLimit());
        for (int x = left; x <= right; x++)
            if (fetchCell(m_map.getCell(x, top)) || fetchCell(m_map.getCell(x, bottom)))
                return true;
        for (int y = bottom + 1; y < top; y++)
            if (fetchCell(m_map.getCell(right, y)) || fetchCell(m_map.getCell(left, y)))
                return true;
        return false;
    }

    private static bool fetchCell(Cell? cell)
    {
        if (cell == null)
            return false;
        if (cell.getCellUnit() is { } blocker && !results.Contains(blocker) && take(blocker))
            return true;
        if (m_ignoreUnCollideUnit || cell.getNoCollideList() is not { } others)
            return false;

        foreach (Handle handle in others)
            if (m_battle.unitPool.findActiveUnit(handle) is { } unit && take(unit))
                return true;
        return false;
    }

    /// <summary>Returns true when enough units have been found.</summary>
    private static bool take(BattleUnit unit)
    {
        if (!m_checkFunc(m_originUnit, unit))
            return false;
        results.Add(unit);
        return m_fetchCount > 0 && results.Count == m_fetchCount;
    }
}
