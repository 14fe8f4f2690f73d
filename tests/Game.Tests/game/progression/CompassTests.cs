/*
 * Plays the compass altar from the screen down to the server. The usual path is openAltar, which
 * enters floor 1 and spawns an altar with chosen offers, then presses or drags on the screen, and
 * finally a look at the masks, attributes and toasts. Some tests skip the screen and send the
 * action themselves, to reach rules that the buttons would hide. In the masks each hex digit is
 * one cell, with position 0 lowest, and mask1 to mask3 are layers 1 to 3.
 */
using System.Numerics;
using brav.conf;
using brav.ui;
using brav.vrk.common.etc;
using Engine.Widgets;
using game.ui.uidata.taoismCompass;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using lumo.math;
using static ProtoC;
using static ProtoC.GEM_TYPE;
using Slot = ProtoC.TaoismCompassControl.ABILITY_TYPE;

namespace Game.Tests.game.progression;

public sealed class CompassTests : ClientFixture
{
    private const int RANDOM = TaoismCompassAltarItem.RANDOM;
    private const string ALTAR = UIPaths.COMPASS_ALTAR + "/";
    private const string WIDGET = ALTAR + "TaoismCompass/Info/";
    private const string CHOICES = ALTAR + "Altar/SelectArea/Choices/";
    private const string REVERT = UIPaths.COMPASS_REVERT + "/";

    private static TaoismCompassControl compass => hero.asHero().taoismCompass;

    [Fact]
    public void A_gem_is_picked_turned_and_reverted_once_a_day()
    {
        BattleUnit altar = openAltar(offer(GT_RED, layer: 2, pos: 0));
        var health = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        press(ALTAR + "Altar/SelectArea/Commit/bg");
        Assert.Equal(0x0002, compass.mask2);
        Assert.True(hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP) > health);

        // A drag of 70 degrees snaps to one quarter turn, which moves the gem from position 0 to
        // 1.
        turnRing(degrees: -70);
        Assert.Equal(0x0020, compass.mask2);

        tap(ALTAR + "RevertBg/Commit/bg");
        tap(REVERT + "RevertBg/Revert_Button");
        // The revert is not instant, so the test waits until the compass has nothing left to
        // revert before it reads the result.
        runUntil(() => !compass.checkCanRevert());
        settle();
        // Health is back at its value from before the pick, so the bonus has left together with
        // the gem.
        Assert.Equal((0, health), (compass.getGemSum(), hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP)));

        press(REVERT + "Close_Button");
        Assert.Null(UIModule.getInstance().getUIData<TaoismRevertUIData>());
        // The screen is closed, so the action is sent directly. A reverted gem does not make the
        // altar usable again.
        act(ActionType.AT_SELECT_GEMPLAN, new() { selectGemPlan = new() { altarUnitHandle = altar.handle } });
        Assert.Equal((0, AltarTests.ALTAR_USED), (compass.getGemSum(), lastToast));
    }

    [Fact]
    public void What_a_stunned_hero_tries_at_the_altar_can_be_done_afterwards()
    {
        const uint STUN = 4;
        openAltar(offer(GT_RED, layer: 2, pos: 0));
        hero.buff.tryAdd(STUN, level: 1);
        // The buff locks the hero only once the battle has run on, and acting earlier would not
        // test the stun.
        runUntil(static () => hero.action.isLocked(autoRelease: false));
        turnRing(degrees: -70);
        // The middle ring has to return to its start, or the screen would show a turn that the
        // compass never made.
        Assert.Equal(Quaternion.Identity, node(WIDGET + "Circle/Inner").LocalRotation);
        press(ALTAR + "Altar/SelectArea/Commit/bg");
        Assert.Equal((0, "现在无法行动"), (compass.getGemSum(), lastToast));

        hero.buff.forceStopBuff(STUN);
        // The refused attempt must not have used up the altar or the offer, so the same button now
        // works.
        press(ALTAR + "Altar/SelectArea/Commit/bg");
        Assert.Equal(0x0002, compass.mask2);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_server_allows_a_second_revert_only_with_a_month_card(bool hasCard, int gemsLeft)
    {
        enterCamp();
        goToFloor(1);
        battle.aiWorkingFlag = false;
        runSeconds(3); // a hero that is still landing ignores actions
        arrange(player =>
        {
            // Books one revert for today, so the request below is the second.
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_TAOISM_REVERT_COUNT);
            var card = new RealMonthCard { id = RealMonthCardReader.getInstance().singleMonthCardInfo!.id };
            // An end time in the past makes the card count as missing, which tests the expiry and
            // not just the presence of a card.
            card.endTime = player.Now + (hasCard ? 100 : -100);
            player.User.Section<MonthCards>().cards.Add(card);
        });
        compass.attachGemPlan(layer: 3, pos: 0, GT_RED);

        act(ActionType.AT_GEM_REVERT, new() { gemRevert = new() { isRevert = true } });
        runSeconds(1);

        // Without a valid card the gem stays and the count remains 1; with one the gem goes and
        // the count becomes 2.
        Assert.Equal((gemsLeft, 2 - gemsLeft), (compass.getGemSum(), compass.getRevertCount()));
        // The placement is cleared in both cases, also when the revert was refused.
        Assert.False(compass.revertInfo.hasPlacement());
    }

    [Fact]
    public void Offers_show_their_cells_and_the_chosen_one_lands_there_for_its_price()
    {
        // The first offer leaves its position open, the second its gem and its layer. The third
        // stays hidden for an ordinary hero.
        openAltar(offer(GT_RED, layer: 3, RANDOM), offer((GEM_TYPE)byte.MaxValue, RANDOM, pos: 2), offer(GT_DARK, layer: 1, pos: 0));
        hero.asHero().magicGas.gas = 25;
        // Cells are numbered by layer, four to each, so layer 3 covers 8 to 11 and position 2 on
        // any layer gives 2, 6 and 10.
        Assert.Equal([8, 9, 10, 11], possibleCells(0));
        Assert.Equal([2, 6, 10], possibleCells(1));
        Assert.False(node(CHOICES + "Choice (2)").Active);

        tap(CHOICES + "Choice (1)/gem");
        step(2);
        tap(CHOICES + "Choice (1)/bg");
        press(ALTAR + "Altar/SelectArea/Commit/bg");

        Assert.Equal((1, 15), (compass.getGemSum(), hero.asHero().magicGas.gas));
        // The layer is random, but position 2 always belongs to the right bottom corner, so this
        // holds for every roll.
        Assert.NotEqual(0, compass.getAbilityByPos(Slot.AT_RIGHT_BOTTOM));
        Assert.Equal("-10", text(ALTAR + "BattleInfoText/Moqi"));

        static IEnumerable<int> possibleCells(int choice) => node($"{CHOICES}Choice ({choice})/slots").Children.Index()
            .Where(static cell => cell.Item.Need<Sprite>().Enabled).Select(static cell => cell.Index);
    }

    [Fact]
    public void The_guide_and_the_two_hints_lead_to_a_full_corner()
    {
        // Does not use openAltar, since that marks the guide as done and it would not appear.
        enterCamp();
        goToFloor(1);
        TutorialControl lessons = hero.asHero().tutorialControl;
        // The masks set next hold gems at position 0 on layers 1 and 3, and at position 3 on layer
        // 2. One turn wraps the middle gem to position 0 and fills the corner, which is what the
        // turn hint leads to.
        forgetLessons(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_TURN, TUTORIAL_FLAG.TF_TAOSIMCOMPASS_ABILITY);
        (compass.mask1, compass.mask2, compass.mask3) = (0x0001, 0x2000, 0x0003);
        showAltar([offer(GT_RED, layer: 1, pos: 1)]);
        // Taps the steps in child order and gives each some frames to hand over to the next.
        foreach (var hint in node(WIDGET + "Circle/Guide/Steps").Children)
        {
            tap(hint);
            step(5);
        }
        Assert.True(Config.hasGuided(GuideFlag.BAG_GUIDE_COMPASS));
        Assert.Equal((true, false), shownHints());

        turnRing(degrees: -70);
        Assert.Equal((false, true), shownHints());

        // The second hint goes away when it is pressed, and only then are both lessons checked as
        // learned.
        press(WIDGET + "Circle/TipGuide");
        Assert.Equal((false, false), shownHints());
        Assert.True(lessons.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_TURN) && lessons.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_ABILITY));

        static (bool, bool) shownHints() => (node(WIDGET + "Circle/TurnGuide").Active, node(WIDGET + "Circle/TipGuide").Active);
    }

    [Fact]
    public void The_screen_closes_when_its_altar_disappears()
    {
        BattleUnit altar = openAltar(offer(GT_RED, layer: 1, pos: 0));
        // Takes the altar away under the open screen, which must then close itself and say why.
        remove(altar);
        step(5);
        Assert.Equal((null, "祭坛已经消失"), (UIModule.getInstance().getUIData<TaoismCompassUIData>(), lastToast));
    }

    [Fact]
    public void Gems_and_their_abilities_carry_over_to_the_next_floor()
    {
        openAltar(offer(GT_RED, layer: 1, pos: 2));
        press(ALTAR + "Altar/SelectArea/Commit/bg");
        press(ALTAR + "Close_Button");
        var health = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);

        goToFloor(2);
        // The gem is kept at position 2, but the chance to revert it ends with the floor.
        Assert.Equal((0x0200, false), (compass.mask1, compass.revertInfo.hasPlacement()));
        Assert.Equal(health, hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP));
    }

    [Fact]
    public void A_client_that_joins_later_holds_the_same_compass()
    {
        enterCamp();
        // Goes down floor by floor until one has a compass altar of its own, as this test spawns
        // none.
        for (var floor = 1; findAltar() == null; floor++)
            goToFloor(floor);
        ScriptedPeer bob = addPeer("bob").Join(battle.id);
        runSeconds(3); // a hero that is still landing ignores actions
        bob.Act(ActionType.AT_SELECT_GEMPLAN, new() { selectGemPlan = new() { altarUnitHandle = findAltar()!.handle } });
        bob.Act(ActionType.AT_TURN_COMPASS, new() { turnCompass = new() { isLeft = true } });
        runSeconds(1);
        // Holds plain numbers, so they outlive the client restart and can be compared with what
        // the new client computes.
        var seenByAnn = gemsOfBob();
        Assert.NotEqual((0, 0, 0), seenByAnn);
        Assert.Equal(0, compass.getGemSum());

        bob.Dispose();
        restartClient();
        // The client returns as bob, joins the running battle and has to rebuild his compass
        // without having seen the pick or the turn.
        beginSignIn("bob");
        awaitArrival();
        Assert.Equal(seenByAnn, gemsOfBob());

        (int, int, int) gemsOfBob()
        {
            var gems = heroOf(bob).asHero().taoismCompass;
            return (gems.mask1, gems.mask2, gems.mask3);
        }
    }

    [Fact]
    public void The_chosen_may_pick_the_last_offer_too()
    {
        openAltar(offer(GT_RED, layer: 3, pos: 0), offer(GT_BLUE, layer: 2, pos: 0));
        Assert.False(node(CHOICES + "Choice (1)").Active);
        UIModule.getInstance().close(UIPaths.COMPASS_ALTAR);
        runSeconds(1);

        // Single throws unless exactly one ability has this name, so a changed table fails here
        // and not in a later assertion.
        hero.ability.addAbilityByGm(AbilityReader.getInstance().getAllItem().Values.Single(static ability => ability.name == "chosen").id);
        showAltar([offer(GT_RED, layer: 3, pos: 0), offer(GT_BLUE, layer: 2, pos: 0)]);
        tap(CHOICES + "Choice (1)/bg");
        press(ALTAR + "Altar/SelectArea/Commit/bg");
        // Position 0 is the lowest digit, so the whole mask equals the number of the gem.
        Assert.Equal((int)GT_BLUE, compass.mask2);
    }

    /// <summary>
    /// Null while the battle has no such altar, which is what the search over the floors relies on.
    /// </summary>
    private static BattleUnit? findAltar() => units.Find(unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS);

    /// <param name="gem">255 for a random gem.</param>
    private static TaoismCompassAltarItem offer(GEM_TYPE gem, int layer, int pos) =>
        new() { id = 8, gem = (sbyte)gem, layer = layer, pos = pos };

    /// <summary>
    /// Marks the guide as seen before the screen opens, so that it does not get in the way of the
    /// taps.
    /// </summary>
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
        BattleUnit altar = spawn(TaoismCompassSpawnReader.getInstance().getAllItem().Keys.First(), VInt3.right * 2);
        // The offers must be replaced before the overlay opens, so that the screen is built from
        // them.
        altar.asCompassAltar().altar.items = offers;
        UIModule.getInstance().openOverlay(UIPaths.COMPASS_ALTAR, new TaoismCompassUIData.Params(altar.handle, openRevert: false));
        runSeconds(1);
        return altar;
    }

    /// <summary>Drags the middle ring from its top, and waits until it has snapped.</summary>
    private void turnRing(int degrees)
    {
        Vector2 centre = centreOf(node(ALTAR + "TaoismCompass/Info/Circle/Inner"));
        Vector2 place = default;
        // Small steps make this a drag along the circle and not a jump: -70 runs clockwise from 90
        // to 20 degrees in 36 points.
        for (var angle = 0; angle <= Math.Abs(degrees); angle += 2)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(90 + (angle * Math.Sign(degrees))));
            point(place = centre + (170 * new Vector2(cos, sin)));
        }

        // Releases at the last point of the drag, which lets the ring snap.
        point(place, isDown: false);
        runSeconds(1);
        settle();
    }
}
