using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that deal a weapon's physical damage and all its elements in one hit.</summary>
public abstract class WeaponDamageTemplate : FormulaDamageTemplate
{
    protected override SkillUseContext.DAMAGE_LOGIC_TYPE logicType => SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_WEAPON;

    public override bool checkDead(BattleUnit unit) => unit.hasDeadAction();

    /// <summary>Adds one part for each damage type and returns their sum.</summary>
    protected int sumWeapon(DamageRun hit, bool isMainWeapon, bool forbidDefense)
    {
        hit.beginFormula(paramID, hit.attacker);
        for (SKILL_DAMAGE_TYPE type = 0; type < SKILL_DAMAGE_TYPE.SDT_COUNT; type++)
            hit.addWeaponPart(paramID, type, isMainWeapon, forbidDefense);
        int total = hit.sumParts(AT_VICTIM_AFTER_CALC_DAMAGE_RATE_USECOMBINE, withDamageInfo: true);
        if (hit.skill.isLogged)
            hit.victim.addLog("attacker info:{0}\n\t\t\tself info:{1}", hit.dealer!.attribute.ToString(), hit.victim.attribute.ToString());
        return total;
    }

    /// <param name="hp">The range of the roll for the damage-value scripts.</param>
    protected void finish(DamageRun hit, int damage, long hp, bool useDamageRate)
    {
        hit.triggerCriticalEffects();
        if (!hit.runValueHook(damage, hp))
            return;
        hit.triggerElementEffectsByShare(damage);
        hit.applyFormula(useDamageRate ? hit.applyDamageRate(damage) : damage, hit.attacker,
            isResist: false, canMakeAreaDamage: true, hidePerform);
    }
}
