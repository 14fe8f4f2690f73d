using brav.debug.profile;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace brav.vrk.battle.logic.core;

/// <summary>
/// The rules of damage. Every chance is one draw from the battle's generator, hit or not: all clients draw the same
/// numbers in the same order.
/// </summary>
public static partial class DamageHelper
{
    /// <summary>Critical and dodge rates, and the factors of a damage, are in 1/100000.</summary>
    private const int FULL_RATE = 100_000;

    /// <summary>Defences are in 1/10000 of the damage.</summary>
    private const int FULL_DEFENCE = 10_000;

    /// <summary>The purpose of a roll. Rolls without one aren't logged.</summary>
    public enum TRY_RANDOM_TYPE
    {
        TRT_NOTPRINT,
        TRT_CRITICAL,
        TRT_DODGE,
        TRT_RESIST,
    }

    public static bool isHit(RandomGenerator random, int rate, int maxValue, TRY_RANDOM_TYPE type)
    {
        int roll = random.getNextRandomNumber(1, maxValue);
        bool hit = rate >= roll;
        if (type != TRY_RANDOM_TYPE.TRT_NOTPRINT && ProfileModule.getInstance().demageFlag)
            BattleModule.getInstance().getBattle()?.log.addLog(
                BATTLE_LOG_TYPE.BLT_DAMAGE, "result:{0} param=({1},{2},  isCritical = {3})", roll, rate, maxValue, hit);
        return hit;
    }

    /// <summary>Rolls a chance out of a total that may be large. For very large totals, both are divided by 10,000 first.</summary>
    public static bool isHit(RandomGenerator random, int rate, long maxValue, TRY_RANDOM_TYPE type)
    {
        if (maxValue <= int.MaxValue)
            return isHit(random, rate, (int)maxValue, type);
        return rate / 10000 != 0 && isHit(random, rate / 10000, (int)(maxValue / 10000), type);
    }

    /// <summary>Whether the two units face each other.</summary>
    public static bool isFrontHit(BattleUnit attacker, BattleUnit victim)
    {
        (VInt3 a, VInt3 b) = (attacker.location.forward, victim.location.forward);
        return a.x * b.x + a.z * b.z < VInt.Zero;
    }

    /// <summary>Returns the attacker's level for the defence formula, clamped to a range around the victim's level.</summary>
    public static int getAttackCorrectedLevel(BattleUnit? attacker, BattleUnit victim)
    {
        if (attacker == null)
            return victim.getBattle().floor.currentFloor;

        GlobalConfigReader config = GlobalConfigReader.getInstance();
        int attackLevel = attacker.attribute.level;
        int victimLevel = victim.attribute.level;
        return attackLevel > victimLevel
            ? Math.Min(attackLevel, victimLevel + config.attack_level_up_delta_level)
            : Math.Max(attackLevel, victimLevel - config.attack_level_down_delta_level);
    }

    public static int getCriticalRate(BattleUnit attacker, BattleUnit victim)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        AttributeControl attribute = attacker.attribute;
        int forOne = config.hero_crit_translate_critrate_levelup * victim.attribute.level + config.hero_crit_translate_critrate;
        long critValue = (int)attribute.getRunAttribute(CRIT_VALUE);
        int rate = (int)attribute.getBaseAttribute(CRIT_RATE) + config.hero_base_crit_rate
            + 10 * (int)(critValue * 100_000).over(forOne);
        return applyChanges(attribute, CRIT_RATE, victim, rate);
    }

    public static int getDodgeRate(BattleUnit attacker, BattleUnit victim)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        AttributeControl attribute = victim.attribute;
        var dodge = (int)attribute.getRunAttribute(DODGE_VALUE);
        int forAll = dodge + config.hero_dodge_threshold + attacker.attribute.level * config.hero_dodge_threshold_levelup;
        int rate = config.hero_base_dodge_rate + (int)attribute.getBaseAttribute(DODGE_RATE)
            + 10 * (int)(dodge * 10_000L).over(forAll);
        return applyChanges(attribute, DODGE_RATE, victim, getMovingDodgeRate(victim, rate));
    }

    /// <summary>Applies the bonus that an ability gives a moving unit.</summary>
    internal static int getMovingDodgeRate(BattleUnit unit, int rate) =>
        unit.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_MOVE)
            ? unit.ability.getAbilityValue(ABILITY_TYPE.AT_MOVE_DODGE_UP, rate, skill: null, autoReduce: true, context: null)
            : rate;

    /// <param name="victim">A rate that a skill has pinned stays pinned after this unit's death.</param>
    private static int applyChanges(AttributeControl attribute, BATTLE_ATTRIBUTE_TYPE type, BattleUnit victim, int rate)
    {
        if (attribute.attributeChangeLst[(int)type] is not { } change)
            return rate;
        return change.tryGetFixedValue(victim, out int fixedValue) ? fixedValue : Math.Max(0, change.applyTo(rate));
    }
}
