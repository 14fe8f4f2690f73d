namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes the critical rate or the enhancement of the current hit, or the skill's damage rate.</summary>
[Record]
public partial class SetDamageCommonContextLogic : SkillTemplateLogic
{
    public SKILL_DAMAGE_COMMON_CONTEXT_TYPE type;
    public ATTRIBUTE_CHANGE_TYPE changeType;
    public int value;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (type <= SKILL_DAMAGE_COMMON_CONTEXT_TYPE.SDCCT_SKILL_DAMAGE_RATE)
            DamageFields.change(skill.context, SKILL_DAMAGE_CONTEXT_TOTAL_TYPE.SDCCT_CRITICAL_RATE + (byte)type, changeType, value);
    }
}
