using System.Numerics;
using brav.vrk.account;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using static game.ui.uidata.talent.TalentUIData;
using TalentNode = game.ui.uidata.talent.TalentUIData.TalentTypeData.TalentInfo;

namespace game.ui.uidata.talent;

/// <summary>Draws a tree's talents, one column for each type, with a line from each prerequisite.</summary>
internal sealed class TalentTreeView
{
    private const int TIP_WIDTH = 554;
    private const int ITEM_HALF_WIDTH = 50;

    /// <summary>Indexed by <see cref="TALENT_TYPE"/>.</summary>
    private static readonly string[] s_columnNames = ["red", "yellow", "blue"];

    private readonly GrowingRows<TalentItem>[] m_talentTypes;
    private readonly GrowingRows<LineUI> m_lineUIList;
    private readonly Node m_effect;

    /// <summary>The node whose tip was opened last.</summary>
    private TalentNode? m_tipNode;

    public TalentTreeView(Node root, Node effect)
    {
        m_effect = effect;
        m_talentTypes = [.. s_columnNames.Select(column => new GrowingRows<TalentItem>(root.Need(column), bindItem))];
        m_lineUIList = new GrowingRows<LineUI>(root.Need("LineGroup"), static (line, _) => new LineUI(line));
    }

    public void showTalentTree(TalentTabData? tree, Character character)
    {
        for (var type = 0; type < m_talentTypes.Length; type++)
            m_talentTypes[type].show(tree?.talentDatas[type].infoList ?? [],
                (item, node) => item.setData(node, checkMeetConditions(node, character)));
        m_lineUIList.show(tree == null ? [] : findLinks(tree), (line, link) =>
        {
            var isLit = character.talentControl.checkMeetPreviousCondition(link.condition);
            line.setData(getPosition(link.from), getPosition(link.to), isLit);
        });
    }

    /// <summary>Plays the effect on the talent that was just raised, and shows its new level in the open tip.</summary>
    public void showLevelUp()
    {
        var raised = m_talentTypes.SelectMany(static column => column.shown).FirstOrDefault(item => item.data == m_tipNode);
        if (raised == null)
            return;
        m_effect.WorldPosition = raised.node.WorldPosition;
        UIParticle.playParticle(m_effect, UIParticle.Type.ACTIVE);
        // A tip that was closed would come back over the next talent.
        if (BagUIUtils.getShownTip() == Tip.Talent)
            clickTalentTips(raised);
    }

    private static Vector2 getPosition(TalentNode node) => new(node.talent.position.x, node.talent.position.y);

    /// <summary>A prerequisite outside the tree, or one of the character's level, has no line.</summary>
    private static List<(TalentNode from, TalentNode to, PreviousCondition condition)> findLinks(TalentTabData tree) =>
    [
        .. from node in tree.nodes
           from condition in node.talent.conditions
           where condition.type == (byte)PREVIOUSCONDITION_TYPE.PCT_TALENT
           join source in tree.nodes on condition.body.talent.talentID equals source.talent.talentID
           select (source, node, condition),
    ];

    /// <summary>A node is lit when its prerequisites hold, and so do the conditions of its next level if it has one.</summary>
    private static bool checkMeetConditions(TalentNode node, Character character) =>
        node.talent.conditions.All(character.talentControl.checkMeetPreviousCondition)
        && character.conditionCheckControl.checkCondition(
            node.getInfo().levelList.ElementAtOrDefault(node.level)?.conditions ?? []);

    private TalentItem bindItem(Node go, int index)
    {
        var item = new TalentItem(go);
        go.OnClick("", () => clickTalentTips(item));
        return item;
    }

    /// <summary>Opens the tip beside the node, towards the middle of the tree.</summary>
    private void clickTalentTips(TalentItem item)
    {
        m_tipNode = item.data;
        int side = item.node.LocalPosition.X > 0 ? -1 : 1;
        Vector3 tipPos = item.node.ToWorld(new Vector3(side * (ITEM_HALF_WIDTH + (TIP_WIDTH / 2)), ITEM_HALF_WIDTH, 0));
        BagUIUtils.showTip(Tip.Talent, item.data, tipPos);
    }

    private sealed class TalentItem(Node go)
    {
        private readonly Label m_name_lbl = go.Need<Label>("Level");
        private readonly Label m_level_lbl = go.Need<Label>("Count");
        private readonly Node m_activeTalent_go = go.Need("dark_star_00");
        private readonly Node m_nativeTalent_go = go.Need("dark_star");

        public Node node => go;

        public TalentNode? data { get; private set; }

        public void setData(TalentNode talent, bool isLit)
        {
            data = talent;
            go.LocalPosition = new Vector3(getPosition(talent), 0);
            m_name_lbl.Text = talent.getInfo().name;
            m_level_lbl.Text = $"{talent.level}/{TalentInfoReader.getInstance().getMaxLevel(talent.talent.talentID)}";
            m_activeTalent_go.Active = isLit;
            m_nativeTalent_go.Active = !isLit;
        }
    }

    private sealed class LineUI(Node go)
    {
        private readonly NodeLine m_dark = go.Need<NodeLine>("dark_Line");
        private readonly NodeLine m_lit = go.Need<NodeLine>("dark_star_00_line");

        public void setData(Vector2 from, Vector2 to, bool isLit)
        {
            m_lit.Node.Active = isLit;
            m_dark.Node.Active = !isLit;
            (isLit ? m_lit : m_dark).setEnds(from, to);
        }
    }
}
