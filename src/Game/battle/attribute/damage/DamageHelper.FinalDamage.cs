/*
 * Turns the damage of a hit into its final value. AddFinalDamageByAbility collects percentages and
 * flat amounts in one pooled AbilityData, first from the attacker's distance, soul, nearby-enemy
 * and gas bonuses, then from the general final damage ability and the skill's damage context. The
 * bonuses add up and are applied once to the base damage, so they don't multiply each other. The
 * helpers only add to the data, which is why it has to be reset first.
 */
using brav.vrk.battle.logic.ability;
using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.core;

// The attacker's abilities that scale the whole hit.
public static partial class DamageHelper
{
    private const int ENEMY_RADIUS = 11;
    private const int NO_LIMIT = 255;
    private const int SOUL_LIMIT = 300; // percent

    private static readonly MapUnitFetcher.CheckFunc g_testFunc = testFunc;

    /// <summary>
    /// Without an attacker, only the final values in the damage context apply.
    /// </summary>
    public static int AddFinalDamageByAbility(
        BattleUnit? attacker, BattleUnit victim, Skill skill, int damage, AbilityContext? abilityContext)
    {
        Ability.AbilityData data = ClassObjectPool<Ability.AbilityData>.getInstance().get();
        data.reset();
        if (attacker != null)
        {
            getDistanceDamage(attacker, victim, skill, data);
            getSoulDamage(attacker, skill, data, abilityContext);
            getUnparalleledDamage(attacker, data);
            getMagicGesDamage(attacker, data);
            attacker.ability.getAbilityValueForDamage(AT_FINALLY_DAMAGE, data, skill, autoReduce: true, abilityContext);
        }

        SkillUseContext.SkillDamageContext context = skill.getUseContext().damageContext!;
        data.percent += context.finalDamagePercent;
        data.number += context.finalDamageNumber;
        // A forced value replaces the damage and all bonuses. Otherwise damage 200 with 30 percent
        // and a number of 5 gives 200 + 60 + 5 = 265.
        int result = data.isForce ? data.force : damage + (int)((long)data.percent * damage / 100) + data.number;
        ClassObjectPool<Ability.AbilityData>.getInstance().release(data);
        // A negative total becomes 1, while a total of 0 stays 0.
        return result < 0 ? 1 : result;
    }

    /// <summary>Applies the bonus that grows with the distance, from 2 units up to 17.</summary>
    public static void getDistanceDamage(BattleUnit attacker, BattleUnit victim, Skill skill, Ability.AbilityData data)
    {
        int percent = attacker.ability.getAbilityValue(AT_DISTANCE_DAMAGE, 0, skill, autoReduce: true, context: null);
        if (percent == 0)
            return;
        // In thousandths of a unit, less the first 2 units, which earn nothing.
        int distance = (VInt3.Distance(attacker.location.position, victim.location.position) * 1000).AsInt() - 2000;
        // The ability's value is the percentage per unit: at distance 7 with a value of 2, 5000 /
        // 100 * 2 / 10 = 10 percent. Beyond 17 units it stays at 15 times the value.
        if (distance >= 1)
            data.percent += Math.Min(distance, 15000) / 100 * percent / 10;
    }

    /// <summary>Applies the bonus that grows with the number of nearby enemies.</summary>
    public static void getUnparalleledDamage(BattleUnit attacker, Ability.AbilityData data)
    {
        if (attacker.ability.findAbilityByType(AT_UNPARALLELED, autoReduce: true, skill: null) == null)
            return;
        int percent = attacker.ability.getAbilityValue(AT_UNPARALLELED, 100, skill: null, autoReduce: false, context: null);
        // Divides last to keep precision: a value of 100, 3 enemies and a setting of 5 add 15
        // percent.
        data.percent += percent * getUnparalleledCount(attacker) * GlobalConfigReader.getInstance().unparalleled / 100;
    }

    /// <summary>Counts the enemies near a monster. Returns 0 for heroes and the lowest monster rank.</summary>
    public static int getUnparalleledCount(BattleUnit owner)
    {
        // A unit without a map cell has no neighbours to count.
        if (Utils.getCell(owner) is not { } cell)
            return 0;
        MapUnitFetcher.doFetch(owner, cell, ENEMY_RADIUS, g_testFunc, NO_LIMIT, ignoreUnCollideUnit: true);
        // Read the count right after the fetch, since the results belong to the fetcher and not to
        // this call.
        return MapUnitFetcher.results.Count;
    }

    /// <summary>Applies a hero's damage bonus from magic gas.</summary>
    public static void getMagicGesDamage(BattleUnit attacker, Ability.AbilityData data)
    {
        // Each full config amount of gas adds one percent.
        if (attacker.isHero())
            data.percent += attacker.asHero().magicGas.gas.over(GlobalConfigReader.getInstance().magic_gas_damage);
    }

    private static void getSoulDamage(BattleUnit attacker, Skill skill, Ability.AbilityData data, AbilityContext? abilityContext)
    {
        if (attacker.ability.findAbilityByType(AT_MAGIC_SOUL, autoReduce: false, skill) == null || !attacker.isHero())
            return;
        int gasForOne = attacker.ability.getAbilityValue(AT_MAGIC_SOUL, 0, skill, autoReduce: true, abilityContext);
        // The value is the gas needed for one percent. The limit caps this bonus alone, not the
        // sum of all bonuses.
        data.percent += Math.Min(attacker.asHero().magicGas.gas.over(gasForOne), SOUL_LIMIT);
    }

    /// <summary>
    /// The last condition tests the counting unit and not the candidate, so a unit without monster
    /// info gets no matches at all.
    /// </summary>
    private static bool testFunc(BattleUnit origin, BattleUnit? tested) =>
        tested != null && tested != origin && tested.handle != Handle.INVALID && !tested.isDead()
        && origin.camp.getCampRelation(tested) == CAMP_RELATION_TYPE.CRT_ENEMY
        && origin.getMonsterInfo() is { } monster && (MONSTER_RARE_TYPE)monster.type != MONSTER_RARE_TYPE.MRT_LOW;
}
