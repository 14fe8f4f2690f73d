using System.Numerics;
using brav.conf;
using brav.ui;
using brav.vrk.common.etc;
using Engine.Widgets;
using game.ui.uidata.taoismCompass;
using LocalServer.Game;
using LocalServer.Game.Conversations;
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

public sealed class CompassAbilityTests : AbilityFixture
{
    private const int CORNER_BUFF = 1;
    private const int ONE_TIME_BUFF = 2;
    private const int SUB_BUFF = 3;

    public CompassAbilityTests()
    {
        int[] buffs = [CORNER_BUFF, ONE_TIME_BUFF, SUB_BUFF];
        Array.ForEach(buffs, id => buffRow(id));
        putRows();
        Array.ForEach(buffs, id => fill(BuffReader.getInstance().getItem((uint)id)!.getInfo(), probe("buff", length: 10)));
        Put(new TaoismCompassOuterInfo { id = 0x2, buffID = CORNER_BUFF, name = new(), desc = new() });
        Put(new TaoismCompassInnerInfo { id = 0x3, buffID = ONE_TIME_BUFF, subBuffID = SUB_BUFF, name = new(), desc = new() });
    }

    [Fact]
    public void A_loaded_hero_loses_a_buff_with_its_gem()
    {
        place(hero, layer: 3, GT_RED);
        BattleUnit loaded = reload();
        Assert.True(loaded.buff.hasBuff(CORNER_BUFF));

        place(loaded, layer: 3, GT_NONE);
        Assert.False(loaded.buff.hasBuff(CORNER_BUFF));
    }

    [Fact]
    public void A_pattern_with_a_sub_buff_is_granted_once_and_takes_the_sub_buff_with_it()
    {
        place(hero, layer: 1, GT_BLUE);
        Assert.True(hero.buff.hasBuff(ONE_TIME_BUFF));
        addBuff(SUB_BUFF, carrier: hero);

        foreach (BattleUnit unit in (BattleUnit[])[reload(), hero])
        {
            place(unit, layer: 3, GT_DARK);
            Assert.Equal((false, true), (unit.buff.hasBuff(ONE_TIME_BUFF), unit.buff.hasBuff(SUB_BUFF)));
            place(unit, layer: 1, GT_NONE);
            Assert.False(unit.buff.hasBuff(SUB_BUFF));
        }
    }

    private static void place(BattleUnit unit, int layer, GEM_TYPE gem)
    {
        unit.body.hero.taoismCompass.setupGem(layer, pos: 0, gem);
        unit.attribute.setDuty();
        step(unit.getBattle(), frames: 2);
    }

    private BattleUnit reload() => load(save(battle)).unitPool.findActiveObject(hero.handle)!;
}

public sealed class CompassTests : AltarFixture
{
    private const int RANDOM = TaoismCompassAltarItem.RANDOM;
    private const string ALTAR = UIPaths.COMPASS_ALTAR + "/";
    private const string WIDGET = ALTAR + "TaoismCompass/Info/";
    private const string CHOICES = ALTAR + "Altar/SelectArea/Choices/";
    private const string REVERT = UIPaths.COMPASS_REVERT + "/";

    private static TaoismCompassControl compass => hero.body.hero.taoismCompass;

    [Fact]
    public void A_gem_is_picked_turned_and_taken_back_once_a_day()
    {
        BattleUnit altar = openAltar(offer(GT_RED, layer: 2, pos: 0));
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
        Assert.Equal((0, ALTAR_USED), (compass.getGemSum(), lastToast));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_server_allows_a_second_take_back_only_with_a_month_card(bool hasCard, int gemsLeft)
    {
        enterCamp();
        goToFloor(1);
        battle.aiWorkingFlag = false;
        runSeconds(3); // a hero that is still landing takes no orders
        arrange(player =>
        {
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_TAOISM_REVERT_COUNT);
            var card = new RealMonthCard { id = RealMonthCardReader.getInstance().singleMonthCardInfo!.id };
            card.endTime = player.Now + (hasCard ? 100 : -100);
            player.User.Section<MonthCards>().cards.Add(card);
        });
        compass.attachGemPlan(layer: 3, pos: 0, GT_RED);

        act(ActionType.AT_GEM_REVERT, new() { gemRevert = new() { isRevert = true } });
        runSeconds(1);

        Assert.Equal((gemsLeft, 2 - gemsLeft), (compass.getGemSum(), compass.getRevertCount()));
        Assert.Equal(hasCard, compass.revertInfo.hasPlacement());
    }

    [Fact]
    public void Offers_show_their_cells_and_the_chosen_one_lands_there_for_its_price()
    {
        openAltar(offer(GT_RED, layer: 3, RANDOM), offer((GEM_TYPE)byte.MaxValue, RANDOM, pos: 2), offer(GT_DARK, layer: 1, pos: 0));
        hero.body.hero.magicGas.gas = 25;
        Assert.Equal([8, 9, 10, 11], possibleCells(0));
        Assert.Equal([2, 6, 10], possibleCells(1));
        Assert.False(node(CHOICES + "Choice (2)").Active);

        tap(CHOICES + "Choice (1)/gem");
        step(2);
        tap(CHOICES + "Choice (1)/bg");
        tap(ALTAR + "Altar/SelectArea/Commit/bg");
        settle();

        Assert.Equal((1, 15), (compass.getGemSum(), hero.body.hero.magicGas.gas));
        Assert.NotEqual(0, compass.getAbilityByPos(Slot.AT_RIGHT_BOTTOM));
        Assert.Equal("-10", text(ALTAR + "BattleInfoText/Moqi"));

        static IEnumerable<int> possibleCells(int choice) => node($"{CHOICES}Choice ({choice})/slots").Children.Index()
            .Where(static cell => cell.Item.Need<Sprite>().Enabled).Select(static cell => cell.Index);
    }

    [Fact]
    public void The_guide_and_the_two_hints_lead_to_a_full_corner()
    {
        enterCamp();
        goToFloor(1);
        TutorialControl lessons = hero.body.hero.tutorialControl;
        lessons.flagMask &= ~(3L << (int)TUTORIAL_FLAG.TF_TAOSIMCOMPASS_TURN);
        (compass.mask1, compass.mask2, compass.mask3) = (0x0001, 0x2000, 0x0003);
        showAltar([offer(GT_RED, layer: 1, pos: 1)]);
        foreach (var hint in node(WIDGET + "Circle/Guide/Steps").Children)
        {
            tap(hint);
            step(5);
        }
        Assert.True(Config.hasGuided(GuideFlag.BAG_GUIDE_COMPASS));
        Assert.Equal((true, false), shownHints());

        turnRing(degrees: -70);
        Assert.Equal((false, true), shownHints());

        tap(WIDGET + "Abilities/Ability (0)");
        settle();
        Assert.Equal((false, false), shownHints());
        Assert.True(lessons.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_TURN) && lessons.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_ABILITY));

        static (bool, bool) shownHints() => (node(WIDGET + "Circle/TurnGuide").Active, node(WIDGET + "Circle/TipGuide").Active);
    }

    [Fact]
    public void The_screen_closes_when_its_altar_disappears()
    {
        BattleUnit altar = openAltar(offer(GT_RED, layer: 1, pos: 0));
        altar.close();
        battle.unitPool.release(altar);
        step(5);
        Assert.Equal((null, "祭坛已经消失"), (UIModule.getInstance().getUIData<TaoismCompassUIData>(), lastToast));
    }

    [Fact]
    public void Gems_and_their_abilities_go_along_to_the_next_floor()
    {
        openAltar(offer(GT_RED, layer: 1, pos: 2));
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
    public void A_client_that_joins_later_holds_the_same_compass()
    {
        enterCamp();
        for (var floor = 1; findAltar() == null; floor++)
            goToFloor(floor);
        ScriptedPeer bob = addPeer("bob").Join(battle.id);
        runSeconds(3); // a hero that is still landing takes no orders
        bob.Act(ActionType.AT_SELECT_GEMPLAN, new() { selectGemPlan = new() { altarUnitHandle = findAltar()!.handle } });
        bob.Act(ActionType.AT_TURN_COMPASS, new() { turnCompass = new() { isLeft = true } });
        runSeconds(1);
        var seenByAnn = gemsOfBob();
        Assert.NotEqual((0, 0, 0), seenByAnn);
        Assert.Equal(0, compass.getGemSum());

        bob.Dispose();
        restartClient();
        beginSignIn("bob");
        awaitArrival();
        Assert.Equal(seenByAnn, gemsOfBob());

        (int, int, int) gemsOfBob()
        {
            var gems = battle.unitPool.findActiveObject(battle.playerControl.findUnitHandeByUserID(bob.UserID))!.body.hero.taoismCompass;
            return (gems.mask1, gems.mask2, gems.mask3);
        }
    }

    private static BattleUnit? findAltar()
    {
        foreach (BattleUnit unit in battle.unitPool)
            if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS)
                return unit;
        return null;
    }

    /// <param name="gem">255 leaves it open.</param>
    private static TaoismCompassAltarItem offer(GEM_TYPE gem, int layer, int pos) =>
        new() { id = 8, gem = (sbyte)gem, layer = layer, pos = pos };

    private BattleUnit openAltar(params List<TaoismCompassAltarItem> offers)
    {
        enterCamp();
        goToFloor(1);
        Config.setGuided(GuideFlag.BAG_GUIDE_COMPASS);
        return showAltar(offers);
    }

    private static BattleUnit showAltar(List<TaoismCompassAltarItem> offers)
    {
        battle.aiWorkingFlag = false;
        BattleUnit altar = spawn(TaoismCompassSpawnReader.getInstance().getAllItem().Keys.First());
        altar.body.altar_taoismCompass.altar.items = offers;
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
