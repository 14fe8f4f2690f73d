namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Ends the running skill as soon as the template's conditions hold.</summary>
[Record]
public partial class StopCurrentSkillLogic : SkillTemplateLogic
{
    public override bool doRoutine(Skill skill, SkillTemplate data, int deltaTime)
    {
        if (findAdmittedTarget(skill, data) == null)
            return false;
        skill.addLog(data, "force stop self");
        skill.forceStop();
        return true;
    }
}
