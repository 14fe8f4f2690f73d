namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>The nodes of a finder, reused by every search.</summary>
internal sealed class NodeStock<T> where T : SearchNode, new()
{
    private T[] m_nodes = [];
    private int m_used;

    public T take(Cell cell)
    {
        if (m_used == m_nodes.Length)
            grow();
        T node = m_nodes[m_used++];
        node.setCell(cell);
        return node;
    }

    /// <summary>Frees all nodes and clears their cells, so that they don't keep the map alive.</summary>
    public void reset()
    {
        foreach (T node in m_nodes.AsSpan(0, m_used))
            node.setCell(null);
        m_used = 0;
    }

    private void grow()
    {
        Array.Resize(ref m_nodes, Math.Max(256, m_nodes.Length * 2));
        for (int i = m_used; i < m_nodes.Length; i++)
            m_nodes[i] = new T();
    }
}

/// <summary>The state of a cell in a search.</summary>
internal abstract class SearchNode
{
    private Cell m_cell;

    public Cell getCell() => m_cell;

    public void setCell(Cell? cell) => m_cell = cell!;
}
