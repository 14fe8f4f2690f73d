namespace brav.vrk.account;

/// <summary>Which skills of the worn equipment the player hasn't looked at yet. Another level counts as another skill.</summary>
public sealed class NewSkillControl
{
    private readonly List<(uint skillID, uint skillLevel)> m_equipSkillDetails = [];
    private readonly HashSet<(uint skillID, uint skillLevel)> m_oldSkillDetails = [];

    public void setupEquipSkills(List<EquipedSkill> skills)
    {
        m_equipSkillDetails.Clear();
        foreach (var skill in skills)
            m_equipSkillDetails.Add((skill.id, skill.level));
    }

    public bool isNewSkill(uint skillID, uint skillLevel) => !m_oldSkillDetails.Contains((skillID, skillLevel));

    /// <summary>Marks a skill as seen.</summary>
    public void push(uint skillID, uint skillLevel) => m_oldSkillDetails.Add((skillID, skillLevel));

    /// <summary>Forgets which skills were seen.</summary>
    public void clear() => m_oldSkillDetails.Clear();

    public bool hasNew()
    {
        foreach (var (skillID, skillLevel) in m_equipSkillDetails)
            if (isNewSkill(skillID, skillLevel))
                return true;
        return false;
    }
}
