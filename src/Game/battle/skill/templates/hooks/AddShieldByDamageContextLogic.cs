namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a unit a shield of a whole multiple of the triggering hit's amount. It lasts as long as the running buff.</summary>
[Record]
public partial class AddShieldByDamageContextLogic : SkillTemplateLogic
{
    public SKILL_CONTEXT_TYPE contextType;
    [RowOf<SkillParamInfo>] public int paramID; // each full 100 of its value adds the amount once more
    [RowOf<SkillParamInfo>] public int MaxValueParamID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if ((SKILL_TYPE)skill.type != SKILL_TYPE.ST_BUFF)
        {
            debuger.error("AddShieldByDamageContextLogic works only in a buff");
            return;
        }

        if (contextType > SKILL_CONTEXT_TYPE.SCT_FIXED_VALUE)
            return;
        if (DamageAmounts.ofUseContext(skill, contextType) is not { } amount)
            skill.forceStop();
        else if (findParam(paramID) is { } param)
            unit.shield.addShieldByDamage(skill, amount * (param.getValue(0, 0) / 100 + 1), MaxValueParamID);
    }
}
