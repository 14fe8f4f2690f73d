namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals a percentage of the damage in the use context as flame damage, which the victim can resist.</summary>
[Record]
public partial class BurnLogic : SkillTemplateLogic
{
    public int percent;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.getUnit(SKILL_TARGET.ST_SELF) is not { } attacker)
            return;

        int damage = percentOf(skill.context.damage, percent) is not 0 and var share ? share : 1;
        var defence = 0;
        DamageHelper.getMagicAvoidInjury(
            skill.getBattle(), skill, attacker, unit, BATTLE_ATTRIBUTE_TYPE.FLAME_DMG_INCREASE, ref defence, subCrticalDmg: 0, out _);
        int taken = PlainDamage.deal(skill, attacker, unit, DamageHelper.getDamage(damage, defence), hidePerform: false);
        PlainDamage.findMeter(unit)?.addMagicDamage(taken, (int)SKILL_DAMAGE_TYPE.SDT_FLAME);
    }
}
