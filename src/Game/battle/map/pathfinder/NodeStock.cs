namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>The nodes of a finder: made once, used again in every search.</summary>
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

    /// <summary>Takes back all nodes. They let go of their cells, and so of the map.</summary>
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

/// <summary>What a search knows of a cell.</summary>
internal abstract class SearchNode
{
    private Cell m_cell;

    public Cell getCell() => m_cell;

    public void setCell(Cell? cell) => m_cell = cell!;
}
