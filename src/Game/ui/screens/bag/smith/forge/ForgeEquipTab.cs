using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A strip of buttons that narrows the drawings down to one type of equipment. The first stands for all its types.</summary>
internal sealed class ForgeEquipTab
{
    private readonly Node m_go;
    private readonly UIButtonXP[] m_buttons;

    /// <summary>The types of the buttons after the first; empty for the strip of items that aren't equipment.</summary>
    private readonly EQUIP_TYPE[] m_equipTypeList;
    private int m_curIndex;

    public ForgeEquipTab(Node go, Func<EQUIP_TYPE, bool> hasType, Action onClickEquipTypeHandle)
    {
        m_go = go;
        m_equipTypeList = [.. Enum.GetValues<EQUIP_TYPE>().Where(type => type < EQUIP_TYPE.ET_COUNT && hasType(type))];
        m_buttons = [.. go.Children.Select(static button => button.Need<UIButtonXP>())];
        foreach (var (index, button) in m_buttons.Index())
        {
            button.Node.OnClick("", () =>
            {
                selectedIndex(index);
                onClickEquipTypeHandle();
            });
            if (index > 0)
                button.Node.Need<Sprite>("Icon").SpriteName = EquipIconUtils.getSpriteNameByEquipType(m_equipTypeList[index - 1]);
        }
    }

    public void open()
    {
        m_go.Active = true;
        selectedIndex(0);
    }

    public void close() => m_go.Active = false;

    public bool isEquip() => m_equipTypeList.Length > 0;

    public bool accepts(ForgeEquipData drawing)
    {
        if (!isEquip())
            return !drawing.isEquip();
        return m_curIndex == 0
            ? m_equipTypeList.Contains(drawing.getEquipType())
            : m_equipTypeList[m_curIndex - 1] == drawing.getEquipType();
    }

    private void selectedIndex(int index)
    {
        m_curIndex = index;
        for (var i = 0; i < m_buttons.Length; i++)
            m_buttons[i].showEnabled(i == index);
    }
}
