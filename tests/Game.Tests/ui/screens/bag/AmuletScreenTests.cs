using System.Numerics;
using brav.ui;
using brav.vrk.amulet;
using brav.vrk.amulet.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.samples;
using game.ui.uidata.bag;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static ProtoC;
using static ProtoC.TUTORIAL_FLAG;

namespace Game.Tests.ui.screens.bag;

public sealed class AmuletScreenTests : BagScreenFixture
{
    private const int RED_CHIP = 3101;
    private const int BLUE_CHIP = 3103;
    private const string TAB = SCREEN + BagUIData.TABS + "Amulet/";
    private const string BAG = SCREEN + "AmuletBag/amuletBag/Bag_Bg/";
    private const string LOTTERY = SCREEN + "AmuletLotteryPanel/";
    private const string REWARD = UIPaths.RAID_REWARD + "/Group/";

    private static AmuletControl amulets => account.amuletControl;

    private static Node firstCell => node(BAG + "Item_Grid/Item (0)");

    [Fact]
    public void The_lesson_leads_from_the_first_draw_to_a_link()
    {
        forgetLessons(TF_OPEN_AMULET, TF_AMULET_LOTTERY, TF_EQUIP_AMULET, TF_EQUIP_CHIP, TF_FINISH_AMULET);
        drawStarterSet();
        for (var slot = 1; slot <= AmuletControl.AMULET_COUNT; slot++)
            dropFirstOn($"{TAB}bg/amulet/amuletSlot{slot}/slot");
        press(BAG + "bagBtns/chipBtn");
        for (var slot = 0; slot < AmuletControl.CHIP_COUNT; slot++)
            dropFirstOn($"{TAB}bg/ability/chips/crystal1 ({slot})/slot");
        press(TAB + "TutorialGuide");

        Assert.Equal("烈焰同心 Lv1", text(TAB + "bg/ability/mainAbility/Label"));
        Assert.True(hero.asHero().tutorialControl.hasFlag(TF_FINISH_AMULET));
        closeBag();
        Assert.Null(screen);
    }

    [Fact]
    public void The_lesson_follows_what_is_worn_however_the_player_does_it()
    {
        forgetLessons(TF_OPEN_AMULET, TF_AMULET_LOTTERY, TF_EQUIP_AMULET, TF_EQUIP_CHIP, TF_FINISH_AMULET);
        drawStarterSet();
        dropFirstOn(TAB + "buttonGrid/infor");
        expectFinger(TAB + "bg/amulet/amuletSlot1/slot");
        dropFirstOn(TAB + "bg/amulet/amuletSlot2/slot");
        Assert.False(amulets.checkFinishAmuletTutorial());
        expectFinger(TAB + "bg/amulet/amuletSlot1/slot");
        doubleTap(firstCell);
        expectFinger(BAG + "bagBtns/chipBtn");

        press(BAG + "bagBtns/chipBtn");
        dropFirstOn(TAB + "bg/ability/chips/crystal1 (5)/slot");
        expectFinger(TAB + "bg/ability/chips/crystal1 (0)/slot");
        for (var left = AmuletControl.CHIP_COUNT - 1; left > 0; left--)
            doubleTap(firstCell);
        expectFinger(TAB + "TutorialGuide");
        press(TAB + "TutorialGuide");
        Assert.True(hero.asHero().tutorialControl.hasFlag(TF_FINISH_AMULET));
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 13)] // with the starter set that the lesson would have brought
    public void A_draw_starts_the_countdown_and_earns_the_first_marker_once(bool hadLesson, int drawn)
    {
        arrange(player => player.User.Section<AmuletRecord>().lottery.drawnGuide = hadLesson);
        openAmulets();
        press(TAB + "buttonGrid/lottery");
        press(LOTTERY + "Lottery_Button");
        claimPopup();
        Assert.Equal(drawn, amulets.getAmuletCount() + amulets.getChipBagSumCount());
        Assert.StartsWith("00:09:", text(LOTTERY + "Lottery_Button/Label"));

        press(LOTTERY + "bar/Markers/Marker/Reward");
        claimPopup();
        run(new TakeAmuletCountRewardCommand(1));
        run(new TakeAmuletCountRewardCommand(2));
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 100_000));
        run(new AmuletLotteryCommand());
        Assert.Equal((1, 20, 0), (amulets.getLotteryCount(), amulets.amuletFragment, amulets.amuletExp));
    }

    [Fact]
    public void Worn_amulets_and_chips_raise_the_attributes_and_spare_ones_do_not()
    {
        giveAmulets(3);
        giveChips(RED_CHIP, 1);
        giveChips(BLUE_CHIP, 1);
        var bare = strength;
        openAmulets();
        dropFirstOn(TAB + "bg/amulet/amuletSlot2/slot");
        var withAmulet = strength;
        press(BAG + "bagBtns/chipBtn");
        doubleTap(firstCell);
        doubleTap(firstCell); // no socket is blue
        var dressed = strength;
        Assert.True(bare < withAmulet && withAmulet < dressed);
        Assert.Equal((1, 1), (amulets.getChipSlotItemCount(), amulets.getChipBagSumCount()));

        reenterCamp();
        Assert.Equal(dressed, strength);

        openAmulets();
        doubleTap(node(TAB + "bg/amulet/amuletSlot2/slot"));
        Assert.Equal((bare, 3, 2), (strength, amulets.getAmuletCount(), amulets.getChipBagSumCount()));
    }

    [Theory]
    [InlineData("LevelUp", "AmuletUpLevelPanel/bg/Up_Button")]
    [InlineData("ReplaceAttr", "AmuletReAttrPanel/bg/Replace_Button")]
    [InlineData("ReplaceSlot", "AmuletReSlotPanel/bg/Replace_Button")]
    public void An_operation_is_refused_until_decomposing_pays_for_it(string entry, string button)
    {
        giveAmulets(4);
        openAmulets();
        doubleTap(firstCell);
        press(TAB + "bg/amulet/amuletSlot1/button");
        press(SCREEN + "AmuletFuncPanel/bg/buttonGrid/" + entry);
        var version = character.item.version;
        press(SCREEN + button);
        Assert.Equal(version, character.item.version);

        press(BAG + "FenJie/BtnGrid/BreakButton");
        press(BAG + "FenJie/FastSelected");
        press(BAG + "FenJie/BtnGrid/StartBreakButton");
        confirm();
        Assert.Equal((0, 75, 30), (amulets.getAmuletCount(), amulets.amuletExp, amulets.amuletFragment));

        press(SCREEN + button);
        Assert.True(amulets.amuletFragment < 30);
        Assert.Equal(amulets.amuletFragment, stored(player => player.User.Section<AmuletRecord>().fragments));
        var amulet = amulets.getAmuletByAmuletIndex(0)!.body.amulet;
        Assert.Equal((entry == "LevelUp", entry == "ReplaceSlot"), (amulet.level == 2, amulet.chipSlot1 != 0));
    }

    [Fact]
    public void Chips_merge_one_at_a_time_or_all_at_once()
    {
        giveChips(RED_CHIP, 10);
        openAmulets();
        AmuletUIUtils.openPanel(BagUIData.AmuletBagUIDetail.DoubleClickType.ChipUpOrder, null);
        dropFirstOn(SCREEN + "ChipUpOrderPanel/bg/slots/currentSlot/slot");
        press(SCREEN + "ChipUpOrderPanel/bg/Up_Button");
        press(SCREEN + "ChipUpOrderPanel/bg/Up_Button"); // there is only one of the new order
        Assert.Equal([(1, 7), (2, 1)], spareChips());

        press(BAG + "ChipUpOrder");
        Assert.Equal([(1, 1), (3, 1)], spareChips());
    }

    [Fact]
    public void Later_draws_cost_gold_and_the_next_day_starts_over()
    {
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 5000));
        long gold = stored(player => player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH]);
        openAmulets();
        foreach (var (secondsAgo, price, draws) in ((int, string, int)[])[(601, "5000", 2), (24 * 3600, "0", 1)])
        {
            arrange(player => player.User.Section<AmuletRecord>().lottery = new() { count = 1, time = player.Now - secondsAgo, activation = [] });
            run(new LoadAmuletDataCommand());
            press(TAB + "buttonGrid/lottery");
            Assert.Equal(price, text(LOTTERY + "Cost/Label"));
            press(LOTTERY + "Lottery_Button");
            claimPopup();
            press(LOTTERY + "Close_Button");
            Assert.Equal((draws, gold - 5000), (amulets.getLotteryCount(), stored(player => player.Wallet[CHARACTER_CASH_TYPE.CCT_GCASH])));
        }
    }

    [Fact]
    public void Hundreds_of_amulets_are_paged_and_decomposed_even_out_of_a_panel()
    {
        for (var i = 0; i < 3; i++)
            giveAmulets(100);
        openAmulets();
        press(BAG + "Shift/right");
        Assert.Equal("2/9", text(BAG + "Shift/number_bg/Label"));

        press(BAG + "FenJie/BtnGrid/BreakButton");
        press(BAG + "FenJie/FastSelected");
        AmuletUIUtils.openPanel(BagUIData.AmuletBagUIDetail.DoubleClickType.AmuletUpLevel, amulets.amuletItems[0]);
        press(BAG + "FenJie/BtnGrid/StartBreakButton");
        confirm();
        Assert.Equal((0, 3000, "1/1"), (amulets.getAmuletCount(), amulets.amuletFragment, text(BAG + "Shift/number_bg/Label")));
        Assert.Null(amulets.upLevelSlotItem);
    }

    [Fact]
    public void An_amulet_that_is_taken_off_waits_on_the_last_page()
    {
        giveAmulets(35);
        giveAmulets(1, level: 2);
        openAmulets();
        dropFirstOn(TAB + "bg/amulet/amuletSlot1/slot");
        closeBag();
        openAmulets();
        Assert.Equal("1/1", text(BAG + "Shift/number_bg/Label"));

        doubleTap(node(TAB + "bg/amulet/amuletSlot1/slot"));
        press(BAG + "Shift/right");
        Assert.Equal("Lv2", firstCell.Need<Label>("level").Text);
    }

    [Fact]
    public void An_amulet_counts_once_if_its_new_place_is_told_before_the_old_one()
    {
        giveAmulets(1);
        QuestObject owned = TestObjectives.enable(QuestObjectType.QOT_HAVE_AMULET, goal: 5);
        Item worn = ProtoTypeClone(amulets.allAmulets().Single());
        worn.pos = 0;
        server.Received += tellNewPlace;
        openAmulets();
        dropFirstOn(TAB + "bg/amulet/amuletSlot1/slot");
        Assert.Equal((1u, 1), (owned.getProgress(), amulets.getAmuletSlotItemCount()));

        void tellNewPlace(ushort request)
        {
            if (request == CS_MOVEITEM_REQ)
                player.Send(new P_SC_UpdateItem_Ntf { bagType = (byte)BAG_TYPE.BT_AMULET, item = worn, itemVersion = character.item.version });
        }
    }

    [Fact]
    public void A_refusal_by_the_server_unlocks_the_screen()
    {
        giveChips(RED_CHIP, 3);
        openAmulets();
        press(BAG + "bagBtns/chipBtn");
        refuse(CS_UPGRADEALLCHIPS_REQ);
        tap(BAG + "ChipUpOrder");
        Assert.True(node(SCREEN + "LockPanel").Active);
        settle();
        Assert.Equal([(1, 3)], spareChips());
        Assert.False(node(SCREEN + "LockPanel").Active);
    }

    [Fact]
    public void A_slot_lights_up_under_a_dragged_amulet_and_the_tab_is_locked_on_floors()
    {
        giveAmulets(1);
        openAmulets();
        Node slot = node(TAB + "bg/amulet/amuletSlot1");
        var (from, to) = (centreOf(firstCell), Screen.FromWorld(slot.Need("slot").WorldPosition));
        for (var i = 0; i <= 10; i++)
            point(from + ((to - from) * i / 10));
        step(2);
        Assert.True(slot.Need("hoverItem").Active);
        point(to, isDown: false);
        settle();
        closeBag();

        goToFloor(1);
        openAmulets();
        Assert.True(node(TAB + "Lock").ActiveInTree);
        Assert.Equal(AmuletUIUtils.disableColor, node(TAB + "buttonGrid/lottery").Need<Sprite>().Color);
    }

    protected override void press(Node target)
    {
        base.press(target);
        step(DOUBLE_TAP_FRAMES);
    }

    private static List<(int Level, int Count)> spareChips() =>
        [.. amulets.chipItems.present().Select(stack => ((int)stack.body.chip.level, (int)stack.count)).Order()];

    private void openAmulets()
    {
        openBag();
        step(20);
        press(WINDOW + "TabButton/TabB_Amulet");
    }

    private void drawStarterSet()
    {
        openAmulets();
        press(TAB + "buttonGrid/lottery");
        press(LOTTERY + "Lottery_Button");
        claimPopup();
        press(LOTTERY + "Close_Button");
    }

    private void expectFinger(string target)
    {
        runUntil(UITutorial.hasTutorial);
        step(3);
        Assert.Equal(Screen.FromWorld(node(target).Need<Widget>().WorldCenter), TutorialFinger.find()!.Value.to, (a, b) => Vector2.Distance(a, b) < 1);
    }

    private void dropFirstOn(string path)
    {
        dragOnto(firstCell, node(path));
        step(20);
    }

    private void claimPopup()
    {
        runSeconds(4);
        tap(REWARD + "Buttons/Claim");
        runSeconds(1);
    }

    /// <summary>Gives amulets of the least strength, with three red sockets.</summary>
    private void giveAmulets(int count, byte level = 1) => arrange(player =>
    {
        for (var i = 0; i < count; i++)
        {
            var item = server.Items.CreateAmuletOrChip(SampleItems.LampAmulet, level);
            item.body.amulet.attrs = [new() { type = (byte)BATTLE_ATTRIBUTE_TYPE.STRENGTH, value = 1 }];
            item.body.amulet.chipSlot1 = item.body.amulet.chipSlot2 = item.body.amulet.chipSlot3 = 0;
            new AmuletBags(player.Inventory).Add(item);
        }
    });

    private void giveChips(int itemID, int count) => arrange(player =>
    {
        var chip = server.Items.CreateAmuletOrChip(itemID, level: 1);
        chip.body.chip.attrTypes = [(byte)BATTLE_ATTRIBUTE_TYPE.STRENGTH];
        for (var i = 0; i < count; i++)
            new AmuletBags(player.Inventory).Add(chip);
    });
}
