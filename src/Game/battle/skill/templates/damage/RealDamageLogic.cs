namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals damage that ignores armor and resistances. The abilities of both sides still apply.</summary>
[Record]
public partial class RealDamageLogic : FixedDamageTemplate
{
    protected override void deal(DamageRun hit, int damage)
    {
        if (hit.victim.isShadow())
            return;
        damage += hit.attacker?.skill.getSkillEnhanceDamage(hit.skill.getOriginConfigID()) ?? 0;
        damage = hit.applyVictimAbilities(hit.applyAttackerAbilities(damage), BATTLE_ATTRIBUTE_TYPE.TOTAL_HP);
        finish(hit, damage, useDamageRate: true, ignoreShield: false);
    }
}
