namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Stores the amount of the triggering hit in one of the four base fields of the current damage part.</summary>
[Record]
public partial class SetDamageContextByDamageInfoLogic : SkillTemplateLogic
{
    public SKILL_DAMAGE_CONTEXT_TYPE type;
    public SKILL_CONTEXT_TYPE contextType;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.context.damageInfo != null
            && type <= SKILL_DAMAGE_CONTEXT_TYPE.SDCT_CONFPER
            && DamageAmounts.ofDamageInfo(skill, contextType) is { } amount)
            DamageFields.change(skill.context, (SKILL_DAMAGE_CONTEXT_TOTAL_TYPE)type, ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE, amount);
    }
}
