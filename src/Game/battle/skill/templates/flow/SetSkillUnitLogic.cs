namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Stores the template's target in one of the skill's unit references, on every frame.</summary>
[Record]
public partial class SetSkillUnitLogic : SkillTemplateLogic
{
    public SKILL_TARGET param;

    public override bool checkDead(BattleUnit unit) => unit.hasDeadAction();

    public override void routine(Skill skill, SkillTemplate data, int deltaTime)
    {
        BattleUnit? unit = skill.getUnit(target);
        skill.setUnit(param, unit?.handle ?? Handle.INVALID);
        skill.addLog(data, $"set skill unit:{param} = {unit?.handle.ToString() ?? "null"}");
    }
}
