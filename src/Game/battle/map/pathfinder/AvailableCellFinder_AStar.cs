using brav.core.collection;

namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>
/// Finds the nearest cell on which a unit can stand, by default ignoring obstacles in between. Take a finder from its pool, call
/// <see cref="init"/>, set options, search, and release it. Ties are broken the same way on all clients.
/// </summary>
public sealed class AvailableCellFinder_AStar : IClassObject
{
    public delegate bool CheckFunc(Cell cell, LocationControl location);

    /// <summary>Also rejects cells that only hold non-blocking units.</summary>
    public bool checkNoCollideUnit;

    public bool skipStartCell;

    /// <summary>Doesn't search behind walls and closed doors.</summary>
    public bool staysInside;

    /// <summary>How far from the start the cell must be at least.</summary>
    public int minDistance;

    public CheckFunc checkFunc;

    private readonly BinaryHeap<CellNode> m_openNodes = new(1000);
    private readonly CellNotes<CellNode> m_nodesByCell = new();
    private readonly NodeStock<CellNode> m_nodes = new();
    private readonly CheckFunc m_check;
    private Cell m_startCell;
    private BattleUnit m_unit;
    private int m_maxDistance;

    public AvailableCellFinder_AStar() => m_check = check;

    public void init(BattleUnit unit, Cell startCell, int maxDistance)
    {
        m_openNodes.Clear();
        m_nodes.reset();
        m_nodesByCell.begin(startCell.getMap()!);
        m_unit = unit;
        m_startCell = startCell;
        m_maxDistance = maxDistance;
        open(startCell, distance: 0);
        checkFunc = m_check;
        minDistance = 0;
        checkNoCollideUnit = false;
        skipStartCell = false;
        staysInside = false;
    }

    public Cell? doFindPath()
    {
        while (m_openNodes.Count > 0)
        {
            Cell cell = m_openNodes.Remove().getCell();
            if (checkFunc(cell, m_unit.location))
                return cell;

            foreach (Cell? neighbor in cell.getNeighbors())
            {
                if (neighbor == null || m_nodesByCell.find(neighbor) != null || (staysInside && isClosed(neighbor)))
                    continue;
                int distance = Utils.getCellDistance(m_startCell, neighbor);
                if (distance <= m_maxDistance)
                    open(neighbor, distance);
            }
        }
        return null;
    }

    public bool check(Cell cell, LocationControl location)
    {
        if (!location.testEnterCell(cell) || (skipStartCell && cell == m_startCell))
            return false;
        if (checkNoCollideUnit && (cell.getNoCollideCount() > 0 || cell.getCellUnit() != null))
            return false;
        return Utils.getCellDistance(m_startCell, cell) >= minDistance;
    }

    private static bool isClosed(Cell cell) =>
        cell.getCellUnit() is { } unit && (unit == Wall.Instance || (UNIT_TYPE)unit.type == UNIT_TYPE.HT_DOOR);

    void IClassObject.onClassObjectRelease() => m_nodes.reset();

    private void open(Cell cell, int distance)
    {
        CellNode node = m_nodes.take(cell);
        node.setCost(distance);
        m_nodesByCell.Add(cell, node);
        m_openNodes.Add(node);
    }

    private sealed class CellNode : SearchNode, HeapNode<CellNode>
    {
        private int m_cost;

        public void setCost(int cost) => m_cost = cost;

        /// <summary>Never returns 0: among equal distances, the node opened last comes first.</summary>
        public int CompareHeapKey(CellNode other) => other.m_cost < m_cost ? 1 : -1;
    }
}
