namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals a percentage of the damage in the use context, at least 1.</summary>
[Record]
public partial class RealDamageByContextLogic : SkillTemplateLogic
{
    public int percent;
    public bool hidePerform;
    public SKILL_TARGET attacker;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        int damage = percentOf(skill.context.damage, percent) is not 0 and var share ? share : 1;
        skill.addLog(data, $"do real damage:{skill.context.damage} * {percent}% to {unit}  by context");
        if (skill.isLogged)
            unit.addLog("do real damage {0} to unit: {1} by context", skill.context.damage, unit.ToString());

        using var _ = Pooled.take(out DamageRun hit);
        hit.open(skill, skill.getUnit(attacker), unit, SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_REAL);
        hit.context.forceSetDamage(damage);
        PlainDamage.deal(skill, hit.attacker, unit, damage, hidePerform);
        PlainDamage.findMeter(unit)?.addRealDamage(damage);
    }
}
