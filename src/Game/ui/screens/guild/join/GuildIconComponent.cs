using Engine;
using Engine.Widgets;

namespace game.ui.uidata.guild;

/// <summary>The dialog in which a guild's icon is chosen.</summary>
public sealed class GuildIconComponent : GuildPane
{
    private readonly GuildList<int[]> m_rows;
    private readonly Action<int> m_setIcon;
    private readonly int m_colCount;
    private int? m_selectedIndex;

    public GuildIconComponent(Node root, Action<bool> setLock, Action<int> setIcon) : base(root, setLock)
    {
        m_setIcon = setIcon;
        m_rows = new(root.Need("List"), row => new GuildIconGroup(row, this));
        m_colCount = root.Need("List/View/Rows").Children[0].Children.Count;
        root.OnClick("Confirm", onSet);
        root.OnClick("Close", onClose);
    }

    public void show()
    {
        setActive(true);
        m_selectedIndex = null;
        m_rows.setData(Enumerable.Range(0, GlobalConfigReader.getInstance().max_guild_icon_count).Chunk(m_colCount));
    }

    private void clickIcon(int index)
    {
        m_selectedIndex = index;
        m_rows.redraw();
    }

    private void onSet()
    {
        if (m_selectedIndex is not { } index)
            return;
        m_setIcon(index);
        onClose();
    }

    private sealed class GuildIconGroup(Node row, GuildIconComponent chooser) : IGuildRow<int[]>
    {
        public void setUI(int[] icons, int index)
        {
            foreach (var (column, cell) in row.Children.Index())
            {
                cell.Active = column < icons.Length;
                if (cell.Active)
                    showIcon(cell, icons[column]);
            }
        }

        private void showIcon(Node cell, int icon)
        {
            cell.Need<Sprite>().showEmblem(icon);
            cell.Need("Selected").Active = icon == chooser.m_selectedIndex;
            cell.OnClick("", () => chooser.clickIcon(icon));
        }
    }
}
