using Engine;

namespace game.ui.common;

/// <summary>As many cells as the template has children, filled from the start of a list.</summary>
public class GridView<TItem, TData> where TItem : GridViewItem<TData>, new()
{
    public readonly int itemCount;

    protected readonly TItem[] m_itemList;
    protected readonly Node m_gameObject;

    public GridView(Node trans)
    {
        m_gameObject = trans;
        itemCount = trans.ChildCount;
        m_itemList = new TItem[itemCount];
        for (var i = 0; i < itemCount; i++)
        {
            m_itemList[i] = new TItem();
            m_itemList[i].initialize(trans.Children[i]);
        }
    }

    /// <summary>Cells past the end of the list get no data.</summary>
    public void setData(IReadOnlyList<TData> data)
    {
        for (var i = 0; i < itemCount; i++)
            m_itemList[i].setData(i < data.Count ? data[i] : default);
    }

    public void setActive(bool active) => m_gameObject.Active = active;
}
