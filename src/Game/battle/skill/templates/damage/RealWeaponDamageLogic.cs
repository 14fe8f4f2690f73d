namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals the main weapon's damage, optionally without the attacker's bonuses or the victim's defence.</summary>
[Record]
public partial class RealWeaponDamageLogic : WeaponDamageTemplate
{
    public bool forbidAttack;
    public bool forbidDefense;

    protected override void deal(DamageRun hit, SkillParamInfo param)
    {
        int damage = sumWeapon(hit, isMainWeapon: true, forbidDefense);
        if (!forbidAttack)
            damage = hit.applyAttackerAbilities(damage);
        if (!forbidDefense)
            damage = hit.applyVictimAbilities(damage, BATTLE_ATTRIBUTE_TYPE.TOTAL_HP);
        finish(hit, damage, Math.Min(hit.victim.attribute.getTotalHp(), int.MaxValue), useDamageRate: !forbidAttack);
    }
}
