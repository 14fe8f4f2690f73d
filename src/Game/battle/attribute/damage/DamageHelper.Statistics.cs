namespace brav.vrk.battle.logic.core;

public static partial class DamageHelper
{
    /// <summary>Records a damage in the heroes' statistics. Shadows and summons count for their hero.</summary>
    public static void updateDamageStat(BattleUnit? attacker, BattleUnit victim, int damage)
    {
        if (victim.isHero())
        {
            victim.statistics.hurt += damage;
            victim.checkUnitControl.updateHurt(damage);
        }

        switch ((UNIT_TYPE?)attacker?.type)
        {
            case UNIT_TYPE.HT_HERO:
                attacker!.statistics.damage += damage;
                attacker.checkUnitControl.updateMaxDamage(damage);
                break;
            case UNIT_TYPE.HT_SHADOW:
                if (findUnit(attacker!, attacker!.asShadow().control.owner) is { } owner)
                    owner.statistics.damage += damage;
                break;
            case UNIT_TYPE.HT_WILDLING:
                if (findUnit(attacker!, attacker!.camp.creater) is { } creater && creater.isHero())
                    creater.statistics.damage += damage;
                break;
        }
    }

    /// <summary>Shows each damage type's share of the damage that the victim took.</summary>
    /// <param name="damages">By type of damage.</param>
    public static void saveStatDamage(BattleUnit victim, int[] damages, int resultDamage, int totalBasicDamage)
    {
        if (victim.getControl<Perform_StatDamageControl>() is not { } display)
            return;
        display.addPhysicalDamage(getShare(0));
        for (var type = 1; type < (int)SKILL_DAMAGE_TYPE.SDT_COUNT; type++)
            display.addMagicDamage(getShare(type), type);

        long getShare(int type) => ((long)damages[type] * resultDamage).over(totalBasicDamage);
    }

    private static BattleUnit? findUnit(BattleUnit from, Handle handle) => from.getBattle().unitPool.findActiveObject(handle);
}
