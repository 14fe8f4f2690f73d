using System.Globalization;
using System.Runtime.CompilerServices;

namespace brav.vrk.battle.logic.map;

/// <summary>The ground of a battle: a grid of cells, put together from stages.</summary>
public sealed partial class Map
{
    /// <summary>Cells beyond the stages that stay walls.</summary>
    private const int MARGIN = 40;

    private Cell[,] m_cells = new Cell[0, 0];
    private int m_xLimit;
    private int m_yLimit;

    /// <summary>The stages that wait for <see cref="finishMergeMap"/>.</summary>
    private List<MergeMapInfo>? m_mergeMapLists;

    /// <summary>Cells that have lost their wall: a unit that leaves frees its cell whatever blocks it, even a wall that it was pushed into.</summary>
    public List<Cell> openedWalls { get; } = [];

    public int getXLimit() => m_xLimit;

    public int getYLimit() => m_yLimit;

    /// <param name="defaultUnit">Blocks every cell.</param>
    public void init(int xLimit, int yLimit, BattleUnit? defaultUnit)
    {
        m_xLimit = xLimit;
        m_yLimit = yLimit;
        m_cells = new Cell[xLimit, yLimit];
        for (int x = 0; x < xLimit; x++)
        {
            for (int y = 0; y < yLimit; y++)
            {
                var cell = new Cell(this, x, y);
                m_cells[x, y] = cell;
                if (defaultUnit != null)
                    cell.enter(defaultUnit);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool isInBounds(int x, int y) => (uint)x < (uint)m_xLimit && (uint)y < (uint)m_yLimit;

    public Cell? getCell(int x, int y) => isInBounds(x, y) ? m_cells[x, y] : null;

    /// <summary>For callers who know that the cell exists.</summary>
    public Cell getCellUnSafe(int x, int y) => m_cells[x, y];

    public Cell? getCell(VInt3 position) => getCell(position.x.AsInt(), position.z.AsInt());

    /// <param name="place">Both indices, as x,y.</param>
    public Cell? getCell(string place)
    {
        string[] parts = place.Split(',');
        return getCell(int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[1], CultureInfo.InvariantCulture));
    }

    /// <summary>Adds a stage. Its cells are taken over by <see cref="finishMergeMap"/>.</summary>
    public bool mergeMap(Map map, int xOffset, int yOffset)
    {
        (m_mergeMapLists ??= []).Add(new MergeMapInfo(map, xOffset, yOffset));
        m_xLimit = Math.Max(m_xLimit, xOffset + map.m_xLimit);
        m_yLimit = Math.Max(m_yLimit, yOffset + map.m_yLimit);
        return true;
    }

    /// <summary>Creates the cells. Those outside the stages are walls; where two stages overlap, the later one wins.</summary>
    public void finishMergeMap()
    {
        init(m_xLimit + MARGIN, m_yLimit + MARGIN, Wall.Instance);
        if (m_mergeMapLists == null)
            return;

        foreach (MergeMapInfo stage in m_mergeMapLists)
            takeOver(stage);
        m_mergeMapLists.Clear();
        openedWalls.Clear();
    }

    private void takeOver(in MergeMapInfo stage)
    {
        for (int x = 0; x < stage.map.m_xLimit; x++)
        {
            for (int y = 0; y < stage.map.m_yLimit; y++)
            {
                Cell? cell = getCell(stage.xOffset + x, stage.yOffset + y);
                debuger.assert(cell != null);
                cell.leave();
                if (stage.map.m_cells[x, y].getCellUnit() is not { } blocker)
                    continue;
                debuger.assert(blocker is Wall or LowWall);
                cell.enter(blocker);
            }
        }
    }

    private readonly record struct MergeMapInfo(Map map, int xOffset, int yOffset);
}
