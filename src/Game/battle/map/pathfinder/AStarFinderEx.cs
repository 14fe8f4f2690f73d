using brav.core.collection;

namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>
/// Finds a unit's path to within a distance of a cell or another unit. The single instance holds one search at a time.
/// Costs, ordering and limits must be the same on every client.
/// </summary>
public sealed class AStarFinderEx
{
    private const int MAX_START_DISTANCE = 80;
    private const int MAX_CLOSED_CELLS = 800;
    private const int STRAIGHT_COST = 10;
    private const int DIAGONAL_COST = 14;
    private const int DISTANCE_COST = 15;
    private const int CROWD_COST = 30;

    public static SecondStatistic secondInfo;

    private static readonly AStarFinderEx g_instance = new();

    /// <summary>The path without the start cell. Copy it before the next search.</summary>
    public readonly List<Cell> pathReturn = [];

    private readonly BinaryHeap<NodeBase> m_openNodes = new(1000);
    private readonly CellNotes<NodeBase> m_nodesByCell = new();
    private readonly NodeStock<NodeBase> m_nodesFromPool = new();

    private NodeBase? m_startNode;
    private BattleUnit? m_fromUnit;
    private BattleUnit? m_targetUnit;
    private Cell? m_targetCell;
    private int m_minDistance;
    private int m_maxDistance;
    private int m_closedCells;

    /// <summary>The slope of the straight line to the goal: x per y, in tenths.</summary>
    private int expectedD;

    private bool m_saveNearPath;
    private NodeBase? m_nearestNode;
    private int m_minGoalDistance;
    private readonly List<Cell> m_nearPath = [];

    private AStarFinderEx() { }

    public static AStarFinderEx getInstance() => g_instance;

    /// <summary>Prepares a search that ends between two distances from a unit.</summary>
    public void setParameter(BattleUnit fromUnit, BattleUnit targetUnit, int minDistance, int maxDistance)
    {
        Cell start = Utils.getCell(fromUnit)!;
        Cell near = Utils.getLocationHandler(targetUnit).getNearCell(Utils.getCell(targetUnit)!, start);
        Cell goal = Utils.getLocationHandler(fromUnit).getTargetNearCell(start, near);
        begin(fromUnit, start, goal, minDistance, Math.Max(1, maxDistance));
        m_targetUnit = targetUnit;
    }

    /// <summary>Prepares a search that ends between two distances from a cell.</summary>
    public void setParameter(BattleUnit fromUnit, Cell targetCell, int minDistance, int maxDistance) =>
        begin(fromUnit, Utils.getCell(fromUnit)!, targetCell, minDistance, Math.Max(0, maxDistance));

    /// <summary>Also tracks the closest cell reached, for <see cref="getNearPath"/>.</summary>
    public void saveNearPath() => m_saveNearPath = true;

    /// <summary>Runs the prepared search. On success the path is in <see cref="pathReturn"/>.</summary>
    public bool doFindPath()
    {
        secondInfo.startRoutine();
        bool found = search();
        secondInfo.stopRoutine();
        return found;
    }

    /// <summary>Returns the path to the closest cell reached; empty if there is none.</summary>
    public List<Cell> getNearPath()
    {
        if (m_nearPath.Count == 0 && m_nearestNode != null)
            constructPath(m_nearestNode, m_nearPath);
        return m_nearPath;
    }

    /// <summary>Clears the search, so that it keeps no references to a finished battle.</summary>
    public void reset()
    {
        m_nodesFromPool.reset();
        m_closedCells = 0;
        m_openNodes.Clear();
        pathReturn.Clear();
        m_nearPath.Clear();
        m_startNode = null;
        m_nearestNode = null;
        m_fromUnit = null;
        m_targetUnit = null;
        m_targetCell = null;
        m_minDistance = 0;
        m_maxDistance = 0;
        m_minGoalDistance = 0;
        expectedD = 0;
        m_saveNearPath = false;
    }

    private void begin(BattleUnit fromUnit, Cell start, Cell goal, int minDistance, int maxDistance)
    {
        reset();
        m_fromUnit = fromUnit;
        m_targetCell = goal;
        m_minDistance = Math.Max(0, minDistance);
        m_maxDistance = maxDistance;
        m_nodesByCell.begin(start.getMap()!);
        m_startNode = newNode(start);
        m_openNodes.Add(m_startNode);

        int rise = start.getY() - goal.getY();
        expectedD = Math.Abs((start.getX() - goal.getX()) * 10 / (rise == 0 ? 1 : rise));
    }

    private bool search()
    {
        if (getGoalDistance(m_startNode!) > MAX_START_DISTANCE)
            return false;

        while (m_openNodes.Count > 0)
        {
            NodeBase node = m_openNodes.Remove();
            if (isReachGoal(node))
            {
                constructPath(node, pathReturn);
                return true;
            }
            node.isClosed = true;
            m_closedCells++;
            if (!openNeighbors(node))
                return false;
        }
        return false;
    }

    /// <summary>False when the search has become too large.</summary>
    private bool openNeighbors(NodeBase current)
    {
        LocationControl location = m_fromUnit!.location;
        foreach (Cell? cell in current.getCell().getNeighbors())
        {
            if (cell == null)
                continue;
            NodeBase? known = m_nodesByCell.find(cell);
            if (known?.isClosed ?? !location.testEnterCell(cell))
                continue;
            int cost = current.getGCost() + GetGCost(current.getCell(), cell);
            if (cost >= known?.getGCost())
                continue;

            // An open node keeps its heap position when its cost drops. The resulting path depends on that.
            NodeBase node = known ?? newNode(cell);
            node.setParent(current);
            node.setGCost(cost);
            if (known == null)
            {
                node.setHCost(cell == m_targetCell ? 0 : GetHCostWithAngle(cell) + CROWD_COST * GetUnitCountAround(cell));
                m_openNodes.Add(node);
                if (m_closedCells > MAX_CLOSED_CELLS)
                    return false;
            }
            if (m_saveNearPath)
                tryUpdateNearestNode(node);
        }
        return true;
    }

    /// <summary>The heuristic: the distance from a node to the goal range, 0 inside it.</summary>
    private int getGoalDistance(NodeBase node)
    {
        // A unit can't get closer to another than the adjacent cell.
        int distance = m_targetUnit == null
            ? Utils.getCellDistance(node.getCell(), m_targetCell!)
            : Math.Max(1, Utils.getDistance(m_fromUnit!, node.getCell(), m_targetUnit));
        return m_minDistance <= distance && distance <= m_maxDistance ? 0 : Math.Abs(distance - m_maxDistance);
    }

    private bool isReachGoal(NodeBase node) => getGoalDistance(node) == 0;

    private static int GetGCost(Cell from, Cell to) =>
        from.getX() == to.getX() || from.getY() == to.getY() ? STRAIGHT_COST : DIAGONAL_COST;

    /// <summary>Prefers cells on the straight line from the start to the goal.</summary>
    private int GetHCostWithAngle(Cell cell)
    {
        int dx = Math.Abs(cell.getX() - m_targetCell!.getX());
        int dy = cell.getY() - m_targetCell.getY();
        int ratio = 10 * dx / (dy == 0 ? 1 : dy);
        return DISTANCE_COST * (dx + Math.Abs(dy)) + Math.Abs(expectedD - ratio);
    }

    private int GetUnitCountAround(Cell cell)
    {
        int count = 0;
        foreach (Cell? neighbor in cell.getNeighbors())
            if (neighbor?.getCellUnit() is { } unit && unit != m_fromUnit)
                count++;
        return count;
    }

    private void tryUpdateNearestNode(NodeBase node)
    {
        if (m_nearestNode == null)
        {
            m_nearestNode = m_startNode!;
            m_minGoalDistance = getGoalDistance(m_nearestNode);
        }

        int distance = getGoalDistance(node);
        if (distance > m_minGoalDistance || (distance == m_minGoalDistance && node.getGCost() > m_nearestNode.getGCost()))
            return;
        m_nearestNode = node;
        m_minGoalDistance = distance;
    }

    private void constructPath(NodeBase last, List<Cell> path)
    {
        for (NodeBase node = last; node != m_startNode; node = node.getParent()!)
            path.Add(node.getCell());
        path.Reverse();
    }

    private NodeBase newNode(Cell cell)
    {
        NodeBase node = m_nodesFromPool.take(cell);
        node.reset();
        m_nodesByCell.Add(cell, node);
        return node;
    }
}
