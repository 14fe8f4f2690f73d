/*
 * Computes damage, cures and shields through real templates and compares the hit points that are
 * lost or gained. The constructor gives the hero fixed attack values, so the results can be worked
 * out by hand. Templates of a skill run in the order in which they are passed, and many tests
 * depend on it: a rate, a shield or a first hit has to come before the template that uses it. For
 * hits by shape or by script, the templates are reached through a filter or an ability hook.
 */
using brav.vrk.battle.logic.skill.templates;
using static ProtoC;
using static ProtoC.ABILITY_CHANGE_TYPE;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.skill.templates;

public sealed class DamageTemplateTests : TemplateFixture
{
    /// <summary>
    /// Minimum and maximum are equal, so no hit depends on chance: 40 physical and 10 flame, 50
    /// together.
    /// </summary>
    public DamageTemplateTests()
    {
        foreach (BATTLE_ATTRIBUTE_TYPE type in (BATTLE_ATTRIBUTE_TYPE[])[PHYSICAL_MIN_DMG, PHYSICAL_MAX_DMG])
            hero.attribute.setAttrChange(type, 40, 0);
        foreach (BATTLE_ATTRIBUTE_TYPE type in (BATTLE_ATTRIBUTE_TYPE[])[FLAME_MIN_DMG, FLAME_MAX_DMG])
            hero.attribute.setAttrChange(type, 10, 0);
    }

    [Theory]
    [InlineData(nameof(DoDamageLogic), 80)] // 200% of the physical damage, regardless of the damage rate
    [InlineData(nameof(WeaponDamageLogic), 50)] // 200% of physical and flame, at a rate of 50%
    [InlineData(nameof(RealWeaponDamageLogic), 100)]
    [InlineData(nameof(MagicDamageLogic), 100)]
    [InlineData(nameof(RealDamageLogic), 100)]
    [InlineData(nameof(PureDamageLogic), 200)]
    public void Each_template_applies_its_own_formula(string name, int expected)
    {
        DamageTemplate damage = name switch
        {
            nameof(DoDamageLogic) => new DoDamageLogic(),
            nameof(WeaponDamageLogic) => new WeaponDamageLogic(),
            nameof(RealWeaponDamageLogic) => new RealWeaponDamageLogic { forbidAttack = true },
            nameof(MagicDamageLogic) => new MagicDamageLogic(),
            nameof(RealDamageLogic) => new RealDamageLogic(),
            _ => new PureDamageLogic(),
        };
        damage.paramID = formula(200, (int)FLAME_DMG_INCREASE);
        // Stands before the damage in the skill, so the rate is already halved when the hit is
        // calculated.
        var halve = new SetDamageCommonContextLogic { type = SKILL_DAMAGE_COMMON_CONTEXT_TYPE.SDCCT_SKILL_DAMAGE_RATE, value = -50 };

        // The last probe keeps the skill in the pool after the first frame, so that its context
        // can be examined.
        Skill skill = cast(halve, onTarget(damage), probe("rest", length: 200))!;

        // Pure damage takes the 200 as an amount, not as a percentage, and ignores the rate.
        Assert.Equal(expected, monsterLoss);
        Assert.Null(skill.context.damageContext);
    }

    [Fact]
    public void A_short_parameter_row_disables_a_formula_but_not_fixed_damage()
    {
        int row = param([30]);

        // A row with a single value is too short for the weapon formula, which then does nothing.
        // Pure damage needs only that value, so the loss is 30.
        cast(onTarget(new WeaponDamageLogic { paramID = row }), onTarget(new PureDamageLogic { paramID = row }));

        Assert.Equal(30, monsterLoss);
    }

    [Fact]
    public void An_ability_of_the_victim_caps_a_hit_at_a_share_of_its_hit_points()
    {
        abilityRow(1, detail(AT_MAX_HP_DAMAGE, ACT_SET, 30));
        var damage = onTarget(new RealDamageLogic { paramID = param([900]) });
        putTables();
        monster.ability.addAbilityByGm(1);

        run(damage);

        // The hit of 900 is cut to 30 percent of the monster's full 1000 hit points.
        Assert.Equal(300, monsterLoss);
    }

    [Fact]
    public void Ability_scripts_change_the_hit_and_drop_their_reference_to_it()
    {
        var fix = new SetDamageContext2Logic { changeType = ATTRIBUTE_CHANGE_TYPE.ACT_FIXEDVALUE, value = 100 };
        var refused = new SetDamageContext2Logic { value = 5 };
        var append = new AppendDamage2Logic { newDamageType = SKILL_DAMAGE_TYPE.SDT_DARK, percent = 50 };
        // The probe at the end keeps this script alive, so that the loop below finds it in the
        // pool.
        hookRow(1, AT_ATTACKER_BEFORE_CALC_DAMAGE_RATE_USECOMBINE, defineScript("fix", fix, refused, probe("rest", length: 200)));
        hookRow(2, AT_BEFORE_CALC_TOTAL_DAMAGE_RATE_USECOMBINE, defineScript("append", append));
        var damage = onTarget(new DoDamageLogic { paramID = formula(100) });
        putTables();
        hero.ability.addAbilityByGm(1);
        hero.ability.addAbilityByGm(2);

        run(damage);

        // The fixed value replaces the 40 of the formula by 100, the later change of 5 is refused,
        // and the second script appends 50 percent: 100 and 50.
        Assert.Equal(150, monsterLoss);
        foreach (Skill script in battle.skillPool)
            Assert.Null(script.context.damageContext);
    }

    [Fact]
    public void A_hit_shape_reaches_only_the_enemies_inside_it()
    {
        BattleUnit far = place(MONSTER, 10, 20);
        var circle = new Collider { type = (byte)COLLIDE_SHAPE.CS_CIRCLE, maxHitCount = 255, body = { circle = new() { radius = 3000 } } };

        // The filter refers to template 1, the damage. It is inactive so that only the hit can
        // start it, not the timeline.
        cast(new HitLogic { collider = circle, fliter = onEnemy(1) }, inactive(new PureDamageLogic { paramID = param([25]) }));

        // The radius of 3000 is 3 units. The far monster is outside it, and the hero is inside but
        // not an enemy.
        Assert.Equal((25, FULL_HP, FULL_HP), (monsterLoss, far.attribute.hp, hero.attribute.hp));
    }

    [Fact]
    public void Attacking_every_frame_allocates_nothing()
    {
        var circle = new Collider { type = (byte)COLLIDE_SHAPE.CS_CIRCLE, maxHitCount = 1, body = { circle = new() { radius = 3000 } } };
        var attack = define(new HitLogic { collider = circle, fliter = onEnemy(1) },
            inactive(new WeaponDamageLogic { paramID = formula(100) }));
        // Skill and context are created before the measurement; made inside it, they would count
        // as allocations.
        SkillUseContext context = aimed();
        putTables();

        Assert.Equal(0, Allocation.Of(() =>
        {
            // Restored on each pass, so the monster survives repeated attacks and the final loss
            // is that of one attack: 40 and 10.
            monster.attribute.hp = FULL_HP;
            hero.skill.useSkill(attack, 1, context);
            step();
        }));
        Assert.Equal(50, monsterLoss);
    }

    [Fact]
    public void Area_damage_passes_the_last_hit_on_to_the_enemies_around()
    {
        BattleUnit near = place(MONSTER, 11, 13);

        cast(onTarget(new DoDamageLogic { paramID = formula(100) }), onTarget(new AreaDamageLogic { range = 2000 }));

        // The area hits its centre too: the monster loses 40 from the first hit and 40 from the
        // area, the near one only the latter.
        Assert.Equal((80, FULL_HP - 40, FULL_HP), (monsterLoss, near.attribute.hp, hero.attribute.hp));
    }

    [Fact]
    public void A_cure_adds_shares_of_attributes()
    {
        hero.attribute.hp = 100;

        cast(new CureLogic { paramID = param([50], [0], [NONE], [(int)PHYSICAL_MAX_DMG], [50]) });

        // 100 hit points, 50 from the row and 50 percent of 40 physical damage.
        Assert.Equal(170, hero.attribute.hp);
    }

    [Fact]
    public void A_shield_absorbs_damage_unless_the_hit_ignores_shields()
    {
        buffRow(1);
        int shield = param([50]), hit = param([30]), buff = timedParam(ENDLESS, [1], [1]);
        putTables();
        defineBuff(1, onTarget(new AddShieldLogic { paramID = shield }));

        run(onTarget(new AddBuffLogic { paramID = buff }),
            onTarget(new PureDamageLogic { paramID = hit }),
            onTarget(new PureDamageLogic { paramID = hit, ingornShield = true }));

        // The first hit takes 30 of the 50 shield points and no hit points. The second passes the
        // shield by, so 20 points remain and 30 hit points are lost.
        Assert.Equal((30, 20), (monsterLoss, monster.shield.getTotalValue()));
    }

    [Fact]
    public void A_monster_turns_to_the_hero_that_hurt_it_most_recently()
    {
        BattleUnit second = place(HERO, 14, 14);
        battle.frame.currentFrame = 100;
        run(onTarget(new SetMonsterDPSCount { period = 1000, validate = true }));
        // Frame 50 lies further back than the period of 1000 allows, so the hero's 500 no longer
        // counts. That leaves 30 for him against 20 and 20 for the second hero.
        monster.ai!.hurtList =
        [
            new() { handle = hero.handle, damage = 500, frame = 50 },
            new() { handle = hero.handle, damage = 30, frame = 95 },
            new() { handle = second.handle, damage = 20, frame = 96 },
            new() { handle = second.handle, damage = 20, frame = 97 },
        ];

        run(onTarget(new PeriodDamageLogic()));

        // The outdated record has also been removed from the list.
        Assert.Equal((second.handle, 3), (monster.ai.target, monster.ai.hurtList.Count));
    }
}
