namespace brav.vrk.battle.logic.skill;

/// <summary>What a skill does: its row of the skill table, and the templates of its definition file.</summary>
public class SkillInfoEx : Packable
{
    private SkillInfo m_info = new();

    public SkillInfo getInfo() => m_info;

    public void dump(Message message) => message.pack(m_info);

    public void load(Message message) => message.unpack(ref m_info!);
}
