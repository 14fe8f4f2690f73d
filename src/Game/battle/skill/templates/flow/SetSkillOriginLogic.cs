namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the running skill count as another one for tags, abilities and cooldowns.</summary>
[Record]
public partial class SetSkillOriginLogic : SkillTemplateLogic
{
    [RowOf<SkillInfo>] public int skillID;

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        if (findAdmittedTarget(skill, data) == null)
            return false;
        skill.setOrigin((ushort)skillID);
        skill.addLog(data, $"setOriginInfo to {skillID}");
        return true;
    }
}
