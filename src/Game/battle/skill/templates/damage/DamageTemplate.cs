namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that deal damage by a row of the parameter table.</summary>
[Record]
public abstract partial class DamageTemplate : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;
    public bool hidePerform;
    public SKILL_TARGET attacker;
}
