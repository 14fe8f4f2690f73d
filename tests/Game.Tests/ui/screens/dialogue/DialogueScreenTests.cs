using brav.ui;
using brav.vrk.pay;
using Engine.Input;
using game;
using game.ui.uidata.bag;
using game.ui.uidata.recharge;
using static ProtoC;

namespace Game.Tests.ui.screens.dialogue;

/// <summary>Talking to the people in the camp, and leaving it by its exit.</summary>
public sealed class DialogueScreenTests : LiveHudFixture
{
    private const uint KEEPER = 41, TRADER = 402, MARSHAL = 407, STOREHOUSE = 412, PIT = 99, KEEPER_HELLO = 1;

    [Theory]
    [InlineData(0, UIPaths.CHOOSE_MODE)]
    [InlineData(1, UIPaths.CHALLENGE)]
    [InlineData(2, UIPaths.FUBEN_INFO)]
    public void The_marshal_opens_the_mode_screens(int option, string screen)
    {
        talkTo(MARSHAL);
        press($"{UIPaths.DIALOGUE}/function_hz/grid/option ({option})");
        Assert.True(UIModule.getInstance().getUIDataByName(screen) is { shown: true });
    }

    [Fact]
    public void The_novice_floor_is_played_alone_and_keeps_the_finished_lessons()
    {
        talkTo(KEEPER);
        travel(() => tap(UIPaths.DIALOGUE + "/function_hz/grid/option (3)"));
        Assert.Equal((true, PlayMode.Alone), (battle.floor.isNoviceLevel(), GameDataCenter.getInstance().mode));

        goHome();
        Assert.Equal(-1, hero.asHero().tutorialControl.flagMask);
    }

    [Fact]
    public void At_the_exit_a_locked_floor_names_its_condition_and_an_open_one_starts()
    {
        moveTo(hero, battle.unitPool.getUnit(PIT)!, cellsAway: 2);
        press(Key.E);
        tap(UIPaths.TRANSPORT + "/Info/mainPanel/Grid/floor (1)");
        runSeconds(0.5f);
        Assert.Contains(toastScreen.shownTexts(), toast => toast.Contains('3'));

        travel(() => tap(UIPaths.TRANSPORT + "/Start"));
        Assert.Equal(1, battle.floor.currentFloor);
    }

    [Theory]
    [InlineData(KEEPER)]
    [InlineData(TRADER)]
    [InlineData(MARSHAL)]
    public void Escape_ends_a_dialogue(uint npc)
    {
        greet(npc);
        Assert.True(isShown(UIPaths.DIALOGUE));
        press(Key.Escape);
        press(Key.Escape);
        Assert.False(isShown(UIPaths.DIALOGUE));
    }

    [Theory]
    [InlineData(KEEPER)]
    [InlineData(TRADER)]
    [InlineData(MARSHAL)]
    public void Taps_on_the_text_choose_nothing(uint npc)
    {
        greet(npc);
        for (var i = 0; i < 5; i++)
            tap(UIPaths.DIALOGUE + "/text/content");
        settle();
        Assert.False(node(UIPaths.DIALOGUE + "/next").Active);
        Assert.True(isShown(UIPaths.DIALOGUE));
    }

    [Fact]
    public void A_second_tap_on_the_reset_does_not_answer_its_question()
    {
        hero.asHero().attributeIncrease.point = 1;
        hero.asHero().attributeIncrease.tryAddPoint(LEVEL_UP_ATTRIBUTE.STRENGTH);
        talkTo(KEEPER);
        var option = centreOf(node(UIPaths.DIALOGUE + "/function_hz/grid/option (0)"));
        for (var i = 0; i < 3; i++)
        {
            touch(option);
            runSeconds(1);
            Assert.True(isShown(UIPaths.COMMIT));
        }
    }

    [Fact]
    public void A_dialogue_that_ends_below_a_late_window_is_gone_and_can_be_had_again()
    {
        greet(KEEPER);
        press(Key.Escape);
        isServerPaused = true;
        type(Key.Escape);
        UIModule.getInstance().openOverlay(UIPaths.MONTH_CARD);
        isServerPaused = false;
        settle();
        press(Key.Escape);
        Assert.True(isShown(UIPaths.BATTLE));

        // Of two dialogues, the player only sees the second.
        hero.dialogueControl.startDialogue(KEEPER_HELLO);
        hero.dialogueControl.startDialogue(KEEPER_HELLO + 1);
        while (isShown(UIPaths.DIALOGUE))
            press(Key.Escape);
        hero.dialogueControl.startDialogue(KEEPER_HELLO);
        Assert.True(isShown(UIPaths.DIALOGUE));
    }

    [Theory]
    [InlineData(BagUIData.DetailType.Normal)]
    [InlineData(BagUIData.DetailType.IntensifyEquip)]
    public void The_traders_shop_takes_the_place_of_a_bag_that_was_opened_before_the_dialogue_came_up(BagUIData.DetailType opened)
    {
        moveTo(hero, battle.unitPool.getUnit(TRADER)!);
        isServerPaused = true;
        type(Key.E);
        UIModule.getInstance().openOverlay(UIPaths.BAG, new BagUIData.BagUIDataParams(opened, battle.unitPool.getUnit(TRADER)));
        isServerPaused = false;
        settle();
        readOn();
        press(UIPaths.DIALOGUE + "/function/grid/option (1)");
        Assert.Equal(BagUIData.DetailType.RecoveryShop, UIModule.getInstance().getUIData<BagUIData>()!.m_currDetailType);
    }

    [Fact]
    public void The_storehouse_leaves_a_bag_alone_that_was_opened_after_addressing_it()
    {
        moveTo(hero, battle.unitPool.getUnit(STOREHOUSE)!);
        isServerPaused = true;
        type(Key.E);
        type(Key.B);
        isServerPaused = false;
        settle();
        Assert.Equal(BagUIData.DetailType.Normal, UIModule.getInstance().getUIData<BagUIData>()!.m_currDetailType);
    }

    [Fact]
    public void The_month_card_does_not_open_over_the_screen_that_the_player_has_gone_on_to()
    {
        isServerPaused = true;
        Requests.send(new LoadRealMonthCardCommand(openUI: true));
        UIModule.getInstance().openOverlay(UIPaths.RECHARGE);
        isServerPaused = false;
        settle();
        Assert.Null(UIModule.getInstance().getUIData<YuekaUI>());
    }

    private void greet(uint npc)
    {
        moveTo(hero, battle.unitPool.getUnit(npc)!);
        press(Key.E);
    }

    /// <summary>Pages through to the menu.</summary>
    private void talkTo(uint npc)
    {
        greet(npc);
        readOn();
    }

    private void readOn()
    {
        while (node(UIPaths.DIALOGUE + "/next").ActiveInTree)
        {
            press(UIPaths.DIALOGUE + "/next/click");
        }
    }
}
