using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.selectPlayMode;

public sealed partial class SelectPlayModeUIData
{
    /// <summary>The card of one mode.</summary>
    /// <param name="unlockCondition">The mode unlocks once the highest floor reached is above this one.</param>
    private sealed class ModeInfo(Node card, int unlockCondition)
    {
        public const int ALWAYS = -1;

        private static readonly Color lockColor = new Rgba(0x45, 0x45, 0x45);

        private readonly Node m_highLight_go = card.Need("Selected");
        private readonly Node? m_lock_go = card.Find("Lock");
        private readonly Node m_detail_go = card.Need("Detail");
        private readonly Node m_slogan_go = card.Need("Slogan");
        private readonly Widget m_bg = card.Need<Widget>("bg");

        public bool isUnlocked { get; private set; }

        public void setHighLight(bool isSelected) => m_highLight_go.Active = isSelected;

        public void setUnlock(int maxFloor)
        {
            isUnlocked = unlockCondition < maxFloor;
            m_lock_go?.Active = !isUnlocked;
            m_detail_go.Active = m_slogan_go.Active = isUnlocked;
            m_bg.Color = isUnlocked ? Color.White : lockColor;
        }
    }
}
