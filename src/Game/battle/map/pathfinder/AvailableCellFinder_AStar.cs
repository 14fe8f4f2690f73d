using brav.core.collection;

namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>
/// Finds the nearest cell on which a unit may stand, whatever lies between. Take a finder from its class pool, call
/// <see cref="init"/>, set options, search, and give it back. All clients find the same one of several equally near cells.
/// </summary>
public sealed class AvailableCellFinder_AStar
{
    public delegate bool CheckFunc(Cell cell, LocationControl location);

    /// <summary>Cells where anybody stands don't do, not even those of units that block none.</summary>
    public bool checkNoCollideUnit;

    public bool skipStartCell;

    /// <summary>How far from the start the cell must be at least.</summary>
    public int minDistance;

    public CheckFunc checkFunc;

    private readonly BinaryHeap<CellNode> m_openNodes = new(1000);
    private readonly CellNotes<CellNode> m_openCells = new();
    private readonly CellNotes<bool> m_closeSets = new();
    private readonly CheckFunc m_check;

    /// <summary>The nodes of this and earlier searches; the first ones are in use.</summary>
    private readonly List<CellNode> m_nodes = [];

    private int m_usedNodes;
    private CellNode m_startNode;
    private BattleUnit m_unit;
    private int m_maxDistance;

    public AvailableCellFinder_AStar() => m_check = check;

    public void init(BattleUnit unit, Cell startCell, int maxDistance)
    {
        m_openNodes.Clear();
        m_openCells.begin(startCell.getMap()!);
        m_closeSets.begin(startCell.getMap()!);
        m_usedNodes = 0;
        m_unit = unit;
        m_maxDistance = maxDistance;
        m_startNode = newNode(startCell, cost: 0);
        addOpenNode(m_startNode);
        checkFunc = m_check;
        minDistance = 0;
        checkNoCollideUnit = false;
        skipStartCell = false;
    }

    public Cell? doFindPath()
    {
        while (m_openNodes.Count > 0)
        {
            Cell cell = popLowestFNode().getCell();
            if (checkFunc(cell, m_unit.location))
                return cell;

            m_closeSets.Add(cell, true);
            foreach (Cell? neighbor in cell.getNeighbors())
            {
                if (neighbor == null || m_closeSets.find(neighbor) || findOpenNode(neighbor) != null)
                    continue;
                int distance = Utils.getCellDistance(m_startNode.getCell(), neighbor);
                if (distance <= m_maxDistance)
                    addOpenNode(newNode(neighbor, distance));
            }
        }
        return null;
    }

    public bool check(Cell cell, LocationControl location)
    {
        if (!location.testEnterCell(cell) || skipStartCell && cell == m_startNode.getCell())
            return false;
        if (checkNoCollideUnit && (cell.getNoCollideCount() > 0 || cell.getCellUnit() != null))
            return false;
        return Utils.getCellDistance(m_startNode.getCell(), cell) >= minDistance;
    }

    private CellNode newNode(Cell cell, int cost)
    {
        if (m_usedNodes == m_nodes.Count)
            m_nodes.Add(new CellNode());
        CellNode node = m_nodes[m_usedNodes++];
        node.reset(cell, cost);
        return node;
    }

    private void addOpenNode(CellNode node)
    {
        m_openNodes.Add(node);
        m_openCells.Add(node.getCell(), node);
    }

    private CellNode? findOpenNode(Cell cell) => m_openCells.find(cell);

    private CellNode popLowestFNode()
    {
        CellNode node = m_openNodes.Remove();
        m_openCells.Remove(node.getCell());
        return node;
    }

    private sealed class CellNode : HeapNode<CellNode>
    {
        private Cell m_cell;
        private int m_cost;

        public Cell getCell() => m_cell;

        /// <summary>Never equal: what was opened last rises above others of the same distance.</summary>
        public int CompareHeapKey(CellNode other) => other.m_cost < m_cost ? 1 : -1;

        public void reset(Cell cell, int cost)
        {
            m_cell = cell;
            m_cost = cost;
        }
    }
}
