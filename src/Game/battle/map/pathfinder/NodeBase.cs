using brav.core.collection;

namespace brav.vrk.battle.logic.map.pathfinder;

/// <summary>A search node: a cell with the cost to reach it and the estimated cost from there to the goal.</summary>
internal sealed class NodeBase : SearchNode, HeapNode<NodeBase>
{
    /// <summary>The node is closed.</summary>
    public bool isClosed;

    private NodeBase? m_parent;
    private int m_f;
    private int m_g;
    private int m_h;

    public NodeBase? getParent() => m_parent;

    public void setParent(NodeBase parent) => m_parent = parent;

    public int getGCost() => m_g;

    public void setGCost(int cost)
    {
        m_g = cost;
        updateFCost();
    }

    public int getHCost() => m_h;

    public void setHCost(int cost)
    {
        m_h = cost;
        updateFCost();
    }

    public int getFCost() => m_f;

    public int getHeapKey() => m_f;

    public int CompareHeapKey(NodeBase other) => m_f.CompareTo(other.m_f);

    public void reset()
    {
        isClosed = false;
        m_parent = null;
        m_f = 0;
        m_g = 0;
        m_h = 0;
    }

    public override string ToString() => $"{getCell()}  GCost:{m_g}  HCost:{m_h}  FCost:{m_f}";

    private void updateFCost() => m_f = m_g + m_h;
}
