namespace brav.vrk.guild;

// The guild's four buildings and its skills.
public sealed partial class GuildControl
{
    private readonly List<GuildSkillDetailInfo> m_allSkills = [];

    /// <summary>A building that the server hasn't sent is at level 1.</summary>
    public GuildDevelopmentData getDevelopment(DEVELOPMENT_TYPE type)
    {
        var development = mainInfo.development.Find(entry => entry.type == (byte)type);
        if (development == null)
            mainInfo.development.Add(development = new() { type = (byte)type, level = 1 });
        return development;
    }

    public void setDevelopment(byte type, int level, int time)
    {
        var development = getDevelopment((DEVELOPMENT_TYPE)type);
        (development.level, development.upgradeTime) = (level, time);
    }

    public void setDevelopmentListInfo(List<GuildDevelopmentData> list) =>
        list.ForEach(entry => setDevelopment(entry.type, entry.level, entry.upgradeTime));

    /// <summary>Returns the level in effect: the old one while an upgrade runs, and the highest for one above it.</summary>
    public int getDevelopmentLevel(GuildDevelopmentData data) =>
        Math.Min(data.getLevelAt(time.now()), DevelopmentLevel.getMaxLevel((DEVELOPMENT_TYPE)data.type));

    public int getGuildHunterLevel() => getDevelopment(DEVELOPMENT_TYPE.DET_HUNTING).level;

    public List<GuildSkillDetailInfo> getAllSkills()
    {
        if (m_allSkills.Count == 0)
            m_allSkills.AddRange(GuildSkillDetailInfoReader.getInstance().getAllItem().Values);
        return m_allSkills;
    }

    public GuildSkillDetailInfo? getSkill(int skillIndex) => getAllSkills().Find(skill => skill.id == skillIndex);

    /// <summary>Returns 0 for a skill that the guild hasn't learned, and the highest level for one above it.</summary>
    public int getSkillLevel(GuildSkillDetailInfo info) => Math.Min(findLearnedSkill((int)info.id)?.level ?? 0, info.levelList.Count);

    /// <summary>Whether the skill hall's level is too low for the skill's next level.</summary>
    public bool checkSkillIsLock(GuildSkillDetailInfo info)
    {
        var next = info.levelList[Math.Min(getSkillLevel(info), info.levelList.Count - 1)];
        return getDevelopment(DEVELOPMENT_TYPE.DET_SKILL).level < next.needGuildSkillLevel;
    }

    public void finishSkillLevelUp(int id, int level)
    {
        decGuildCashBySkillLevelUp(id, level - 1);
        if (findLearnedSkill(id) is { } learned)
            learned.level = (byte)level;
        else
            mainInfo.skills.Add(new() { skillIndex = (byte)id, level = (byte)level });
    }

    /// <summary>Deducts the cost of the upgrade from this level to the next. An unknown skill or level costs nothing.</summary>
    public void decGuildCashBySkillLevelUp(int id, int level) =>
        mainInfo.gcash -= getSkill(id)?.levelList.ElementAtOrDefault(level)?.costGcash ?? 0;

    private GuildSkillsData? findLearnedSkill(int id) => mainInfo.skills.Find(skill => skill.skillIndex == id);
}
