/*
 * Saves and restores the state of the map that rebuilding it from the seed doesn't bring back.
 * dumpTail writes the entrances, the crowded cells with their unit order, the opened walls and the
 * blocking units; loadTail reads them in exactly that order, so a change to one needs the same
 * change in the other. Loading works on a map that is already built and holds its units.
 */
namespace brav.vrk.battle.logic.map;

// A load rebuilds the map, but can't derive the reserved entrances, the order in which units entered a cell, which of the units
// that were pushed into one cell blocks it, or which walls are gone.
public sealed partial class MapControl : ISaveTail
{
    public void dumpTail(Message message)
    {
        message.pack(tempEntrancePosList);
        message.pack(tempDecEntrancePosList);

        using var _ = Pooled.takeList(out List<Cell> crowded);
        // A cell with fewer than two units has no order to keep.
        for (var x = 0; x < m_map.getXLimit(); x++)
            for (var y = 0; y < m_map.getYLimit(); y++)
                if (m_map.getCellUnSafe(x, y) is var cell && cell.getNoCollideCount() > 1)
                    crowded.Add(cell);
        message.pack(crowded);
        foreach (Cell cell in crowded)
            message.pack(cell.getNoCollideList());
        crowded.Clear();
        message.pack(m_map.openedWalls);
        dumpBlockers(message);
    }

    public void loadTail(Message message)
    {
        message.unpackInto(tempEntrancePosList);
        message.unpackInto(tempDecEntrancePosList);

        List<Cell> crowded = [];
        List<Handle> order = [];
        message.unpackInto(crowded);
        foreach (Cell saved in crowded)
        {
            message.unpackInto(order);
            // Only reorders the units that are present. A handle missing from the saved order gets
            // index -1 and moves to the front.
            m_map.getCell(saved.getX(), saved.getY())?.getNoCollideList()?.Sort((a, b) => order.IndexOf(a) - order.IndexOf(b));
        }
        // Walls go before blockers, because resetting an opened cell afterwards would clear a unit
        // restored there.
        loadOpenedWalls(message);
        loadBlockers(message);
    }

    private void loadOpenedWalls(Message message)
    {
        List<Cell> opened = [];
        message.unpackInto(opened);
        foreach (Cell saved in opened)
        {
            // The saved cell only supplies coordinates; the change must reach the live cell of
            // this map.
            Cell cell = m_map.getCellUnSafe(saved.getX(), saved.getY());
            cell.reset();
            m_map.openedWalls.Add(cell);
        }
    }

    private void dumpBlockers(Message message)
    {
        using var _ = Pooled.takeList(out List<Cell> blocked);
        for (var x = 0; x < m_map.getXLimit(); x++)
            for (var y = 0; y < m_map.getYLimit(); y++)
                if (isBlockedByUnit(m_map.getCellUnSafe(x, y)))
                    blocked.Add(m_map.getCellUnSafe(x, y));
        message.pack(blocked);
        foreach (Cell cell in blocked)
            message.pack(cell.getCellUnit()!.handle);
        blocked.Clear();
    }

    private void loadBlockers(Message message)
    {
        // Clears the blockers that the rebuild chose, or a cell that was unblocked in the save
        // would stay blocked.
        for (var x = 0; x < m_map.getXLimit(); x++)
            for (var y = 0; y < m_map.getYLimit(); y++)
                if (isBlockedByUnit(m_map.getCellUnSafe(x, y)))
                    m_map.getCellUnSafe(x, y).reset();

        List<Cell> blocked = [];
        message.unpackInto(blocked);
        foreach (Cell saved in blocked)
        {
            Handle blocker = default;
            message.unpack(ref blocker);
            m_map.getCell(saved.getX(), saved.getY())?.restoreBlocker(getOwner().unitPool.findActiveObject(blocker));
        }
    }

    /// <summary>
    /// Walls don't count, since the stage data brings them back.
    /// </summary>
    private static bool isBlockedByUnit(Cell cell) => cell.getCellUnit() is not (null or Wall or LowWall);
}
