using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.handbook;

namespace game.ui.uidata.guild;

/// <summary>The dialog of the guild's skills and their summed bonuses. A skill is raised in its tip.</summary>
public sealed class GuildSkillPanel : GuildPane
{
    private readonly GuildList<GuildSkillDetailInfo[]> m_skillGroups;
    private readonly GuildList<string> m_attributeUI;
    private readonly int m_perGroupChildCount;

    /// <summary>The skill that was tapped last, and its tip's position.</summary>
    private (GuildSkillDetailInfo skill, Vector3 position)? m_clicked;

    public GuildSkillPanel(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_skillGroups = new(root.Need("List"), row => new SkillGroup(row, this));
        m_attributeUI = new(root.Need("Bonuses"), static row => new BonusRow(row));
        m_perGroupChildCount = root.Need("List/View/Rows").Children[0].Children.Count;
        root.OnClick("Close", () =>
        {
            BagUIUtils.hideTip();
            onClose();
        });
    }

    public void show()
    {
        setActive(true);
        m_clicked = null;
        updateGuildSkillPanel();
    }

    public void updateGuildSkillPanel()
    {
        m_skillGroups.setData(guild.getAllSkills().Chunk(m_perGroupChildCount));
        m_attributeUI.setData(describeBonuses());
    }

    /// <summary>Shows the new level in the open tip. One that was closed would come back over the next skill.</summary>
    public void updateTip()
    {
        if (BagUIUtils.getShownTip() == Tip.GuildSkill)
            clickSkill();
    }

    /// <summary>Shows the tip of the skill that was tapped last.</summary>
    private void clickSkill()
    {
        if (m_clicked is var (skill, position))
            BagUIUtils.showTip(Tip.GuildSkill, skill, position);
    }

    /// <summary>Sums up what the guild's skills give at their levels. Described bonuses are in the order of their ids.</summary>
    private static List<string> describeBonuses()
    {
        var levels = guild.getAllSkills()
            .Select(static skill => skill.levelList.ElementAtOrDefault(guild.getSkillLevel(skill) - 1))
            .OfType<GuildSkillLevelItem>();
        var summary = new BonusSummary(joinsRanges: true);
        foreach (var level in levels.OrderBy(static level => level.descID))
            summary.add(level.descID, level.value, level.attributes);
        return summary.getLines();
    }

    private sealed class SkillGroup(Node row, GuildSkillPanel panel) : IGuildRow<GuildSkillDetailInfo[]>
    {
        public void setUI(GuildSkillDetailInfo[] skills, int index)
        {
            foreach (var (column, cell) in row.Children.Index())
            {
                var record = column < skills.Length ? BagUIUtils.findSkill(skills[column].skillID) : null;
                cell.Active = record != null;
                if (record != null)
                    showSkill(cell, skills[column], record);
            }
        }

        private void showSkill(Node cell, GuildSkillDetailInfo skill, SkillInfo record)
        {
            var level = guild.getSkillLevel(skill);
            cell.Need<Sprite>("Icon").SpriteName = record.icon;
            cell.Need<Label>("Name").Text = level == 0 ? $"{record.name}" : $"{record.name} Lv{level}";
            cell.Need("Lock").Active = guild.checkSkillIsLock(skill);
            Listener.Of(cell).Clicked = _ =>
            {
                panel.m_clicked = (skill, cell.WorldPosition);
                panel.clickSkill();
            };
        }
    }

    private sealed class BonusRow(Node row) : IGuildRow<string>
    {
        private readonly Label m_label = row.Need<Label>("Text");

        public void setUI(string text, int index) => m_label.Text = text;
    }
}
