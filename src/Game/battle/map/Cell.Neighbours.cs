using System.Runtime.CompilerServices;

namespace brav.vrk.battle.logic.map;

public partial class Cell
{
    /// <summary>The offsets of a cell's neighbours by <see cref="DIRECTION"/>, followed by those of the second ring.</summary>
    private static readonly (int x, int y)[] OFFSETS =
    [
        (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1),
        (-2, 0), (-2, -1), (-2, 1),
        (2, 0), (2, -1), (2, 1),
        (0, 2), (-1, 2), (-2, 2), (1, 2), (2, 2),
        (0, -2), (-1, -2), (-2, -2), (1, -2), (2, -2),
    ];

    // Stored in the cell, so that a path search over new ground allocates nothing.
    private Neighbors m_neighbors;
    private bool m_hasNeighbors;
    private Cell?[]? m_neighbors2;

    public static DIRECTION getDirection(int dx, int dy) => (Math.Sign(dx), Math.Sign(dy)) switch
    {
        (1, 0) => DIRECTION.DIR_RIGHT,
        (1, 1) => DIRECTION.DIR_RIGHT_TOP,
        (0, 1) => DIRECTION.DIR_TOP,
        (-1, 1) => DIRECTION.DIR_LEFT_TOP,
        (-1, 0) => DIRECTION.DIR_LEFT,
        (-1, -1) => DIRECTION.DIR_LEFT_BOTTOM,
        (0, -1) => DIRECTION.DIR_BOTTOM,
        (1, -1) => DIRECTION.DIR_RIGHT_BOTTOM,
        _ => DIRECTION.DIR_COUNT,
    };

    /// <summary>Returns the direction to another cell; there is none to the same cell.</summary>
    public DIRECTION getDirection(Cell other) => getDirection(other.m_x - m_x, other.m_y - m_y);

    /// <summary>The adjacent cells by <see cref="DIRECTION"/>. Only call it once the map is complete.</summary>
    public ReadOnlySpan<Cell?> getNeighbors()
    {
        if (!m_hasNeighbors)
        {
            collectAround(m_neighbors);
            m_hasNeighbors = true;
        }
        return m_neighbors;
    }

    /// <summary>The neighbours and the 16 cells around them.</summary>
    public Cell?[] getNeighbors2()
    {
        if (m_neighbors2 == null)
            collectAround(m_neighbors2 = new Cell?[OFFSETS.Length]);
        return m_neighbors2;
    }

    public Cell? getNeighbor(DIRECTION direction) => getNeighbors()[(int)direction];

    /// <summary>One step further counter-clockwise.</summary>
    public Cell? getNextNeighbor(DIRECTION direction) =>
        getNeighbors()[((int)direction + 1) % (int)DIRECTION.DIR_COUNT];

    /// <summary>One step back clockwise.</summary>
    public Cell? getPreNeighbor(DIRECTION direction) =>
        getNeighbors()[((int)direction + (int)DIRECTION.DIR_COUNT - 1) % (int)DIRECTION.DIR_COUNT];

    private void collectAround(Span<Cell?> cells)
    {
        for (int i = 0; i < cells.Length; i++)
            cells[i] = m_map?.getCell(m_x + OFFSETS[i].x, m_y + OFFSETS[i].y);
    }

    [InlineArray((int)DIRECTION.DIR_COUNT)]
    private struct Neighbors
    {
        private Cell? m_first;
    }
}
