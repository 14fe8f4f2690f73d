using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>
/// A list that grows with its content. The rows are copies of "grid/item"; those that aren't needed wait below "unused".
/// </summary>
public sealed class UIList<TItem, TData> where TItem : UIListItem<TData>, new()
{
    private readonly Grid m_grid;
    private readonly Node m_unusedTrans;
    private readonly Node m_go;

    /// <summary>The first one is the template, which is never shown itself.</summary>
    private readonly List<TItem> m_unusedPool = [];
    private readonly List<TItem> m_activePool = [];

    public UIList(Node trans)
    {
        m_go = trans;
        m_grid = trans.Need<Grid>("grid");
        m_unusedTrans = trans.Need("unused");
        var template = makeItem(m_grid.Node.Need("item"));
        template.setActive(false);
        m_unusedPool.Add(template);
    }

    public int Count => m_activePool.Count;

    public TItem this[int index] => m_activePool[index];

    /// <summary>Call <see cref="reposition"/> when all rows are there.</summary>
    public TItem add(TData data)
    {
        var item = takeItem();
        item.setData(data);
        item.getTransform().Attach(m_grid.Node);
        item.setActive(true);
        m_activePool.Add(item);
        return item;
    }

    /// <summary>The first row whose record fits, or -1.</summary>
    public int find(Predicate<TData?> predicate)
    {
        for (var i = 0; i < m_activePool.Count; i++)
            if (predicate(m_activePool[i].getData()))
                return i;
        return -1;
    }

    public void rmv(int index)
    {
        returnItem(m_activePool[index]);
        m_activePool.RemoveAt(index);
    }

    public void clear()
    {
        for (var i = m_activePool.Count - 1; i >= 0; i--)
            returnItem(m_activePool[i]);
        m_activePool.Clear();
    }

    public void reposition() => m_grid.Reposition();

    public void setActive(bool active) => m_go.Active = active;

    private TItem takeItem()
    {
        if (m_unusedPool.Count == 1)
            m_unusedPool.Add(makeItem(m_unusedPool[0].getTransform().Clone(m_unusedTrans)));
        var item = m_unusedPool[^1];
        m_unusedPool.RemoveAt(m_unusedPool.Count - 1);
        item.reset();
        return item;
    }

    private void returnItem(TItem item)
    {
        item.getTransform().Attach(m_unusedTrans);
        item.setActive(false);
        m_unusedPool.Add(item);
    }

    private static TItem makeItem(Node trans)
    {
        var item = new TItem();
        item.initialize(trans);
        return item;
    }
}
