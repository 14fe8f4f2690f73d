using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static game.ui.uidata.talent.TalentUIData;

namespace game.ui.uidata.talent;

/// <summary>The list of talent trees.</summary>
internal sealed class TalentTabs
{
    private readonly Node m_root;
    private readonly VRKUIWrapScrollList m_list;
    private readonly ColorsComponent m_colors;
    private readonly TalentTab[] m_tabs;
    private TalentTabData? m_viewed;
    private int m_equippedIndex;

    /// <param name="colors">By <see cref="TabState"/>.</param>
    public TalentTabs(Node root, ColorsComponent colors, IReadOnlyList<TalentTabData> trees,
        Action<TalentTabData> clickTab, Action<TalentTabData> clickHelp)
    {
        m_root = root;
        m_colors = colors;
        m_tabs = [.. root.Need("Tabs/ScrollView/grid").Children.Select(static slot => new TalentTab(slot))];
        foreach (TalentTab tab in m_tabs)
        {
            tab.node.OnClick("", () => clickTab(tab.tree!));
            tab.node.OnClick("help", () => clickHelp(tab.tree!));
        }

        m_list = root.Need<VRKUIWrapScrollList>("Tabs");
        m_list.onWrapItemInitialize = (slot, index) =>
        {
            m_tabs[slot].tree = trees[index];
            draw(m_tabs[slot]);
        };
    }

    public Node firstTab => m_tabs[0].node;

    public void resetSize(int treeCount) => m_list.resetSize(treeCount);

    public void setScrollable(bool isScrollable) => m_list.scrollView.Enabled = isScrollable;

    public void updateTabEffect(TalentTabData? viewed, int equippedIndex)
    {
        m_viewed = viewed;
        m_equippedIndex = equippedIndex;
        Array.ForEach(m_tabs, draw);
    }

    /// <summary>Returns the place of a tree's tab in the world, or the end of the list beyond which it lies.</summary>
    public Vector3 getPosition(TalentTabData tree)
    {
        if (Array.Find(m_tabs, tab => tab.tree == tree) is { } shown)
            return shown.node.WorldPosition;
        return m_root.Need(tree.index < m_tabs[0].tree?.index ? "TabsLessDestPos" : "TabsUpDestPos").WorldPosition;
    }

    private void draw(TalentTab tab)
    {
        // Spare slots have no tree.
        if (tab.tree is { } tree)
            tab.setTabEffect(
                tree.index == m_equippedIndex, m_colors.getColor((int)(tree == m_viewed ? TabState.CLICK : tree.state)));
    }

    private sealed class TalentTab(Node slot)
    {
        private readonly Sprite m_bg = slot.Need<Sprite>("bg");
        private readonly Label m_name = slot.Need<Label>("Label");
        private readonly Node m_checked = slot.Need("checked");
        private readonly Node m_notice = slot.Need("notice");
        private readonly Node m_lock = slot.Need("lock");

        public Node node => slot;

        public TalentTabData? tree { get; set; }

        public void setTabEffect(bool isEquipped, Color color)
        {
            m_name.Text = tree!.getInfo().name;
            m_bg.Color = color;
            m_notice.Active = tree.state == TabState.NEED_UNLOCK;
            m_lock.Active = tree.state == TabState.LIMIT;
            m_checked.Active = isEquipped;
        }
    }
}
