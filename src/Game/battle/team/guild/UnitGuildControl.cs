public static partial class ProtoC
{
    /// <summary>The guild of a hero, and the guild skills that the hero has learned.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitGuildControl : UnitControlBase, ISaveTail
    {
        public UTF8String name = ""; // empty without a guild
        public UTF8String realName = "";
        public byte guildIcon;

        [NotOnWire] private readonly List<GuildSkillsData> m_skillsData = [];
        [NotOnWire] private GuildControlUpdater? m_updater;

        public override bool isEnabled() => getOwner().isHero();

        public override void open() => attachUpdater();

        public override void openFromBuff() => attachUpdater();

        public override void close() => reset();

        public void reset()
        {
            name = realName = "";
            guildIcon = 0;
            m_skillsData.Clear();
        }

        /// <summary>Replaces all skills. Call <see cref="startDuty"/> afterwards.</summary>
        public void load(List<GuildSkillsData> skillList)
        {
            m_skillsData.Clear();
            foreach (GuildSkillsData skill in skillList)
                changeSingleSkill(skill);
        }

        /// <summary>Learns a skill or changes its level; unknown skills are ignored. Call <see cref="startDuty"/> afterwards.</summary>
        public void changeSingleSkill(GuildSkillsData skill)
        {
            if (GuildSkillDetailInfoReader.getInstance().getItem(skill.skillIndex) == null)
                return;

            // Copied, because the argument belongs to a pooled action.
            if (getGuildSkillData(skill.skillIndex) is { } learned)
                learned.level = skill.level;
            else
                m_skillsData.Add(new GuildSkillsData { skillIndex = skill.skillIndex, level = skill.level });
        }

        public GuildSkillsData? getGuildSkillData(uint id) =>
            m_skillsData.findFirst((byte)id, static (skill, index) => skill.skillIndex == index);

        /// <summary>Has the hero's attributes recalculated from the skills.</summary>
        public void startDuty()
        {
            getOwner().attribute.setDuty();
            m_updater!.setDuty();
            m_updater.setAllDuty();
        }

        public void dumpTail(Message message) => message.pack(m_skillsData);

        public void loadTail(Message message) => message.unpackInto(m_skillsData);

        private void attachUpdater()
        {
            m_updater = new GuildControlUpdater(getOwner());
            m_updater.open();
            getOwner().attribute.addUpdater(m_updater);
        }
    }
}
