/*
 * Applies buffs, attribute changes and unit states to the monster or hero and checks the values
 * both while they last and after they end. Parameter rows are created first, putTables makes them
 * available, and only then are buffs defined and skills run. As the start plays the first frame at
 * 66, a template of length 100 is active after run or cast and gone after one step. Several tests
 * change a condition or an ability between two frames to see that the end still undoes what the
 * beginning did.
 */
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.skill.templates;

/// <summary>Buffs, attribute changes and unit states: whatever a template applies while it runs must be gone afterwards.</summary>
public sealed class BuffTemplateTests : TemplateFixture
{
    private long armor => monster.attribute.getRunAttribute(ARMOR);

    [Fact]
    public void An_attribute_change_follows_the_layers_of_its_buff_and_ends_with_it()
    {
        buffRow(1);
        // One value for each layer. The second row belongs to the buff and gives it a lifetime of
        // 200.
        int values = param([10, 20, 30]), buff = timedParam(200, [1], [1]);
        putTables();
        defineBuff(1, onTarget(new SetAttributeLogic { paramID = values, attributeType = ARMOR }));
        List<long> seen = [];

        for (var layer = 1; layer <= 2; layer++)
        {
            // Adding the buff again raises it to layer 2, where 20 replaces the 10 of layer 1; a
            // sum would show 30.
            run(onTarget(new AddBuffLogic { paramID = buff }));
            step();
            seen.Add(armor);
        }
        // Four frames take 264, more than the lifetime of 200, even if it began again with the
        // second layer.
        step(4);

        Assert.Equal([10, 20, 0], [.. seen, armor]);
    }

    [Fact]
    public void A_change_is_withdrawn_even_if_its_condition_fails_at_the_end()
    {
        var vote = new Vote(TEMPLATE_ROUTINE_INFO.TRI_NORMAL, 1);
        cast(onTarget(new SetAttributeByOwnerLogic { paramID = param([10]), attributeType = ARMOR, length = 100, m_components = [vote] }));
        Assert.Equal(10, armor);

        // The condition now refuses the template in the very frame in which it ends, at 132.
        // Leaving must take back the 10 all the same.
        vote.vote = TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP;
        step();

        Assert.Equal(0, armor);
    }

    [Fact]
    public void A_skipped_fixed_value_leaves_another_of_the_same_skill_in_place()
    {
        // Both templates set the same attribute in the same skill, but the second is refused in
        // every frame. Its refusal must not remove the 7 that the first has set, and at length 500
        // both are still in their time after two steps.
        cast(fix(7, TEMPLATE_ROUTINE_INFO.TRI_NORMAL), fix(9, TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP));
        step(2);

        Assert.Equal(7, armor);

        RoutineSetAttributeLogic fix(int value, TEMPLATE_ROUTINE_INFO vote) => onTarget(new RoutineSetAttributeLogic
        {
            paramID = param([value]),
            attributeType = ARMOR,
            changeType = ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE,
            length = 500,
            m_components = [new Vote(vote, 1)],
        });
    }

    [Fact]
    public void A_tracking_change_follows_the_attribute_that_scales_it()
    {
        // A base of 0 plus 50 percent of the luck of the unit.
        int halfOfLuck = param([0], [0], [NONE], [(int)LUCKY], [50]);
        cast(onTarget(new RoutineSetAttribute2Logic { paramID = halfOfLuck, attributeType = ARMOR, length = 150 }));

        // Luck changes only after the template has entered, so 20 proves that the value is worked
        // out again in a later frame. The second step reaches 198, beyond the length of 150.
        monster.attribute.setAttrChange(LUCKY, 40, 0);
        step();
        Assert.Equal(20, armor);
        step();
        Assert.Equal(0, armor);
    }

    [Fact]
    public void A_conversion_beyond_16_bits_is_withdrawn_completely()
    {
        monster.attribute.setAttrChange(LUCKY, 1, 0);
        cast(onTarget(new SetAttributeTrunLogic
        {
            paramID = param([100]),
            sourceAttributeType = LUCKY,
            sourceValue = 1000,
            tarAttributeType = ARMOR,
            targetValue = 1000,
            length = 100,
        }));
        // 100 times 1000 is 100,000, more than 16 bits hold, although armor rises by only 100.
        // What is withdrawn must equal what was added, or armor would not come back to 0.
        Assert.Equal(100, armor);

        step();

        Assert.Equal(0, armor);
    }

    [Theory]
    [InlineData(30, 699)]
    [InlineData(100, null)]
    public void Toughness_shortens_a_buff_that_locks_actions(int toughness, int? life)
    {
        buffRow(1).lockAction = true;
        int buff = timedParam(999, [1], [1]);
        putTables();
        defineBuff(1, probe("buff"));
        monster.attribute.setAttrChange(TOUGH_RATE, toughness, 0);

        run(onTarget(new AddBuffLogic { paramID = buff }));

        // 30 percent toughness leaves 70 percent of 999, which is 699 after rounding down. At 100
        // nothing is left of the lifetime, and the buff is not added at all.
        Assert.Equal(life, monster.buff.findBuff(1)?.body.buff.lifeTime);
    }

    [Fact]
    public void Exhausting_a_buff_runs_its_remaining_frames_at_once()
    {
        buffRow(1);
        putTables();
        addBuff(1, lifeTime: 10 * LOGIC_FRAME);

        run(onTarget(new ExhaustBuffLogic { buffID = 1 }));

        // The lifetime is ten frames, and all ten runs have happened without a single step.
        Assert.Equal(10, runsOf("buff"));
    }

    [Fact]
    public void Restrictions_and_bullet_time_are_undone_on_every_summoned_unit()
    {
        // The spawning template stands first so that the summoned units exist when the other two
        // enter. It lasts until 900 and does not release them, so they can still be inspected
        // after the restrictions end.
        Skill skill = run(
            new SpawnUnitLogic { unitID = (int)MONSTER, count = 2, autoRelease = false, length = 900 },
            new ForbidAbilityLogic { forbidMove = true, target = SKILL_TARGET.ST_SUMMON, length = 100 },
            new EnterBulletTimeLogic { target = SKILL_TARGET.ST_SUMMON, length = 100 })!;
        // Both values are counters, so each unit must be raised by exactly one and later lowered
        // by one.
        Assert.Equal([(1, 1), (1, 1)], summonsOf(skill).Select(unit => ((int)unit.ability.move, (int)unit.skill.bulletTimes)));

        step();

        Assert.Equal([(0, 0), (0, 0)], summonsOf(skill).Select(unit => ((int)unit.ability.move, (int)unit.skill.bulletTimes)));
    }

    [Fact]
    public void A_repel_waits_while_super_armor_resists_it()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_SUPER_ARMOR, ABILITY_CHANGE_TYPE.ACT_ADD, 5));
        putTables();
        monster.ability.addAbilityByGm(1);
        monster.attribute.hp = 100;
        var repel = new ActionCaster { type = (byte)UNIT_ACTION_TYPE.UAT_REPEL, body = { repel = new() { time = 200, speed = 1 } } };
        monster.attribute.setAttrChange(RIGID_TIME, 500, 0);

        run(onTarget(new SetStateLogic { caster = repel, channel = UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, length = 500 }));
        // Resisting adds the 5 of the ability to the hit points, 105 instead of 100, and the repel
        // does not start.
        Assert.Equal((105, false), (monster.attribute.hp, isRepelled()));

        // The state template lasts until 500 and tries again in the next frame, which succeeds
        // without the ability.
        monster.ability.removeAbilityByID(1);
        step();
        Assert.True(isRepelled());

        bool isRepelled() => monster.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_REPEL);
    }

    [Fact]
    public void A_replaced_skill_returns_at_its_base_level_with_its_cooldown_cleared()
    {
        SkillInfo fire = skillRow(1);
        fire.coolDown = 5000;
        Put(fire, skillRow(2));
        SkillSlot slot = hero.skill.slots[1];
        hero.skill.setSlot(1, 1, level: 2, SkillSlot.INVALID_INDEX, canReduplicate: false);
        hero.skill.addSkillEnhanceLevel(1, 3);
        run(new SkillCDLogic { skillId = 1 }, new ReduceCDLogic { slotType = REDUCE_CD_SLOT_TYPE.RCLT_ALL, reduceNum = 1000 });
        // The cooldown starts at 5000 and is reduced by 1000.
        Assert.Equal(4000, slot.cooldown);

        run(new ReplaceSkillByIDLogic { oldSkillID = 1, newSkillID = 2, autoRevert = true, length = 100 },
            new ReduceSlotCDLogic { slotID = 99 });
        Assert.Equal(2, slot.id);
        step();

        // The level is 2 again, without the 3 enhancement levels, and the remaining 4000 of
        // cooldown are gone.
        Assert.Equal((1, 2, 0), (slot.id, slot.level, slot.cooldown));
    }

    [Fact]
    public void A_buff_without_a_definition_is_refused_and_leaves_nothing_in_the_pool()
    {
        buffRow(1).templatePath = "skill/missing";
        putTables();

        monster.buff.tryAdd(1, level: 1);

        Assert.Empty(monster.buff.getBuffs());
        // No other skill was started, so anything found in the pool would be a remainder of the
        // refused buff.
        Assert.False(battle.skillPool.GetEnumerator().MoveNext());
    }

    [Fact]
    public void A_spent_ability_stays_spent_when_another_shares_its_script()
    {
        AbilityDetail always = detail(ABILITY_TYPE.AT_RESIST, ABILITY_CHANGE_TYPE.ACT_ADD, 100);
        // Only this ability is limited to one use; the other has the same detail and no limit set
        // here.
        abilityRow(1, always).count = 1;
        abilityRow(2, always);
        putTables();
        hero.ability.addAbilityByGm(1);
        hero.ability.addAbilityByGm(2);

        // Three uses are more than ability 1 allows. The later ones fall to ability 2 and must not
        // bring the first back.
        for (var i = 0; i < 3; i++)
            hero.ability.tryUseSkillCombinByAbility(null, ABILITY_TYPE.AT_RESIST, null, null);

        Assert.False(hero.ability.hasAbility(1));
    }
}
