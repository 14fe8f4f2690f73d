namespace brav.vrk.battle.logic.skill.etc;

/// <summary>The skills by their ids, and the definitions that are asked for by the path of their file.</summary>
public sealed class SkillReader : DataReader_16<SkillReader, SkillInfoEx>
{
    [Pending]
    public SkillInfoEx? getSkillInfoByPath(string path, byte type) => null;

    [Pending]
    public SkillInfoEx? getSkillInfoByBuff(BuffInfo buffInfo) => null;

    protected override void onInited()
    {
        m_configName = nameof(SkillInfo);
        base.onInited();
    }
}
