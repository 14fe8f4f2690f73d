using brav;
using brav.core;
using brav.ui;
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.mokuai;
using LocalServer.Game;
using static game.ui.uidata.mokuai.MokuaiUIData;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.TUTORIAL_FLAG;

namespace Game.Tests.ui.screens.mokuai;

public sealed class MokuaiScreenTests : MokuaiScreenFixture
{
    private const string DECOMPOSE = SCREEN + "Mopan_Bag/MokuaiExp/";
    private const string BLUE_ONES = SCREEN + "Mopan_Bag/FenjieInfo/Panel/FastSelectBg/quality_0";

    private static readonly TUTORIAL_FLAG[] s_lessons =
        [TF_MOKUAI_EXTRACTOR_EXCHANGE, TF_MOKUAI_MOPAN_UNLOCK, TF_MOKUAI_MOPAN_EQUIP, TF_MOKUAI_EXTRACTORLEVELUP, TF_MOKUAI_MOPING];

    private static ExtractorControl extractor => character.extractorControl;

    private static Item.BODY.MagicBottle bottle => hero.asHero().bag.getMagicBottle()!.body.magicBottle;

    [Theory]
    [InlineData(MKU_DetailType.Extractor)]
    [InlineData(MKU_DetailType.MoPan)]
    public void A_new_hero_is_led_from_the_first_draw_to_the_bottle(MKU_DetailType firstTab)
    {
        forgetLessons(s_lessons);
        open(firstTab);
        followLessons();
        Assert.All(s_lessons, flag => Assert.True(hero.asHero().tutorialControl.hasFlag(flag), $"{flag}"));
        Assert.Equal((FIRST_MOKUAI_ID, true, 1), (board.getCell(new(5, 5))!.item.id, extractor.isUpgrading(), bottle.level));
        Assert.False(UITutorial.hasTutorial());
    }

    [Fact]
    public void The_lesson_about_the_bottle_frees_the_player_after_a_refusal_and_waits_for_room()
    {
        const uint SWORD = 1000;
        run(new ExtractorLevelupCommand());
        forgetLessons(TF_MOKUAI_MOPING);
        refuse(CS_TAKEMAGICBOTTLE_REQ);
        open(MKU_DetailType.MopingLevelUp);
        press(node(UIPaths.TUTORIAL + "/ClickGuide"));
        leaveBy("TabButton/Chongzhu");

        Slot[] filled = stored(static player => player.Inventory.FreeSlots().ToArray());
        arrange(player => Array.ForEach(filled, slot => player.Inventory.Put(slot, player.Game.Items.Create((int)SWORD))));
        open(MKU_DetailType.Extractor);
        leaveBy("TabButton/Moping");

        arrange(player => player.Inventory.Remove(filled[0]));
        open(MKU_DetailType.Extractor);
        followLessons();
        Assert.True(hero.hasFlag(TF_MOKUAI_MOPING));

        void leaveBy(string tab)
        {
            press(SCREEN + tab);
            press(SCREEN + "Close_Button");
            Assert.False(isShown(UIPaths.MOKUAI));
        }
    }

    [Fact]
    public void Lessons_whose_goals_are_reached_are_not_taught()
    {
        run(new ExtractorLevelupCommand());
        run(new TakeMagicBottleCommand());
        forgetLessons(s_lessons);
        open(MKU_DetailType.Extractor);
        runUntil(() => s_lessons.All(hero.asHero().tutorialControl.hasFlag));
        step(5);
        Assert.False(UITutorial.hasTutorial() || node(SCREEN + "Collider/Tutorial").Active);
    }

    [Fact]
    public void Ten_draws_are_shown_and_their_blue_blocks_decomposed()
    {
        var (levelled, locked) = (give(RED_DOT, level: 2), give(RED_DOT));
        run(new LockMokuaiCommand(locked, needLock: true));
        open(MKU_DetailType.Extractor);
        press(SCREEN + "Extractor/Info/TenthButton");
        Assert.True(node(SCREEN + "Extractor/MoreRewards/TenRewards/Context/Line (3)/Card (1)").ActiveInTree);
        press(SCREEN + "Extractor/MoreRewards/TenRewards/Buttons/Claim");
        Assert.Equal("100/600 (+60/h)", text(SCREEN + "Extractor/Info/Mobarbg/Num"));
        press(SCREEN + "Extractor/Info/TenthButton");
        Assert.True(isToasted("魔气不足"));

        uint blue = store.getRewardCnt(ITEM_QUALITY_TYPE.ELITE);
        press(DECOMPOSE + "Fenjie");
        press(BLUE_ONES);
        Assert.Equal($"+{blue * 30}", text(DECOMPOSE + "Exp_Add"));
        press(DECOMPOSE + "OK");
        Assert.True(isToasted("分解完成"));
        Assert.Equal((12 - blue, $"{blue * 30}"), (store.getCount(), text(DECOMPOSE + "Exp")));
        Assert.All([levelled, locked], uuid => Assert.NotNull(store.findMokuai(uuid)));
    }

    [Fact]
    public void Blocks_that_come_after_the_answer_are_shown_too()
    {
        server.IsPlain = true;
        open(MKU_DetailType.Extractor);
        press(SCREEN + "Extractor/Info/TenthButton");
        Assert.True(node(SCREEN + "Extractor/MoreRewards/TenRewards/Context/Line (3)/Card (1)").ActiveInTree);
    }

    [Fact]
    public void A_server_that_ends_an_upgrade_late_is_asked_once()
    {
        server.IsPlain = true;
        run(new ExtractorLevelupCommand());
        open(MKU_DetailType.Jianshe);
        requests.Clear();
        skip(TimeSpan.FromMinutes(5));
        runUntil(() => !extractor.isUpgrading());
        Assert.Single(requests, id => id == CS_GETEXTRACTORDATA_REQ);
    }

    [Fact]
    public void An_upgrade_ends_on_the_open_page_though_the_clients_clock_is_a_little_ahead()
    {
        run(new ExtractorLevelupCommand());
        open(MKU_DetailType.Jianshe);
        int end = (int)extractor.getFinishTimeStamp();
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(end).AddSeconds(-0.2);
        time.reset(end, time.timeZone);
        runUntil(() => !extractor.isUpgrading());
    }

    [Fact]
    public void An_upgrade_whose_end_the_server_tells_unasked_adds_its_unlocks()
    {
        server.IsPlain = true;
        run(new ExtractorLevelupCommand());
        open(MKU_DetailType.MoPan);
        arrange(player => new Extractor(player).Data.upgradeTime = (uint)player.Now);
        runUntil(() => !extractor.isUpgrading());
        settle();
        Assert.Equal((2u, "可解锁次数：6"), (extractor.getCurrentLevel(), text(SCREEN + "MoPan_Area/Mopan/UnlockTimes")));
    }

    [Fact]
    public void A_refused_decomposition_is_not_reported_as_done()
    {
        string dot = give(RED_DOT);
        open(MKU_DetailType.Extractor);
        press(DECOMPOSE + "Fenjie");
        press(BLUE_ONES);
        arrange(player => new BlockCollection(player).Need(dot).isLock = true);
        press(DECOMPOSE + "OK");
        Assert.Equal((false, 1u), (isToasted("分解完成"), store.getCount()));
    }

    [Fact]
    public void A_draw_whose_answer_is_lost_is_shown_after_the_reconnect()
    {
        open(MKU_DetailType.Extractor);
        isServerPaused = true;
        tap(SCREEN + "Extractor/Info/OnceButton");
        runUntil(() => CommandModule.getInstance().getCurrentCommand() is ExchangeMokuaiCommand { isAwaitingAnswer: true });
        session.sendData();
        server.Step();
        session.close();
        isServerPaused = false;
        runUntil(() => !account.isLogin);
        awaitArrival();
        Assert.Equal((1u, 550), (store.getCount(), extractor.getCurrentCapacity()));
        runUntil(() => isShown(UIPaths.RAID_REWARD) && node(UIPaths.RAID_REWARD + "/Group").Active);
        press(UIPaths.RAID_REWARD + "/Group/Buttons/Claim");

        open(MKU_DetailType.Extractor);
        press(SCREEN + "Extractor/Info/OnceButton");
        Assert.Equal(2u, store.getCount());
    }

    [Fact]
    public void An_upgrade_that_ends_offline_does_not_block_the_sign_in()
    {
        arrange(player => new Extractor(player).Data.upgradeTime = (uint)player.Now + 60);
        run(new GetExtractorDataCommand());
        open(MKU_DetailType.Jianshe);
        session.close();
        runUntil(() => !account.isLogin);
        extractor.startUpgrade((uint)time.now());
        step();
        Assert.False(CommandModule.getInstance().hasCommand<UpdateExtractorCommand>());
        awaitArrival();
    }

    [Fact]
    public void An_unlock_survives_a_block_event_during_its_confirmation()
    {
        const string ROW = SCREEN + "MokuaiJiesuo/Info/Groups/Grid/Row (2)/";
        var (target, material) = (give(RED_CORNER, level: 5), give(RED_DOT));
        arrange(player => new BlockCollection(player).AddExperience(20));
        open(MKU_DetailType.MokuaiUnlock);
        doubleTap(iconOf(target));
        string next = give(YELLOW_CROSS);
        press(ROW + "Bg");
        press(cell(0).Need("FJSelect"));
        press(SCREEN + "MokuaiJiesuo/Info/Castbg/CommitButton");
        give(BLUE_DOT);
        confirm();
        Assert.Equal((null, true), (store.findMokuai(material), node(ROW + "Effects/Active").Active));

        doubleTap(iconOf(next));
        Assert.False(node(ROW + "Effects/Active").Active);
    }

    [Fact]
    public void The_count_chooser_stops_at_the_limit_of_one_request()
    {
        arrange(player => new Extractor(player).AddGas(5000));
        open(MKU_DetailType.Extractor);
        press(SCREEN + "Extractor/Info/MoreButton");
        press(SCREEN + "Extractor/MoreTimebg/Num/Max");
        press(SCREEN + "Extractor/MoreTimebg/MoreButton");
        Assert.Contains(" 30 ", text(SCREEN + "Extractor/MoreRewards/ContinousRewards/Context/Label1"));
        press(SCREEN + "Extractor/MoreRewards/ContinousRewards/Buttons/Claim");
        press(SCREEN + "Mopan_Bag/List/Tab/R");
        Assert.Equal(("2/2", true, false), (text(SCREEN + "Mopan_Bag/List/Tab/Num"), cell(4).Active, cell(5).Active));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_block_is_levelled_unlocked_and_recast(bool isOnBoard)
    {
        var (target, material) = (give(RED_CORNER), give(RED_DOT));
        give(YELLOW_CROSS);
        arrange(player => new BlockCollection(player).AddExperience(100));
        arrange(player => player.Wallet.Add(CCT_GCASH, 400));
        if (isOnBoard)
            run(new SetMopanCommand(2, 2, target));

        open(MKU_DetailType.MokuaiLevelUp);
        dragOnto(iconOf(target), node(SCREEN + "MokuaiLevelUp/Target/Container"));
        for (var level = 1; level < 5; level++)
            pressAndConfirm(SCREEN + "MokuaiLevelUp/Info/Castbg/LevelupButton");
        Assert.Equal(("Lv.5", 30u), (text(SCREEN + "MokuaiLevelUp/Info/Cur/bg"), store.getMokuaiExp()));
        Assert.Equal(ButtonLook.Disabled, node(SCREEN + "MokuaiLevelUp/Info/Castbg/LevelupButton").Need<Button>().Look);

        press(SCREEN + "TabButton/Jiesuo");
        doubleTap(iconOf(target));
        Assert.Equal("1/100", text(SCREEN + "Mopan_Bag/Title/Max"));
        press(SCREEN + "MokuaiJiesuo/Info/Castbg/CommitButton");
        Assert.True(isToasted("材料不足"));
        press(cell(0).Need("FJSelect"));
        pressAndConfirm(SCREEN + "MokuaiJiesuo/Info/Castbg/CommitButton");
        Assert.Equal((null, true), (store.findMokuai(material), current().attrs.TrueForAll(entry => entry.active == 1)));
        Assert.True(node(SCREEN + "MokuaiJiesuo/Info/Groups/Grid/Row (2)/Effects/Active").Active);

        press(SCREEN + "TabButton/Chongzhu");
        doubleTap(iconOf(target));
        pressAndConfirm(SCREEN + "MokuaiChongzhu/Info/Castbg/ChongzhuButton");
        Assert.Equal((1, 80u, 0), (current().level, store.getMokuaiExp(), hero.asHero().charDetailData.gcash));

        Mokuai current() => store.findMokuai(target) ?? board.getCells()[target].item;
    }

    [Fact]
    public void An_upgrade_ends_by_the_clock_or_for_diamonds_and_adds_unlocks()
    {
        arrange(player => player.Wallet.Add(CCT_MCASH, 100));
        open(MKU_DetailType.Jianshe);
        pressAndConfirm(SCREEN + "Jianshe_Area/Info/Castbg/LevelupButton");
        pressAndConfirm(SCREEN + "Jianshe_Area/Info/Timebg/FinishButton");
        Assert.Equal((2u, 6, 95), (extractor.getCurrentLevel(), store.getUnLockTimes(), account.userData.mcash));
        Assert.Equal("未解锁", text(SCREEN + "Jianshe_Area/Info/Castbg/LevelupButton"));

        arrange(player => new Extractor(player).Data.upgradeTime = (uint)player.Now + 3);
        run(new GetExtractorDataCommand());
        runUntil(() => !extractor.isUpgrading());
        settle();
        Assert.True(isToasted("升级完成"));
        Assert.Equal(("魔气提取器 Lv3", 9), (text(SCREEN + "Jianshe_Area/Titles/Default"), store.getUnLockTimes()));
        Assert.Equal(3, battle.getControl<BattleExtractorControl>()!.getLevel());
    }

    [Fact]
    public void The_bottle_is_levelled_and_poured_into_the_extractor()
    {
        arrange(player => player.AddExperience(100_000));
        arrange(player => player.Wallet.Add(CCT_GCASH, 800));
        arrange(player => player.Wallet.Add(CCT_MCASH, 20));
        arrange(player => new Extractor(player).AddGas(-500));
        reenterCamp();
        open(MKU_DetailType.MopingLevelUp);
        press(SCREEN + "MopingLevelUp/Take/Button");
        pressAndConfirm(SCREEN + "MopingLevelUp/Info/Castbg/LevelupButton");
        Assert.Equal(("Lv.2", 1), (text(SCREEN + "MopingLevelUp/Info/Cur/bg"), node(SCREEN + "MopingLevelUp/Moping/Model").ChildCount));
        press(SCREEN + "TabButton/Extractor");
        press(SCREEN + "Extractor/ChongNeng/Free");
        Assert.True(isToasted("魔瓶魔气不足"));
        press(SCREEN + "Close_Button");

        goToFloor(1);
        hero.asHero().magicGas.addGas(90);
        goHome();
        open(MKU_DetailType.Extractor);
        Assert.Equal("270/300", text(SCREEN + "Extractor/ChongNeng/Label"));
        arrange(player => new Extractor(player).AddGas(250));
        pressAndConfirm(SCREEN + "Extractor/ChongNeng/Double");
        Assert.Equal((true, 270u, 20), (isToasted("提取器魔气已到达或超过上限"), bottle.magicCount, account.userData.mcash)); // would fill without doubling
        arrange(player => new Extractor(player).AddGas(-250));
        press(SCREEN + "Extractor/ChongNeng/Double");
        Assert.Equal("溢出部分将消失，确认翻倍充能", text(UIPaths.COMMIT + "/Tip/Info/Warning"));
        confirm();
        Assert.Equal((600, 0u, 0), (extractor.getCurrentCapacity(), bottle.magicCount, account.userData.mcash));
        Assert.Equal("充能 2/3", text(SCREEN + "Extractor/ChongNeng/Info/Num"));
    }

    [Fact]
    public void The_last_bottle_shows_no_price()
    {
        run(new TakeMagicBottleCommand());
        bottle.level = (byte)MagicBottleReader.getInstance().getMaxLevel();
        open(MKU_DetailType.MopingLevelUp);
        Assert.Equal(
            ("Lv.Max", "", "已满级"),
            (text(SCREEN + "MopingLevelUp/Info/Next/bg"), text(SCREEN + "MopingLevelUp/Info/Castbg/CostDetail/Num"),
                text(SCREEN + "MopingLevelUp/Info/Castbg/LevelupButton")));
    }

    /// <summary>Does what the guide shows, until that closes the screen.</summary>
    private void followLessons()
    {
        for (var steps = 0; UIModule.getInstance().getUIData<MokuaiUIData>() != null; steps++)
        {
            Assert.True(steps < 25 && UITutorial.hasTutorial(), $"The guide is stuck after {steps} steps.");
            Node dragGuide = node(UIPaths.TUTORIAL + "/DragGuide");
            if (dragGuide.Active)
                dragOnto(dragGuide, tile(5, 5));
            else
                press(node(UIPaths.TUTORIAL + "/ClickGuide"));
        }
    }
}
