namespace brav.vrk.battle.logic.map;

// A load rebuilds the map, but can't derive the reserved entrances or the order in which units entered a cell.
public sealed partial class MapControl : ISaveTail
{
    public void dumpTail(Message message)
    {
        message.pack(tempEntrancePosList);
        message.pack(tempDecEntrancePosList);

        using var _ = Pooled.takeList(out List<Cell> crowded);
        for (var x = 0; x < m_map.getXLimit(); x++)
            for (var y = 0; y < m_map.getYLimit(); y++)
                if (m_map.getCellUnSafe(x, y) is var cell && cell.getNoCollideCount() > 1)
                    crowded.Add(cell);
        message.pack(crowded);
        foreach (Cell cell in crowded)
            message.pack(cell.getNoCollideList());
        crowded.Clear();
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
            m_map.getCell(saved.getX(), saved.getY())?.getNoCollideList()?.Sort((a, b) => order.IndexOf(a) - order.IndexOf(b));
        }
    }
}
