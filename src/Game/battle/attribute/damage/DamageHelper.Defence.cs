/*
 * Computes the share of a damage that a victim's defences stop, on a scale where FULL_DEFENCE
 * stops everything. For direct hits, getDef reads the current part from the skill's damage
 * context, has getSubDamage turn armor or elemental resistance into a defence, and combines it
 * with the range, boss and critical resistances. For periodic damage, getMagicAvoidInjury combines
 * the same kinds of resistance from its parameters and the units' attributes. Both draw elemental
 * resistance with getResistRate, which works on two shared lists.
 */
using brav.vrk.battle.logic.ability;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using static ProtoC.SkillUseContext;

namespace brav.vrk.battle.logic.core;

public static partial class DamageHelper
{
    /// <summary>Damage is resisted in steps of this many percent.</summary>
    private const int RESIST_STEP = 25;

    // By type of damage.
    private static readonly BATTLE_ATTRIBUTE_TYPE[] g_resistTypes =
        [ARMOR, FLAME_RESIST, FREEZE_RESIST, FLASH_RESIST, LIGHT_RESIST, DARK_RESIST];

    private static readonly BATTLE_ATTRIBUTE_TYPE[] g_pierceTypes =
        [DEFENSE_IGNORE, FLAME_PIERCE, FREEZE_PIERCE, FLASH_PIERCE, LIGHT_PIERCE, DARK_PIERCE];

    /// <summary>
    /// Scratch list that getResistRate clears and refills, so nothing may rely on its content
    /// between calls.
    /// </summary>
    private static readonly List<RandomItem<int>> g_resistSteps = [];
    private static readonly List<int> g_tmpResistRateList = [];

    /// <summary>Returns the damage that remains after a defence.</summary>
    public static int getDamage(int dmg, int def) => (int)((long)(FULL_DEFENCE - def) * dmg / FULL_DEFENCE);

    /// <summary>Returns the victim's defence against the current damage part.</summary>
    public static int getDef(Skill skill, BattleUnit attacker, BattleUnit victim, AbilityContext? abilityContext)
    {
        (int byRange, int byRarity) = getDistanceAndRarityResist(skill, attacker, victim);
        // Run this once per part, because it can draw a random number, lower the part's armor and
        // set isResist.
        int reduction = getSubDamage(skill, victim, attacker, abilityContext);
        // The shares that pass are multiplied: defences of 50% and 20% let 50% * 80% = 40%
        // through, which makes 60% and not 70%.
        int passes = (FULL_DEFENCE - reduction) * (FULL_DEFENCE - byRange) / FULL_DEFENCE;
        passes = passes * (FULL_DEFENCE - byRarity) / FULL_DEFENCE;
        // calcDamage sets this to 0 if the hit isn't critical, so the critical state must be
        // decided before the defence.
        int critical = skill.getUseContext().damageContext!.subCrticalDmg;
        return FULL_DEFENCE - (FULL_DEFENCE - critical) * passes / FULL_DEFENCE;
    }

    /// <summary>Returns the defence from armor or elemental resistance against the current damage part.</summary>
    public static int getSubDamage(Skill skill, BattleUnit victim, BattleUnit attacker, AbilityContext? abilityContext)
    {
        SkillDamageContext context = skill.getUseContext().damageContext!;
        SkillDamage part = context.currentDamage;
        bool isPhysical = (SKILL_DAMAGE_TYPE)part.type == SKILL_DAMAGE_TYPE.SDT_PHYSICAL;
        if (isPhysical)
        {
            int master = attacker.ability.getAbilityValue(ABILITY_TYPE.AT_WEAPONS_MASTER, 0, skill, autoReduce: true, abilityContext);
            // The result is written back to the part: armor 200 with a value of 25 becomes 150.
            if (master != 0 && master <= 100)
                part.resist = part.resist * (100 - master) / 100;
        }

        int level = getAttackCorrectedLevel(attacker, victim);
        // Pierce beyond the resistance is lost. It doesn't turn into extra damage.
        int resist = Math.Max(0, part.resist - part.pierce);
        if (!isPhysical)
        {
            int percent = getResistRate(getExpectedResist(resist, level), skill.getBattle().randomGenerator);
            // A draw of 25 percent lowers the damage but isn't flagged as resisted. The flag needs
            // 50 or more.
            context.isResist = percent > RESIST_STEP;
            return percent * 100;
        }

        GlobalConfigReader config = GlobalConfigReader.getInstance();
        // Armor has diminishing returns: if the config terms add up to 300, armor 100 stops 100 /
        // 400 of the damage and armor 300 stops half.
        int forAll = config.hero_armor_dmgdecrease_threshold + resist + config.hero_armor_dmgdecrease_threshold_levelup * level;
        return (int)((long)resist * FULL_DEFENCE).over(forAll);
    }

    /// <summary>Draws how much of a damage is resisted, in percent.</summary>
    /// <param name="expectFlameResist">The expected resistance, in thousandths.</param>
    public static int getResistRate(uint expectFlameResist, RandomGenerator random)
    {
        if (ResistanceReader.getInstance().getItem(expectFlameResist) is not { } chances)
            return 0;

        g_resistSteps.Clear();
        for (var step = 0; step < chances.resistanceList.Count; step++)
            g_resistSteps.Add(new(step, chances.resistanceList[step]));
        g_tmpResistRateList.Clear();
        RandomHelper.getItemsByWeight(g_resistSteps, 1, random, repeat: true, g_tmpResistRateList);
        // The index of the drawn weight is the number of steps, so index 3 means 75 percent.
        return g_tmpResistRateList.Count == 0 ? 0 : g_tmpResistRateList[0] * RESIST_STEP;
    }

    /// <summary>Computes the defence against periodic damage.</summary>
    /// <param name="type">The attribute that increases the element's damage.</param>
    /// <param name="def">In: the percentage resisted, for damage without an element. Out: the defence.</param>
    public static void getMagicAvoidInjury(
        Battle battle, Skill skill, BattleUnit attacker, BattleUnit victim, BATTLE_ATTRIBUTE_TYPE type, ref int def,
        int subCrticalDmg, out bool isResist)
    {
        (int byRange, int byRarity) = getDistanceAndRarityResist(skill, attacker, victim);
        // Physical stands for "no element" here. It stays if the attribute belongs to no element,
        // and def then keeps the caller's percentage.
        var damageType = SKILL_DAMAGE_TYPE.SDT_PHYSICAL;
        getDamageTypeByAttributeType(ref damageType, type);
        if (damageType != SKILL_DAMAGE_TYPE.SDT_PHYSICAL)
        {
            int resist = Math.Max(0, get(victim, g_resistTypes[(int)damageType]) - get(attacker, g_pierceTypes[(int)damageType]));
            def = getResistRate(getExpectedResist(resist, getAttackCorrectedLevel(attacker, victim)), battle.randomGenerator);
        }

        // Must be read before def changes from a percentage to the final defence below.
        isResist = def > 0;
        int passes = (FULL_DEFENCE - def * 100) * (FULL_DEFENCE - byRange) / FULL_DEFENCE;
        passes = passes * (FULL_DEFENCE - byRarity) / FULL_DEFENCE;
        def = FULL_DEFENCE - passes * (FULL_DEFENCE - subCrticalDmg) / FULL_DEFENCE;
    }

    private static uint getExpectedResist(int resist, int level)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        int forAll = config.hero_resist_dmgdecrease_threshold + resist + config.hero_resist_dmgdecrease_threshold_levelup * level;
        // The result is the row to look up in getResistRate: resistance 100 with config terms of
        // 300 gives 100 * 1000 / 400 = 250.
        return (uint)(resist * 1000).over(forAll);
    }

    private static (int byRange, int byRarity) getDistanceAndRarityResist(Skill skill, BattleUnit attacker, BattleUnit victim)
    {
        // Dividing by 10 brings the attribute to the scale of a defence, where one percent is 100.
        int byRange = get(victim, skill.hasTag(SKILL_TAG_TYPE.STT_MELEE) ? SHORT_RANGE_DMG_RESIST : LONG_RANGE_DMG_RESIST) / 10;
        return (byRange, attacker.isBoss() ? get(victim, ELITE_RANGE_DMG_RESIST) / 10 : 0);
    }
}
