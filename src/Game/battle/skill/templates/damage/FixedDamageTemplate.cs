namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates whose damage comes from the parameter row and attributes alone, without armor or resistances.</summary>
public abstract class FixedDamageTemplate : DamageTemplate
{
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findParam(paramID) is not { } param)
            return;

        using var _ = Pooled.take(out DamageRun hit);
        hit.open(skill, skill.getUnit(attacker), unit, SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_REAL);
        int layer = skill.getLayerIndex();
        long shares = param.getUserShares(hit.attacker, 0, layer) + param.getShare(unit, SkillParamInfo.TARGET_SHARE, 0, layer);
        deal(hit, param.getLeveledValue(skill) + (int)shares);
    }

    protected abstract void deal(DamageRun hit, int damage);

    protected void finish(DamageRun hit, int damage, bool useDamageRate, bool ignoreShield)
    {
        hit.context.forceSetDamage(damage);
        if (!hit.runValueHook(damage, hit.victim.attribute.getTotalHp()))
            return;
        if (useDamageRate)
            damage = hit.applyDamageRate(damage);
        int taken = PlainDamage.deal(hit.skill, hit.attacker, hit.victim, damage, hidePerform, ignoreShield);
        PlainDamage.findMeter(hit.victim)?.addRealDamage(taken);
        PlainDamage.triggerVictimEffects(hit.skill, hit.attacker, hit.victim, taken);
    }
}
