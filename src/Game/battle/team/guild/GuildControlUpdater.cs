using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    /// <summary>The root of what guild skills add to a hero's attributes, with one node for each skill of the table.</summary>
    public sealed class GuildControlUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
    {
        private readonly GuildSkillDataUpdater[] m_guildSkills =
            [.. GuildSkillDetailInfoReader.getInstance().getAllItem().Values.Select(row => new GuildSkillDataUpdater(owner, row))];

        public override void open()
        {
            clearChild();
            openChildren(m_guildSkills);
            base.open();
        }

        public void setAllDuty()
        {
            foreach (GuildSkillDataUpdater skill in m_guildSkills)
                skill.setDuty();
        }
    }

    /// <summary>Contributes the attributes of the level at which the hero has learned one guild skill.</summary>
    public sealed class GuildSkillDataUpdater(BattleUnit owner, GuildSkillDetailInfo info) : BaseAttributeUpdater(owner)
    {
        private const string REASON = "公会属性";

        public override void refresh()
        {
            resetData();
            if (m_owner.asHero().guild.getGuildSkillData(info.id) is not { } learned
                || info.levelList.findLevel(learned.level, static item => item.level) is not { } item)
                return;
            foreach (uint attribute in item.attributes)
                if (!appendItemGenerateAttr(attribute, REASON))
                    return;
        }
    }
}
