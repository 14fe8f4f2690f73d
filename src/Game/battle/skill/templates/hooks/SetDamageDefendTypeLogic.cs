namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes the type of the current damage part, and with it the resistance that applies.</summary>
[Record]
public partial class SetDamageDefendTypeLogic : SkillTemplateLogic
{
    public SKILL_DAMAGE_TYPE type;
    public SKILL_TARGET attacker;
    public SKILL_TARGET victim;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.context.damageContext is not { } context)
            return;
        context.currentDamage.type = (byte)type;
        if (skill.getUnit(attacker) is { } from && skill.getUnit(victim) is { } to)
            DamageHelper.initDefContext(skill, from, to, type);
    }
}
