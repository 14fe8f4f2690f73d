using brav.vrk.battle.logic.core;
using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

/// <summary>The expected damage values were calculated by hand.</summary>
public class DamageTests : BattleFixture
{
    private const uint PARAM = 7;

    private readonly Skill m_skill;
    private readonly SkillUseContext.SkillDamageContext m_context = new();

    public DamageTests()
    {
        Put(new SkillParamInfo
        {
            id = PARAM,
            name = "",
            paramList = rows([150], [10], [0], [(int)FAITH, 20, 255], [50], [255, 255, 255], [0], [255, 255, 255], [0]),
        });
        Put(new ResistanceInfo { id = 400, resistanceList = [0, 0, 1_000_000] });
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        config.hero_armor_dmgdecrease_threshold = 60;
        config.hero_resist_dmgdecrease_threshold = 60;

        m_skill = new Skill(SKILL_TYPE.ST_SKILL) { level = 3, context = new() { damageContext = m_context } };
        m_skill.setBattle(battle);
        hero.location.forward = new VInt3(0, 0, 1);
        monster.location.forward = new VInt3(0, 0, -1);
        set(monster, (ARMOR, 50), (FLAME_RESIST, 50));
        set(hero, (PHYSICAL_MIN_DMG, 100), (PHYSICAL_MAX_DMG, 100), (DEFENSE_IGNORE, 10), (MAGIC_DMG, 20), (FAITH, 8),
            (FLAME_MIN_DMG, 40), (FLAME_MAX_DMG, 40), (FLAME_DMG_INCREASE, 50_000), (FLAME_PIERCE, 10));
    }

    [Theory]
    // 150 % of 100, 20 for the level, half of a faith of at least 20; 40 of 100 points of armor are left: 40 % off.
    [InlineData(SKILL_ATTACK_TYPE.SAT_WEAPON_PHYSICAL, SKILL_DAMAGE_TYPE.SDT_PHYSICAL, 180 * 60 / 100)]
    // (150 % of 40 + 20 for the level) * 1.5; half of it is resisted.
    [InlineData(SKILL_ATTACK_TYPE.SAT_ELEMENT, SKILL_DAMAGE_TYPE.SDT_FLAME, 120 / 2)]
    // (150 + 20 % magic damage + 30 for level and faith) * 1.5; half of it is resisted.
    [InlineData(SKILL_ATTACK_TYPE.SAT_MAGIC_ELEMENT, SKILL_DAMAGE_TYPE.SDT_FLAME, 315 / 2)]
    public void Each_attack_type_applies_its_damage_formula(SKILL_ATTACK_TYPE attack, SKILL_DAMAGE_TYPE type, int damage)
    {
        Assert.Equal(damage, hit(attack, type));
        Assert.Equal(type != SKILL_DAMAGE_TYPE.SDT_PHYSICAL, m_context.isResist);
    }

    [Theory]
    [InlineData(0, 2 * 180 * 60 / 100)]
    [InlineData(5_000, 2 * 180 * 30 / 100)]
    public void A_critical_hit_is_rolled_once_for_all_parts_of_a_hit(int resist, int damage)
    {
        hero.attribute.baseAttribute.critRate = 100_000;
        set(hero, (CRIT_DMAGE, 200_000));
        set(monster, (CRIT_RESIST, resist));
        Assert.Equal(damage, hit(SKILL_ATTACK_TYPE.SAT_WEAPON_PHYSICAL, SKILL_DAMAGE_TYPE.SDT_PHYSICAL));
        long draws = battle.randomGenerator.randomTime;
        DamageHelper.doDamage(m_skill, PARAM, hero, monster, SKILL_DAMAGE_TYPE.SDT_FLAME, SKILL_ATTACK_TYPE.SAT_ELEMENT, null, true, false);
        Assert.Equal(draws + 1, battle.randomGenerator.randomTime); // only the resistance is rolled
        Assert.Equal(2, m_context.damages.Count);
    }

    [Theory]
    [InlineData(30, 1, 150 * 60 / 100)]
    [InlineData(500, 1, 0)]
    [InlineData(30, -1, 180 * 60 / 100)]
    public void Blocking_subtracts_a_fixed_amount_from_frontal_hits_only(int amount, int facing, int damage)
    {
        set(monster, (RESIST_RATE, 100), (RESIST_VALUE, amount));
        monster.location.forward = new VInt3(0, 0, -facing);
        Assert.Equal(damage, hit(SKILL_ATTACK_TYPE.SAT_WEAPON_PHYSICAL, SKILL_DAMAGE_TYPE.SDT_PHYSICAL));
        Assert.Equal(facing == 1, m_context.isBlock);
    }

    [Fact]
    public void Certain_and_impossible_chances_still_consume_a_random_number()
    {
        RandomGenerator random = battle.randomGenerator;
        long draws = random.randomTime;
        Assert.True(DamageHelper.isHit(random, 100_000, 100_000, DamageHelper.TRY_RANDOM_TYPE.TRT_NOTPRINT));
        Assert.False(DamageHelper.isHit(random, 0, 100, DamageHelper.TRY_RANDOM_TYPE.TRT_NOTPRINT));
        Assert.Equal(draws + 2, random.randomTime);
        Assert.False(DamageHelper.isHit(random, 9_999, 3_000_000_000, DamageHelper.TRY_RANDOM_TYPE.TRT_NOTPRINT));
        Assert.Equal(draws + 2, random.randomTime);
    }

    [Theory]
    [InlineData(30, 10, 15)]
    [InlineData(12, 10, 12)]
    [InlineData(1, 20, 15)]
    public void The_level_difference_of_the_attacker_is_clamped(int attack, int victim, int level)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        config.attack_level_up_delta_level = config.attack_level_down_delta_level = 5;
        hero.attribute.level = (ushort)attack;
        monster.attribute.level = (ushort)victim;
        Assert.Equal(level, DamageHelper.getAttackCorrectedLevel(hero, monster));
    }

    [Fact]
    public void Critical_and_dodge_rates_follow_the_attributes_and_their_modifiers()
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        config.hero_dodge_threshold = 300;
        config.hero_crit_translate_critrate = 500;
        set(hero, (CRIT_VALUE, 4));
        set(monster, (DODGE_VALUE, 100));
        Assert.Equal(8_000, DamageHelper.getCriticalRate(hero, monster));
        Assert.Equal(25_000, DamageHelper.getDodgeRate(hero, monster));
        monster.attribute.setAttrChange(DODGE_RATE, 7, -50);
        Assert.Equal(12_506, DamageHelper.getDodgeRate(hero, monster)); // 0.01 is slightly larger in fixed point
    }

    private int hit(SKILL_ATTACK_TYPE attack, SKILL_DAMAGE_TYPE type)
    {
        DamageHelper.initCommonContext(m_skill, PARAM, hero, monster, null);
        DamageHelper.doDamage(m_skill, PARAM, hero, monster, type, attack, null, isMainWeapon: true, forbidDefense: false);
        return m_context.damages[0]!.damage;
    }

    /// <summary>Adds a change to each attribute so that it has exactly the given value.</summary>
    private static void set(BattleUnit unit, params ReadOnlySpan<(BATTLE_ATTRIBUTE_TYPE type, int value)> attributes)
    {
        foreach ((BATTLE_ATTRIBUTE_TYPE type, int value) in attributes)
            unit.attribute.setAttrChange(type, value - (int)unit.attribute.getRunAttribute(type), 0);
    }

    private static List<skilParamList> rows(params List<int>[] rows) => [.. rows.Select(row => new skilParamList { paramListItems = row })];
}
