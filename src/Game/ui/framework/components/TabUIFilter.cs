using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>
/// A row of tabs that filters by equipment type: the first tab stands for all types, each further one for the type that was
/// added at its position. The selected tab has the normal look, the others the disabled one.
/// </summary>
public sealed class TabUIFilter
{
    private const int NONE = -1;
    private const int ALL = 0;

    private readonly Grid m_itemsGrid;
    private readonly List<byte> m_equipTypeList = [];
    private int m_curIndex = NONE;

    /// <summary>Gets the index of the newly selected tab.</summary>
    public Action<int>? onClickEquipTypeHandle;

    /// <param name="row">A grid whose children are the tabs.</param>
    public TabUIFilter(Node row)
    {
        m_itemsGrid = row.Need<Grid>();
        foreach (var (index, tab) in row.Children.Index())
            tab.OnClick("", () => selectedIndex(index));
        showSelection();
    }

    private IReadOnlyList<Node> tabs => m_itemsGrid.Node.Children;

    public void addEquipType(byte type) => m_equipTypeList.Add(type);

    /// <summary>Shows the row and selects the first tab, which runs the owner's callback.</summary>
    public void open()
    {
        m_itemsGrid.Node.Active = true;
        m_curIndex = NONE;
        selectedIndex(ALL);
    }

    public void setShow(bool isShown)
    {
        if (isShown)
            open();
        else
            m_itemsGrid.Node.Active = false;
    }

    public void selectedIndex(int index)
    {
        if (index == m_curIndex)
            return;
        m_curIndex = index;
        showSelection();
        onClickEquipTypeHandle?.Invoke(index);
    }

    public void getCurEquipTypeList(List<byte> types)
    {
        types.Clear();
        if (m_curIndex > ALL)
            types.Add(m_equipTypeList[m_curIndex - 1]);
        else
            types.AddRange(m_equipTypeList);
    }

    public void SetFilterItemsSize(int width, int height)
    {
        var size = new Vector2(width, height);
        foreach (var tab in tabs)
        {
            tab.Get<Sprite>()?.Size = size;
            tab.Find<Sprite>("Sprite")?.Size = size;
            tab.Find<Label>("Label")?.Size = new Vector2(width, width / 2);
        }
        m_itemsGrid.CellSize = size;
        m_itemsGrid.Reposition();
    }

    private void showSelection()
    {
        for (var i = 0; i < tabs.Count; i++)
            tabs[i].Get<UIButtonXP>()?.showEnabled(i == m_curIndex);
    }
}
