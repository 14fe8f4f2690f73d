using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.handbook;
using static game.ui.uidata.talent.TalentUIData;
using static ProtoC.TALENT_TYPE;

namespace game.ui.uidata.talent;

/// <summary>The two summaries: the viewed tree's red and blue talents, and the yellow talents of all trees.</summary>
internal sealed class TalentAttributeGroup(Node root)
{
    private readonly TalentAttributeUI m_current = new(root.Need("CurrentAttribute"));
    private readonly TalentAttributeUI m_yellow = new(root.Need("YellowAttribute"));

    /// <param name="isUsed">The viewed tree is the equipped one.</param>
    public void updateUI(IEnumerable<TalentTabData> trees, TalentTabData? viewed, bool isUsed)
    {
        m_current.updateUI(
            sumUp(viewed == null ? [] : [viewed.talentDatas[(int)TT_RED], viewed.talentDatas[(int)TT_BLUE]]), isUsed);
        m_yellow.updateUI(sumUp(trees.Select(static tree => tree.talentDatas[(int)TT_YELLOW])), isUsed: true);
    }

    public void hideHelpBox()
    {
        m_current.hideHelpBox();
        m_yellow.hideHelpBox();
    }

    /// <summary>A talent gives what its highest learned level gives, and the extras of all its levels whose affixes the hero has.</summary>
    private static List<string> sumUp(IEnumerable<TalentTypeData> columns)
    {
        var summary = new BonusSummary(joinsRanges: true);
        foreach (TalentTypeData.TalentInfo node in columns.SelectMany(static column => column.infoList))
        {
            List<LevelInfo> learned = node.getInfo().levelList.FindAll(row => row.level <= node.level);
            if (learned is [.., var highest])
                summary.add(highest.descID, highest.value, highest.attributes);
            foreach (AffixConditions extra in learned.Select(static row => row.affixConditions))
            {
                if (extra is { affixConditionType: not -1, affixs: [var first, ..] }
                    && BattleUIUtils.checkFitAffix(extra.affixConditionType, extra.affixs))
                    summary.addAttributes([first.affixAttrID]);
            }
        }

        return summary.getLines();
    }

    private sealed class TalentAttributeUI
    {
        private readonly ColorsComponent m_currentColors;
        private readonly VrkHelpBox m_helpbox;
        private readonly Node m_attr_go;
        private readonly Label m_attr_lbl;
        private readonly Sprite m_attrBg_sp;
        private readonly Panel m_panel;
        private readonly Vector2 m_srcClipOffset;
        private readonly Vector3 m_srcPos;

        public TalentAttributeUI(Node go)
        {
            m_currentColors = go.Need<ColorsComponent>();
            m_helpbox = new VrkHelpBox(go.Need("Guide"));
            m_panel = go.Need<Panel>("Scroll View");
            m_attr_go = go.Need("Scroll View/Attribute");
            m_attr_lbl = m_attr_go.Need<Label>("Label");
            m_attrBg_sp = m_attr_go.Need<Sprite>("Label/bg");
            m_srcClipOffset = m_panel.ClipOffset;
            m_srcPos = m_panel.Node.LocalPosition;
            go.OnClick("Help", m_helpbox.toggle);
        }

        public void hideHelpBox() => m_helpbox.setActive(false);

        public void updateUI(List<string> lines, bool isUsed)
        {
            m_attrBg_sp.Color = m_currentColors.getColor(isUsed ? 1 : 0);
            m_attr_go.Active = lines.Count > 0;
            m_attr_lbl.Text = string.Join("\n\n", lines.Select(static line => "·" + line));
            m_panel.ClipOffset = m_srcClipOffset;
            m_panel.Node.LocalPosition = m_srcPos;
        }
    }
}
