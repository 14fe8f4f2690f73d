using brav.vrk.common.etc;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

public class AttributeControlTests : BattleFixture
{
    private static GlobalConfigReader config => GlobalConfigReader.getInstance();

    private AttributeControl attribute => hero.attribute;

    [Fact]
    public void Changes_apply_to_the_base_value_and_can_be_reverted()
    {
        attribute.baseAttribute.armor = 100;
        attribute.setAttrChange(ARMOR, 10, 50);
        Assert.Equal(160, attribute.getRunAttribute(ARMOR)); // the percentage doesn't apply to the added amount
        attribute.setAttrChange(ARMOR, -10, -50);
        Assert.Null(attribute.attributeChangeLst[(int)ARMOR]);

        attribute.baseAttribute.armor = attribute.baseAttribute.magicDmg = -5;
        Assert.Equal(0, attribute.getRunAttribute(ARMOR));
        Assert.Equal(-5, attribute.getRunAttribute(MAGIC_DMG));
    }

    [Fact]
    public void A_conversion_includes_the_results_of_earlier_conversions()
    {
        attribute.baseAttribute.strength = 10;
        attribute.mergeAttrTurn(STRENGTH, 1000, LEGERITY, 2000, 0, priority: 0, isShift: false);
        attribute.mergeAttrTurn(LEGERITY, 1000, FAITH, 1000, 0, priority: 100, isShift: false);
        attribute.mergeAttrTurn(LEGERITY, 1000, STEALTH, 1000, 0, priority: 0, isShift: false);
        attribute.mergeAttrTurn(LEGERITY, 1000, RIGID_TIME, 1000, 0, priority: 255, isShift: false);
        Assert.Equal((20, 0, 0), (attribute.getRunAttribute(FAITH), attribute.getRunAttribute(STEALTH), attribute.getRunAttribute(RIGID_TIME)));

        attribute.baseAttribute.lucky = 30;
        attribute.mergeAttrTurn(LUCKY, 2000, ARMOR, 1000, 4000, priority: 1, isShift: true);
        Assert.Equal((4, 22), (attribute.getRunAttribute(ARMOR), attribute.getRunAttribute(LUCKY)));
        attribute.revertAttrTurn(LUCKY, 2000, ARMOR, 1000, 4000, priority: 1, isShift: true);
        Assert.Equal((0, 30), (attribute.getRunAttribute(ARMOR), attribute.getRunAttribute(LUCKY)));
    }

    [Fact]
    public void An_attribute_can_be_converted_into_its_own_source()
    {
        attribute.hp = 50;
        attribute.baseAttribute.maxHp = 100 * attribute.getLifeCount();
        attribute.mergeAttrTurn(HURT_HP_PER, 1000, MAX_HP, 1000, 0, priority: 5, isShift: false);
        Assert.Equal(150, attribute.getRunAttribute(MAX_HP));
    }

    [Fact]
    public void A_fixed_value_applies_while_its_skill_runs()
    {
        Skill older = run(), newer = run();
        attribute.setAttrChange(ARMOR, 7, 0);
        attribute.setAttrFixValue(ARMOR, 50, older);
        attribute.setAttrFixValue(ARMOR, 60, newer);
        Assert.Equal(60, attribute.getRunAttribute(ARMOR));

        newer.isForceStop = true;
        Assert.Equal(50, attribute.getRunAttribute(ARMOR));
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        Assert.Equal(50, attribute.getRunAttribute(ARMOR));
        Assert.Equal(2, attribute.getChangeByType(ARMOR).fixedValues.Count); // a read changes nothing, not even in a logic frame
        attribute.lateRoutine(LOGIC_FRAME);
        Assert.Equal(1, attribute.getChangeByType(ARMOR).fixedValues.Count);
        attribute.removeAttrFixValue(ARMOR, older);
        Assert.Equal(7, attribute.getRunAttribute(ARMOR));
    }

    [Fact]
    public void Level_and_primary_attributes_raise_the_derived_ones()
    {
        config.hero_levelup_addpoint = 5;
        config.hero_levelup_addhp = 20;
        config.hero_strangth_addtionaldamage = 5;
        config.hero_strangth_hp = 1500;
        config.hero_vigour_armor = 3;
        hero.asHero().charDetailData.baseAttrData = new() { hp = 100, strength = 20, physique = 4 };
        hero.asHero().charDetailData.increaseData = new() { strength = 3 };
        BattleUnit unit = hero;
        unit.close();
        unit.open();
        unit.attribute.level = 10;

        Assert.Equal(23, unit.attribute.getRunAttribute(STRENGTH));
        Assert.Equal(23 * 200 / 1000, unit.attribute.getRunAttribute(PHYSICAL_MIN_DMG));
        Assert.Equal(12, unit.attribute.getRunAttribute(ARMOR));
        Assert.Equal(1000 + 100 - 20 + 10 * 20 + 34, unit.attribute.getRunAttribute(MAX_HP)); // 34.5 for the strength

        // A recalculation must not apply a conversion twice.
        unit.attribute.setDuty();
        unit.attribute.lateRoutine(LOGIC_FRAME);
        Assert.Equal(12, unit.attribute.getRunAttribute(ARMOR));
    }

    [Fact]
    public void A_save_holds_each_conversion_once()
    {
        config.hero_levelup_addpoint = 5;
        config.hero_vigour_armor = 3;
        hero.asHero().charDetailData.increaseData = new() { physique = 4 };
        hero.close();
        hero.open();
        attribute.addTag("marked-3", -1);

        AttributeControl loaded = load(save(battle)).unitPool.getUnit(HERO)!.attribute;
        Assert.Equal((12, 3), (loaded.getRunAttribute(ARMOR), loaded.findTag("marked-3")!.maxLayer));
        loaded.setDuty();
        loaded.lateRoutine(LOGIC_FRAME);
        Assert.Equal(12, loaded.getRunAttribute(ARMOR));
    }

    [Fact]
    public void Mana_regenerates_once_a_second()
    {
        attribute.mp = 0;
        attribute.setAttrChange(EXTRA_MP, 1500, 0);
        var mana = new List<uint>();
        for (battle.frame.currentFrame = 1; battle.frame.currentFrame < 47; battle.frame.currentFrame++)
        {
            attribute.routine(LOGIC_FRAME);
            mana.Add(attribute.mp);
        }
        Assert.Equal([0u, 1u, 3u, 4u], mana.Distinct());
        Assert.Equal(15, mana.IndexOf(1)); // frame 16 begins the second second
    }

    [Fact]
    public void Computed_attributes_follow_the_state_of_the_unit()
    {
        attribute.hp = 250;
        attribute.level = 9;
        Assert.Equal(
            [9, 250, 25, 0, 1000, 75, 7, 0],
            new[] { HERO_LEVEL, CURRENT_HP, CURRENT_HP_PER, LGD_COUNT, TOTAL_HP, HURT_HP_PER, HURT_HP_ONE_PERCENT, CURSE_COUNT }
                .Select(attribute.getRunAttribute));
        Assert.Equal(0, attribute.getRunAttribute(HURT_HP));
    }

    [Fact]
    public void Tags_stack_and_expire()
    {
        Assert.True(attribute.addTag("burning-2-5", 10));
        Assert.True(attribute.addTag("burning-2-5", 5));
        Assert.False(attribute.addTag("burning-2-5", 10));
        battle.frame.currentFrame += 10;
        Assert.Equal("tags:burning-2-5*2 deadline:L10", attribute.getTagString());
        Assert.True(attribute.triggerTag("burning-2-5", 1));
        battle.frame.currentFrame++;
        Assert.Null(attribute.findTag("burning-2-5"));
        Assert.False(attribute.triggerTag("burning-2-5", 1));
        Assert.True(attribute.addTag("burning-2-5", -1));
        Assert.Equal((1, -1), (attribute.findTag("burning-2-5")!.layer, attribute.findTag("burning-2-5")!.expireFrame));
    }

    [Fact]
    public void Spent_points_become_attributes()
    {
        config.hero_levelup_addpoint = 5;
        config.hero_intelligence_mana = 3;
        AttributeIncreaseControl points = hero.asHero().attributeIncrease;
        attribute.mp = 10;
        attribute.setLevel(2);
        Assert.Equal(10u, points.point);
        Assert.True(points.addPoint(LEVEL_UP_ATTRIBUTE.INTELLECT));
        Assert.True(points.addPoint(LEVEL_UP_ATTRIBUTE.STRENGTH));
        Assert.Equal((8u, 13u), (points.point, attribute.mp));
        attribute.lateRoutine(LOGIC_FRAME);
        Assert.Equal((1, 1), (attribute.getRunAttribute(STRENGTH), attribute.getRunAttribute(INTELLECT)));

        config.hero_levelup_addpoint = 0; // fewer than were spent
        attribute.setLevel(1);
        Assert.Equal((0u, 0), (points.point, points.getUsedPointSum()));
        Assert.False(points.addPoint(LEVEL_UP_ATTRIBUTE.STRENGTH));
    }

    private Skill run() => battle.skillPool.spawnObject(new());
}
