namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Speeds up a skill that follows attack or cast speed, by a parameter's value on every run.</summary>
[Record]
public partial class SetSkillSpeedLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findParam(paramID) is { } param)
            skill.context.speedIncrease += param.getValue(0, 0);
        else
            skill.addLog(data, $"skip SetSkillSpeedLogic, because find skillParam:{paramID} failed");
    }
}
