/*
 * Checks how AbilityControl turns held abilities into values, which skills and contexts they apply
 * to, and how they are used up, excluded or removed. Most tests build rows, grant them to the
 * monster and query one ability type through ask. A query isn't a plain read: in the logic routine
 * it uses up counted abilities and removes exhausted ones, so the number and order of ask calls
 * matter. The last tests check AbilityCondition on hand-made contexts.
 */
using brav.vrk.battle.logic.ability;
using static ProtoC;
using static ProtoC.ABILITY_CHANGE_TYPE;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.skill;

/// <summary>How abilities modify values, which skills they apply to, and when they end.</summary>
public sealed class AbilityTests : AbilityFixture
{
    private const ABILITY_TYPE ASKED = AT_CRITICAL_DAMAGE;

    private AbilityControl ability => monster.ability;

    /// <summary>
    /// MUL adds a percentage, each MULMUL multiplies on its own and ADD comes last: 200 * 1.5 * 1.2
    /// * 1.1 + 7 = 403. MUL -150 would make the factor negative, but it stops at 0, which leaves
    /// just the 7. SET overrides the other details wherever it stands in the list, and COUNT does
    /// not change the value.
    /// </summary>
    [Theory]
    [InlineData("", 200)]
    [InlineData("MUL 50, MULMUL 20, MULMUL 10, ADD 7", 403)]
    [InlineData("MUL -150, ADD 7", 7)]
    [InlineData("ADD 7, SET 100, MUL 50", 100)]
    [InlineData("COUNT 9", 200)]
    public void Details_combine_by_their_operators(string rows, int value)
    {
        AbilityDetail[] details = [.. rows.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(row => row.Split(' '))
            .Select(row => detail(ASKED, Enum.Parse<ABILITY_CHANGE_TYPE>("ACT_" + row[0]), int.Parse(row[1])))];
        grant(abilityRow(1, details));
        Assert.Equal(value, ask(200));
        // A type that no ability has returns the given value unchanged.
        Assert.Equal(5, ability.getAbilityValue(AT_MP_COST, 5, null, autoReduce: true, null));
    }

    [Fact]
    public void The_lowest_priority_is_applied_last()
    {
        AbilityInfo high = abilityRow(1, detail(ASKED, ACT_SET, 5)), low = abilityRow(2, detail(ASKED, ACT_SET, 9)), lower = abilityRow(3);
        (high.priority, low.priority, lower.priority) = (2, 1, 1);
        grant(low, high, lower);
        // Higher priorities come first, and among equal ones the newest: ability 3 was granted
        // after 2. The values are applied in this order, so the SET of 9 in the last ability wins
        // over the 5.
        Assert.Equal([1u, 3u, 2u], ability.ability.Select(held => held.id));
        Assert.Equal(9, ask(0));
    }

    [Fact]
    public void An_ability_is_used_up_and_removed_only_during_logic()
    {
        AbilityInfo row = abilityRow(1, detail(ASKED, ACT_ADD, 10));
        // Two uses: the first and the last query that return 10 in the logic routine. The two
        // queries in the perform routine between them cost nothing.
        row.count = 2;
        grant(row);
        Assert.Equal(10, ask(0));
        battle.routineType = Battle.ROUTINE_TYPE.RT_PERFORM;
        Assert.Equal((10, 10), (ask(0), ask(0)));
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        Assert.Equal(10, ask(0));
        battle.routineType = Battle.ROUTINE_TYPE.RT_PERFORM;
        // The exhausted ability gives nothing but stays in the list until a query in the logic
        // routine removes it. The tuple runs from left to right, so the list is counted after the
        // query.
        Assert.Equal((0, 1), (ask(0), ability.ability.Count));
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        Assert.Equal((0, 0), (ask(0), ability.ability.Count));
    }

    [Fact]
    public void Attributes_of_both_units_scale_a_value()
    {
        AbilityDetail scaled = detail(ASKED, ACT_ADD, 10);
        // The first pair takes 50 percent of the attacker's armor, the last pair 10 percent of the
        // defender's, and the pair 255, 0 adds nothing here.
        scaled.paramList = [.. new[] { (int)BATTLE_ATTRIBUTE_TYPE.ARMOR, 50, 255, 0, (int)BATTLE_ATTRIBUTE_TYPE.ARMOR, 10 }
            .Select(number => new AbilityParamList { paramListItems = [number] })];
        AbilityInfo first = abilityRow(1, scaled), second = abilityRow(2, detail(AT_MP_COST, ACT_ADD, 0), detail(ASKED, ACT_ADD, 0));
        putRows();
        ability.addAbility(first.id, 1, addtion: 1000);
        // The extra 5000 must not show up in the results: it goes to the first detail, which has
        // another type, and not to the second one that is asked for.
        ability.addAbility(second.id, 1, addtion: 5000);
        hero.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.ARMOR, 40, 0);
        monster.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.ARMOR, 30, 0);
        Assert.Equal(1010, ask(0));
        // The hero's 40 armor gives 20 and the monster's 30 gives 3. Without a context, as in the
        // query before, only 10 + 1000 remain.
        Assert.Equal(1010 + 20 + 3, ask(0, new AbilityContext { attacker = hero, defender = monster }));
    }

    [Fact]
    public void An_element_that_becomes_another_is_not_lost()
    {
        abilityRow(1, detail(AT_FLAME_TO_FLASH, ACT_ADD, 50));
        putRows();
        hero.ability.addAbilityByGm(1);
        AttributeControl attribute = hero.attribute;
        (attribute.baseAttribute.flameMaxDmg, attribute.baseAttribute.flashMaxDmg) = (40, 3);
        // Half of the 40 flame damage moves to flash, 3 + 20 = 23, and flame itself reads 0. A
        // later bonus is converted as well: 3 + (40 + 10) / 2 = 28.
        Assert.Equal((0, 23), (attribute.getRunAttribute(FLAME_MAX_DMG), attribute.getRunAttribute(FLASH_MAX_DMG)));
        attribute.setAttrChange(FLAME_MAX_DMG, 10, 0);
        Assert.Equal((0, 28), (attribute.getRunAttribute(FLAME_MAX_DMG), attribute.getRunAttribute(FLASH_MAX_DMG)));
    }

    [Fact]
    public void An_ability_and_the_buff_that_grants_it_end_together()
    {
        buffRow(5);
        abilityRow(1, detail(ASKED, ACT_ADD, 10)).count = 1;
        putRows();
        addBuff(5);
        Skill buff = monster.buff.findBuff(5)!;
        ability.addAbilityByBuff(1, buff, limitSkill: null);
        // Adding it again from the same buff neither creates a second entry nor stacks uses: the
        // count is still 1.
        ability.addAbilityByBuff(1, buff, limitSkill: null);
        Assert.Single(ability.ability);
        Assert.Equal((10, false), (ask(0), buff.isForceStop));
        ability.addAbilityByBuff(1, buff, limitSkill: null); // exhausted but not yet removed, so it is refilled
        Assert.Equal(10, ask(0));
        // The query that finds the ability exhausted removes it and stops the buff. The query that
        // spent the last use had not done so yet.
        Assert.Equal((0, true), (ask(0), buff.isForceStop));

        addBuff(5);
        step(2);
        addBuff(5);
        ability.addAbilityByBuff(1, monster.buff.findBuff(5)!, limitSkill: null);
        // The other direction: stopping the buff takes its ability away at once, without a step in
        // between.
        monster.buff.forceStopBuff(5);
        Assert.False(ability.hasAbility(1));
        Assert.Equal(0, ask(0));
    }

    [Fact]
    public void An_ability_can_belong_to_one_skill_and_its_scripts()
    {
        buffRow(5);
        abilityRow(1, detail(ASKED, ACT_ADD, 10));
        putRows();
        addBuff(5);
        Skill own = run(probe("own", length: 500))!, other = run(probe("other", length: 500))!;
        // The script is started with own as its parent, and through that link it shares the
        // ability limited to own.
        Skill script = battle.skillPool.addSkillCombine(define(SKILL_TYPE.ST_COMBINE, probe("script", length: 500)), aimed(), own, 1)!;
        ability.addAbilityByBuff(1, monster.buff.findBuff(5)!, own);
        // The ability also applies to the buff that granted it, though that is not the limiting
        // skill; an unrelated skill gets nothing.
        Assert.Equal((10, 10, 0, 10), (ask(0, skill: own), ask(0, skill: script), ask(0, skill: other), ask(0, skill: monster.buff.findBuff(5))));
        Assert.Null(ability.findAbilityByType(ASKED, autoReduce: false, other));
    }

    /// <summary>
    /// A skill needs all effective tags, here 2 and 3, and none of the rejected ones. Without skill
    /// info the tags aren't checked and the ability applies.
    /// </summary>
    [Fact]
    public void Skill_tags_select_the_abilities_that_apply()
    {
        AbilityInfo row = abilityRow(1, detail(ASKED, ACT_ADD, 10));
        (row.rejectTagList, row.effectiveTagList) = ([1], [2, 3]);
        grant(row);
        Assert.Equal(
            (10, 0, 0, 10),
            (askFor(2, 3), askFor(2), askFor(1, 2, 3), ability.getAbilityValueWoLimit(ASKED, 0, null, autoReduce: false, null)));

        int askFor(params ushort[] tags) =>
            ability.getAbilityValueWoLimit(ASKED, 0, new SkillInfo { skillTagList = [.. tags] }, autoReduce: false, null);
    }

    [Fact]
    public void Abilities_with_a_shared_tag_exclude_each_other()
    {
        AbilityInfo first = abilityRow(1), second = abilityRow(2), free = abilityRow(3);
        (first.unionTagList, second.unionTagList) = ([1, 2], [2]);
        grant(first, second, free);
        ability.addAbility(99, 1, 0); // an unknown id
        // The second ability shares tag 2 with the first and is refused, so the one held earlier
        // stays. The unknown id is ignored.
        Assert.Equal([3u, 1u], ability.ability.Select(held => held.id));
    }

    /// <summary>
    /// The ability is held once for each slot that grants it, so removing one item must not end it
    /// for the other.
    /// </summary>
    [Fact]
    public void An_ability_from_two_items_lasts_until_both_are_removed()
    {
        abilityRow(1);
        putRows();
        ability.addAbilityByEquipSlot(EQUIP_SLOT_TYPE.EST_HEAD, 1, 1, 0);
        ability.addAbilityByEquipSlot(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON, 1, 1, 0);
        ability.removeEquipAbility(1, EQUIP_SLOT_TYPE.EST_HEAD);
        Assert.True(ability.hasAbility(1));
        ability.removeEquipAbility(1, EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON);
        Assert.Empty(ability.ability);
    }

    /// <summary>
    /// The chances of abilities with the same script are summed with rateUpValue, and a number is
    /// drawn only if the outcome is open: 60 + 40 is certain, 60 - 60 impossible, and 60 + 39 needs
    /// one draw.
    /// </summary>
    [Theory]
    [InlineData(60, 40, 0)]
    [InlineData(60, 39, 1)]
    [InlineData(60, -60, 0)]
    public void Scripts_of_abilities_add_up_their_chances(int rate, int more, int draws)
    {
        AbilityInfo first = abilityRow(1, detail(AT_HURT_RATE_USECOMBINE, ACT_ADD, rate - 20)), second = abilityRow(2, detail(AT_HURT_RATE_USECOMBINE, ACT_ADD, 20));
        (first.useSkillCombine, second.useSkillCombine, first.count) = ("script", "script", 5);
        grant(first, second);
        long before = battle.randomGenerator.randomTime;
        ability.tryUseSkillCombinByAbility(
            null, AT_HURT_RATE_USECOMBINE, new AbilityContext { attacker = hero, defender = monster, rateUpValue = more, lateRountineTime = 500 }, null);
        Assert.Equal(draws, battle.randomGenerator.randomTime - before);
        // Index 1 is the first ability, since the newest stands in front. It loses one use if the
        // script was triggered and keeps all 5 if not; after a draw the outcome is left unchecked.
        if (draws == 0)
            Assert.Equal(more > 0 ? 4 : 5, ability.ability[1].count);
        if (more != 40)
            return;
        // The script does not run at once but is queued as an action of the ability's owner, with
        // the attacker as its cast target. The delay of 500 becomes an interval of 8.
        BattleAction later = battle.actionPool.getObject(0)!;
        Assert.Equal((monster.handle, 8, "script"), (later.unit, later.body.lateUseCombine.interval, later.body.lateUseCombine.combinePath));
        Assert.Equal(hero.handle, later.body.lateUseCombine.context.body.SKillCastTarget.handle);
    }

    /// <summary>
    /// The buff gives the attacker tag 4. Validate 1 asks for its presence, 0 for its absence. If
    /// the context lacks the target, as with the result skill here, the condition fails either way,
    /// even when absence was asked for.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_CONDITION_TARGET_TYPE.ACTT_ATTACKER, 1, true, false)]
    [InlineData(ABILITY_CONDITION_TARGET_TYPE.ACTT_ATTACKER, 0, false, true)]
    [InlineData(ABILITY_CONDITION_TARGET_TYPE.ACTT_RESULT_SKILLINFO, 1, false, false)]
    [InlineData(ABILITY_CONDITION_TARGET_TYPE.ACTT_RESULT_SKILLINFO, 0, false, false)]
    public void A_tag_condition_checks_for_presence_or_absence(ABILITY_CONDITION_TARGET_TYPE target, byte validate, bool withBuff, bool withoutBuff)
    {
        buffRow(5).skillTagList = [4];
        putRows();
        var condition = new AbilityCondition { type = (byte)ABILITY_CONDITION_TYPE.ACT_TAG, body = { tag = new() { target = (byte)target, tagID = 4, validate = validate } } };
        Assert.Equal(withoutBuff, condition.check(new AbilityContext { attacker = monster }));
        addBuff(5);
        Assert.Equal(withBuff, condition.check(new AbilityContext { attacker = monster }));
        Assert.False(condition.check(new AbilityContext()));
    }

    [Fact]
    public void Conditions_check_the_unit_type_and_the_damage_type()
    {
        var isHero = new AbilityCondition { type = (byte)ABILITY_CONDITION_TYPE.ACT_TYPE, body = { unitType = new() { validate = 1, subType = 255 } } };
        Assert.Equal((true, false), (isHero.check(new() { attacker = hero }), isHero.check(new() { attacker = monster })));

        var isFlame = new AbilityCondition
        {
            type = (byte)ABILITY_CONDITION_TYPE.ACT_DAMAGE_TYPE,
            body = { damageType = new() { target = (byte)ABILITY_CONDITION_TARGET_TYPE.ACTT_SKILL, type = 3, validate = 1 } },
        };
        Skill skill = run(probe("hit", length: 500))!;
        // Without a damage context there is no type to compare, so the condition fails instead of
        // throwing.
        Assert.False(isFlame.check(new() { skill = skill }));
        skill.context.damageContext = new();
        skill.context.damageContext.currentDamage.type = 3;
        Assert.True(isFlame.check(new() { skill = skill }));
        // Real damage matches no damage type, although the current type is still 3.
        skill.context.damageContext.damageLogicType = SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_REAL;
        Assert.False(isFlame.check(new() { skill = skill }));
    }

    private int ask(int value, AbilityContext? context = null, Skill? skill = null) =>
        ability.getAbilityValue(ASKED, value, skill, autoReduce: true, context);

    /// <summary>
    /// Writes the tables first, because granting looks the rows up. The order of the arguments is
    /// the order of granting, which decides the list order among equal priorities.
    /// </summary>
    private void grant(params AbilityInfo[] rows)
    {
        putRows();
        foreach (AbilityInfo row in rows)
            ability.addAbilityByGm(row.id);
    }
}
