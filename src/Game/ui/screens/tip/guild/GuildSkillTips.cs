using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A guild skill with its current and next level. The guild leader can level it up here.</summary>
public sealed class GuildSkillTips : BaseTips<GuildSkillDetailInfo>
{
    private readonly Label m_name_lbl;
    private readonly Label m_level_lbl;
    private readonly Label m_curAttr_lbl;
    private readonly Label m_nextAttr_lbl;
    private readonly Label m_needGuildCash_lbl;
    private readonly Label m_needGuildSkillLevel_lbl;
    private readonly Node m_levelUp_go;

    // The next level of the last skill shown that had one.
    private int m_costCash;
    private uint m_needSkillLevel;
    private byte m_skillIndex;

    public GuildSkillTips(Node go) : base(go)
    {
        var info = m_info.Node;
        m_name_lbl = info.Need<Label>("name");
        m_level_lbl = info.Need<Label>("name/level");
        m_curAttr_lbl = info.Need<Label>("curAttr");
        m_nextAttr_lbl = info.Need<Label>("nextAttr");
        m_needGuildCash_lbl = info.Need<Label>("needGuildCash/count");
        m_needGuildSkillLevel_lbl = info.Need<Label>("needSkillLevel/count");
        m_levelUp_go = info.onOffer("needSkillLevel/levelUp", () => (m_skillIndex, m_costCash), onLevelUp);
        go.OnClick("close", BagUIUtils.hideTip);
    }

    protected override void resetActive()
    {
        base.resetActive();
        m_level_lbl.Node.Active = false;
    }

    protected override void setData(GuildSkillDetailInfo data)
    {
        if (LocalPlayer.account?.guildControl is not { } guild || BagUIUtils.findSkill(data.skillID) is not { } skill)
            return;
        setLine(m_name_lbl, skill.name);
        int level = guild.getSkillLevel(data);
        if (level > 0)
            showCurrentLevel(level, data.levelList);
        if (level < data.levelList.Count)
            showNextLevel((byte)data.id, data.levelList[level], guild);
    }

    private void showCurrentLevel(int level, List<GuildSkillLevelItem> levels)
    {
        setLine(m_level_lbl, $"Lv:{level}");
        if (levels.Take(level).LastOrDefault() is not { } current)
            return;
        m_builder.addCurrentHeading(isMaxLevel: level == levels.Count);
        m_builder.addEffect(current.descID, current.value, current.attributes);
        buildText(m_curAttr_lbl);
    }

    private void showNextLevel(byte skillIndex, GuildSkillLevelItem next, GuildControl guild)
    {
        m_skillIndex = skillIndex;
        m_costCash = next.costGcash;
        m_needSkillLevel = next.needGuildSkillLevel;
        m_builder.addNextHeading();
        m_builder.addEffect(next.descID, next.value, next.attributes);
        buildText(m_nextAttr_lbl);
        setLine(m_needGuildCash_lbl, $"{m_costCash}");
        m_needGuildCash_lbl.Color = canPay(guild) ? Color.White : BagUIUtils.LACKCOLOR;
        setLine(m_needGuildSkillLevel_lbl, $"{m_needSkillLevel}");
        m_levelUp_go.Active = guild.isPresident();
    }

    private bool canPay(GuildControl guild) => guild.selfInfo.mainInfo.gcash >= m_costCash;

    private void onLevelUp()
    {
        if (LocalPlayer.account?.guildControl is not { } guild)
            return;
        if (!canPay(guild))
            Toast.low(TipsStringTable.GuildCashLess);
        else if (guild.getDevelopment(DEVELOPMENT_TYPE.DET_SKILL).level < m_needSkillLevel)
            Toast.low(TipsStringTable.GuildSkillLess);
        else if (!CommandModule.getInstance().hasCommand<GuildSkillLevelUp>(waiting => waiting.isAbout(m_skillIndex)))
            Requests.send(new GuildSkillLevelUp(m_skillIndex));
    }
}
