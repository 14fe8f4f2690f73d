using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.transport;

/// <summary>The popup that lists the difficulties of one transport type.</summary>
internal sealed class DifficultyClassComponent
{
    private readonly Node m_node;
    private readonly GrowingRows<DifficultyItem> m_items;
    private readonly Grid m_grid;

    public DifficultyClassComponent(Node node, Action<byte> onSelectedItem)
    {
        m_node = node;
        m_grid = node.Need<Grid>("Grid");
        m_items = new GrowingRows<DifficultyItem>(m_grid.Node, (entry, _) => new DifficultyItem(entry, choose));
        node.OnClick("ShadeCollider", hide);

        void choose(byte difficulty)
        {
            hide();
            onSelectedItem(difficulty);
        }
    }

    public bool isShown => m_node.Active;

    public void show(List<TransportConditionInfo> difficulties)
    {
        m_items.show(difficulties.FindAll(static info => info.id <= LocalPlayer.account?.topDifficult), static (item, info) => item.setData(info));
        m_grid.Reposition();
        m_node.Active = true;
    }

    public void hide() => m_node.Active = false;

    private sealed class DifficultyItem
    {
        private readonly Label m_label;
        private readonly Node m_lock;
        private readonly Node m_unlock;
        private byte m_difficulty;

        public DifficultyItem(Node node, Action<byte> onSelected)
        {
            m_label = node.Need<Label>("Label");
            m_lock = node.Need("background_lock");
            m_unlock = node.Need("background_unlock");
            node.OnClick("", () =>
            {
                if (m_lock.Active)
                    Toast.low(TransportStringTable.NOFLOOR, ToastLength.Long);
                else
                    onSelected(m_difficulty);
            });
        }

        public void setData(TransportConditionInfo info)
        {
            m_difficulty = (byte)info.id;
            m_label.Text = DifficultyConfigInfoReader.getInstance().getDIfficultyName(m_difficulty);
            m_unlock.Active = info.details is [var firstFloor, ..] && TransportUIData.isOpen(firstFloor);
            m_lock.Active = !m_unlock.Active;
        }
    }
}
