namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Replaces the damage that a unit is about to take. Works in the scripts that run before it is hurt.</summary>
[Record]
public partial class SetHurtLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (findParam(paramID) is not { } param)
            return;
        unit.skill.hurt = param.getValue(0, 0);
        skill.addLog(data, $"force set hurt to {unit.skill.hurt}");
    }
}
