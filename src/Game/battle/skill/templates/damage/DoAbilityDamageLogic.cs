namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals damage derived from the hit that triggered the script.</summary>
[Record]
public partial class DoAbilityDamageLogic : DamageTemplate
{
    public SKILL_DAMAGE_TYPE damageType; // for the damage meter; SDT_COUNT for the type of the triggering hit
    public SKILL_CONTEXT_TYPE damageRef;
    public int percent = 100; // a divisor: 50 doubles the damage

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.getUnit(attacker) is not { } from || getReference(skill, data) is not { } reference)
            return;

        using var _ = Pooled.take(out DamageInfo info);
        info.damage = (int)(reference * 100L).over(percent);
        info.attacker = from;
        int taken = unit.attribute.onDamage(skill, info, hidePerform);
        addToMeter(skill, unit, taken);
        PlainDamage.triggerVictimEffects(skill, from, unit, taken);
    }

    private int? getReference(Skill skill, SkillTemplate data)
    {
        if (damageRef != SKILL_CONTEXT_TYPE.SCT_FIXED_VALUE)
            return DamageAmounts.ofDamageInfo(skill, damageRef);
        int? value = findParam(paramID)?.getValue(0, 0);
        if (value == null)
            skill.addLog(data, $"skip DoAbilityDamageLogic, because find skillParam:{paramID} failed");
        return value;
    }

    private void addToMeter(Skill skill, BattleUnit victim, int taken)
    {
        if (PlainDamage.findMeter(victim) is not { } meter)
            return;
        int type = damageType == SKILL_DAMAGE_TYPE.SDT_COUNT
            ? skill.context.damageInfo?.damageContext?.getDamageType() ?? 0
            : (int)damageType;
        if (type == (int)SKILL_DAMAGE_TYPE.SDT_PHYSICAL)
            meter.addPhysicalDamage(taken);
        else
            meter.addMagicDamage(taken, type);
    }
}
