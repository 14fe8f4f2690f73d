/*
 * Adds up a part for each damage type of the chosen weapon, runs the sum through the attacker's
 * and then the victim's abilities, and passes the result to finish with the damage rate on.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals the full damage of the main or the off-hand weapon.</summary>
[Record]
public partial class WeaponDamageLogic : WeaponDamageTemplate
{
    public bool isMainWeapon = true;

    protected override void deal(DamageRun hit, SkillParamInfo param)
    {
        int damage = hit.applyAttackerAbilities(sumWeapon(hit, isMainWeapon, forbidDefense: false));
        damage = hit.applyVictimAbilities(damage, BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        finish(hit, damage, hit.victim.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP), useDamageRate: true);
    }
}
