namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts a combine script on every run, with the skill's context and the unit as trigger.</summary>
[Record]
public partial class UseSkillCombineLogic : SkillTemplateLogic
{
    public string template = "";

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        using var _ = Pooled.take(out SkillUseContext context);
        context.copyFrom(skill.context);
        context.trigger = unit.handle;
        if (unit.skill.useSkillCombine(template, context, skill, level: 1) is not { } script)
        {
            skill.addLog(data, $"{unit} use skillcombine:{template}");
            return;
        }
        skill.addLog(data, $"{unit} use skillcombine:{template} {script.handle}");
        script.addLog(null, $"called by skill {skill.handle}");
    }
}
