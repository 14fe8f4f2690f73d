using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.transport;

/// <summary>The popup that lists the difficulties of one transport type.</summary>
internal sealed class DifficultyClassComponent
{
    private readonly Node m_node;
    private readonly DifficultyItem[] m_items;

    public DifficultyClassComponent(Node node, Action<byte> onSelectedItem)
    {
        m_node = node;
        m_items = [.. node.Need("Grid").Children.Select(entry => new DifficultyItem(entry, choose))];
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
        foreach (var (index, item) in m_items.Index())
        {
            var info = difficulties.ElementAtOrDefault(index);
            item.setData(info?.id <= LocalPlayer.account?.topDifficult ? info : null);
        }
        m_node.Active = true;
    }

    public void hide() => m_node.Active = false;

    private sealed class DifficultyItem
    {
        private readonly Node m_node;
        private readonly Label m_label;
        private readonly Node m_lock;
        private readonly Node m_unlock;
        private byte m_difficulty;

        public DifficultyItem(Node node, Action<byte> onSelected)
        {
            m_label = node.Need<Label>("Label");
            m_lock = node.Need("background_lock");
            m_unlock = node.Need("background_unlock");
            m_node = node.OnClick("", () =>
            {
                if (m_lock.Active)
                    Toast.low(TransportStringTable.NOFLOOR, ToastLength.Long);
                else
                    onSelected(m_difficulty);
            });
        }

        /// <param name="info">Null hides the entry.</param>
        public void setData(TransportConditionInfo? info)
        {
            m_node.Active = info != null;
            if (info == null)
                return;
            m_difficulty = (byte)info.id;
            m_label.Text = DifficultyConfigInfoReader.getInstance().getDIfficultyName(m_difficulty);
            m_unlock.Active = info.details is [var firstFloor, ..] && TransportUIData.isOpen(firstFloor);
            m_lock.Active = !m_unlock.Active;
        }
    }
}
