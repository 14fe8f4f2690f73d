namespace brav.vrk.battle.logic.skill.etc;

public sealed class FinalSkillInfoReader : DataReader<FinalSkillInfoReader, FinalSkillInfo>
{
    private readonly Dictionary<int, FinalSkillInfo> m_finalSkillInfo = [];

    public FinalSkillInfo? getItemBySkillID(int skillID) => m_finalSkillInfo.GetValueOrDefault(skillID);

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            m_finalSkillInfo.TryAdd(row.skillID, row);
    }
}
