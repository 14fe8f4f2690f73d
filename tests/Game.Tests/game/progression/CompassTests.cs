using System.Numerics;
using brav.conf;
using brav.ui;
using brav.vrk.common.etc;
using brav.vrk.item;
using Engine.Widgets;
using game.ui.uidata.taoismCompass;
using lumo.math;
using static ProtoC;
using static ProtoC.GEM_TYPE;
using Slot = ProtoC.TaoismCompassControl.ABILITY_TYPE;

public sealed class CompassPatternTests : GameFixture
{
    [Theory]
    [InlineData(0x2, 0x1, 0x3, Slot.AT_LEFT_TOP, 0x213)]
    [InlineData(0x20, 0x1, 0x30, Slot.AT_RIGHT_TOP, 0x23)]
    [InlineData(0x20, 0x1, 0x30, Slot.AT_LEFT_BOTTOM, 0)]
    [InlineData(0x2131, 0, 0, Slot.AT_INNER, 0x1123)]
    [InlineData(0x3030, 0, 0, Slot.AT_INNER, 0x33)]
    [InlineData(0x1111, 0, 0, Slot.AT_COUNT, -1)]
    public void A_pattern_lists_the_gems_of_its_slot(int inner, int middle, int outer, Slot slot, int pattern) =>
        Assert.Equal(pattern, new TaoismCompassControl { mask1 = inner, mask2 = middle, mask3 = outer }.getAbilityByPos(slot));

    [Fact]
    public void A_take_back_follows_its_cell_through_turns()
    {
        var compass = new TaoismCompassControl { mask2 = 0x4321, revertInfo = new() { layer = 2, pos = 3, gem = 0 } };
        compass.turnRight();
        Assert.Equal(0x3214, compass.mask2);
        compass.revert();
        compass.turnLeft();
        Assert.Equal(0x0321, compass.mask2);
    }
}

public sealed class CompassTests : ClientFixture
{
    private const uint SOUL_ALTAR = 25;
    private const uint CURSE_ALTAR = 4113;
    private const string ALTAR = UIPaths.COMPASS_ALTAR + "/";
    private const string REVERT = UIPaths.COMPASS_REVERT + "/";

    private static TaoismCompassControl compass => hero.body.hero.taoismCompass;

    [Fact]
    public void A_gem_is_picked_turned_and_taken_back_once_a_day()
    {
        BattleUnit altar = openAltar(new() { id = 8, gem = (int)GT_RED, layer = 2, pos = 0 });
        var health = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        tap(ALTAR + "Altar/SelectArea/Commit/bg");
        settle();
        Assert.Equal(0x0002, compass.mask2);
        Assert.True(hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP) > health);

        turnRing(degrees: -70);
        Assert.Equal(0x0020, compass.mask2);

        tap(ALTAR + "RevertBg/Commit/bg");
        tap(REVERT + "RevertBg/Revert_Button");
        runUntil(() => !compass.checkCanRevert());
        settle();
        Assert.Equal((0, health), (compass.getGemSum(), hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP)));

        tap(REVERT + "Close_Button");
        settle();
        Assert.Null(UIModule.getInstance().getUIData<TaoismRevertUIData>());
        act(ActionType.AT_SELECT_GEMPLAN, new() { selectGemPlan = new() { altarUnitHandle = altar.handle } });
        Assert.Equal(0, compass.getGemSum());
    }

    [Fact]
    public void Gems_and_their_abilities_go_along_to_the_next_floor()
    {
        openAltar(new() { id = 8, gem = (int)GT_RED, layer = 1, pos = 2 });
        tap(ALTAR + "Altar/SelectArea/Commit/bg");
        settle();
        tap(ALTAR + "Close_Button");
        settle();
        var health = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);

        goToFloor(2);
        Assert.Equal((0x0200, false), (compass.mask1, compass.revertInfo.hasPlacement()));
        Assert.Equal(health, hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP));
    }

    [Fact]
    public void A_soul_altar_binds_one_item_for_each_hero()
    {
        enterCamp();
        BattleUnit altar = spawn(SOUL_ALTAR);
        Item[] swords = [createSword(pos: 5), createSword(pos: 6)];
        foreach (Item sword in swords)
            act(ActionType.AT_SOUL_BIND, new() { soulBind = new() { altarUnitHandle = altar.handle, bagIndex = 0, pos = sword.pos } });
        Assert.Equal([true, false], swords.Select(static sword => sword.isBind));
    }

    [Fact]
    [Trait("Category", "Slow")]
    public void A_client_that_rebuilds_the_floor_rolls_the_same_gem()
    {
        enterCamp();
        for (var floor = 1; findAltar() == null; floor++)
            goToFloor(floor);
        runSeconds(3); // a hero that is still landing takes no orders
        act(ActionType.AT_SELECT_GEMPLAN, new() { selectGemPlan = new() { altarUnitHandle = findAltar()!.handle } });
        act(ActionType.AT_TURN_COMPASS, new() { turnCompass = new() { isLeft = true } });
        var gems = (compass.mask1, compass.mask2, compass.mask3);
        Assert.Equal(1, compass.getGemSum());
        runSeconds(2);

        restartClient();
        beginSignIn();
        awaitArrival();
        Assert.Equal(gems, (compass.mask1, compass.mask2, compass.mask3));
    }

    [Fact]
    public void A_curse_option_is_paid_only_at_an_altar()
    {
        enterCamp();
        var price = CurseAltarOptionInfoReader.getInstance().getItem(1)!.costItem;
        Item horns = ItemManager.createItem(price.costItem, battle.randomGenerator)!;
        horns.count = (uint)price.costItemCount;
        hero.body.hero.bag.saveItem(horns, 0, pos: 5);

        act(ActionType.AT_SELECT_CURSE, new() { selectCurseOption = new() { altar = hero.handle } });
        Assert.Equal(price.costItemCount, hero.body.hero.bag.getItemSum(horns.id));
        act(ActionType.AT_SELECT_CURSE, new() { selectCurseOption = new() { altar = spawn(CURSE_ALTAR).handle } });
        Assert.Equal(0, hero.body.hero.bag.getItemSum((uint)price.costItem));
    }

    private static BattleUnit? findAltar()
    {
        foreach (BattleUnit unit in battle.unitPool)
            if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS)
                return unit;
        return null;
    }

    private static Item createSword(int pos)
    {
        hero.body.hero.bag.saveItem(ItemManager.createItemByGenerater(2, battle.randomGenerator), 0, pos);
        return hero.body.hero.bag.findItem(0, pos)!;
    }

    private static BattleUnit spawn(uint unitID)
    {
        BattleUnit unit = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(unitID)!);
        unit.open();
        unit.location.enterMap(hero.location.position + new VInt3(2, 0, 0), minDistance: 0, autoPadding: false);
        return unit;
    }

    private BattleUnit openAltar(TaoismCompassAltarItem offer)
    {
        enterCamp();
        goToFloor(1);
        battle.aiWorkingFlag = false;
        Config.setGuided(GuideFlag.BAG_GUIDE_COMPASS);
        BattleUnit altar = spawn(TaoismCompassSpawnReader.getInstance().getAllItem().Keys.First());
        altar.body.altar_taoismCompass.altar.items = [offer];
        UIModule.getInstance().openOverlay(UIPaths.COMPASS_ALTAR, new TaoismCompassUIData.Params(altar.handle, openRevert: false));
        runSeconds(1);
        return altar;
    }

    /// <summary>Drags the middle ring from its top, and waits until it has snapped.</summary>
    private void turnRing(int degrees)
    {
        Vector2 centre = Screen.FromWorld(node(ALTAR + "TaoismCompass/Info/Circle/Inner").WorldPosition);
        Vector2 place = default;
        for (var angle = 0; angle <= Math.Abs(degrees); angle += 2)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(90 + (angle * Math.Sign(degrees))));
            point(place = centre + (170 * new Vector2(cos, sin)));
        }

        point(place, isDown: false);
        runSeconds(1);
        settle();
    }
}
