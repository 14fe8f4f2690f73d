using brav.ui;
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Input;
using static ProtoC;

namespace Game.Tests.ui.screens.wujin;

public sealed class EndlessScreenTests : RecordedBattleFixture
{
    private const string SCREEN = UIPaths.ENDLESS + "/";
    private const string START = SCREEN + "Info/LevelInfoGroup/Startbg/StartButton";
    private const string SELECTED = SCREEN + "Info/LevelInfoGroup/Startbg/SelectedLevelName";
    private const string WEEK = SCREEN + "Info/RewardGroup/";
    private const string REWARD = UIPaths.RAID_REWARD + "/Group/";

    [Fact]
    public void Stages_cleared_out_of_order_wait_for_the_first()
    {
        goToFloor(1, DIFFICULTY_TYPE.DT_CHALLENGE);
        foreach (var (stage, subItem) in ((int, int)[])[(2, 0), (1, 2), (3, 3)])
        {
            Assert.False(battle.floor.isPassed);
            killMonstersOf(stage);
            Assert.Equal(subItem, battle.floor.subItem);
        }
        runUntil(() => battle.floor.isPassed);
    }

    [Theory]
    [InlineData(1, 2, "提升实力，再接再厉")]
    [InlineData(3, 1, "刷新本周最高记录")]
    public void A_death_behind_the_best_checkpoint_is_a_record(int checkPoint, int subItem, string title)
    {
        arrange(player => player.PassCheckpoint(checkPoint: 2, subItem: 1));
        open(UIPaths.ENDLESS);
        goToFloor(checkPoint, DIFFICULTY_TYPE.DT_CHALLENGE);
        for (var stage = 1; stage <= subItem; stage++)
            killMonstersOf(stage);
        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));

        Assert.Equal(title, text(UIPaths.BATTLE_END + "/DeadUI/label"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gate_is_lost_with_the_last_teammate_and_no_key_gives_it_up_before(bool isPossessed)
    {
        const string TITLE = UIPaths.BATTLE_END + "/DeadUI/label";
        goToFloor(1, DIFFICULTY_TYPE.DT_CHALLENGE);
        var bob = addPeer("bob").Join(battle.id);
        runUntil(() => battle.unitPool.getHeroCount() == 2);
        battle.aiWorkingFlag = false;
        if (isPossessed)
            hero.asHero().magicGas.addGas(MagicGasControl.MAX_GAS_COUNT);
        fall();
        press(Key.Escape);
        press(Key.Enter);
        Assert.Equal(("濒临死亡", isPossessed ? "" : "等待您的队友前来救援"), (text(TITLE), text(UIPaths.BATTLE_END + "/DeadUI/explain")));

        killMonstersOf(stage: 1);
        kill(heroOf(bob));
        runUntil(() => text(TITLE) == "刷新本周最高记录");
        travel(() => type(Key.Enter));
        Assert.True(battle.floor.isLobby());
    }

    /// <summary>So the end of the next gate compares its result with the right one, though the chart hasn't been opened.</summary>
    [Fact]
    public void The_records_are_always_those_that_a_new_sign_in_loads()
    {
        var aWeek = TimeSpan.FromDays(7);
        check(() => arrange(player => player.PassCheckpoint(checkPoint: 1, seconds: 90)), best: (1, 3));
        check(() => arrange(player => player.PassCheckpoint(checkPoint: 1, seconds: 80)), best: (1, 3));
        check(() => arrange(player => player.PassCheckpoint(checkPoint: 2, subItem: 1)), best: (2, 1));
        check(() => skip(aWeek), best: (0, 0));
        check(() => arrange(player => player.PassCheckpoint(checkPoint: 1, subItem: 1)), best: (1, 1));
        check(() =>
        {
            open(UIPaths.ENDLESS);
            Assert.Equal("第二道门-Ⅰ", text(WEEK + "BestLevel"));
            press(WEEK + "GetRewardButton");
            tap(REWARD + "Buttons/Claim");
            settle();
        }, best: (1, 1));

        void check(System.Action change, (int, byte) best)
        {
            change();
            var held = describe();
            Assert.Equal(best, (records.getEndlessData()!.currentData.checkPoint, records.getEndlessData()!.currentData.subItem));
            reenterCamp();
            Assert.Equal(describe(), held);
        }

        static string describe() => $"{records.getEndlessData()} {string.Join(' ', records.getPassDatalist())}";
    }

    [Fact]
    public void A_checkpoint_is_played_and_validated_and_shows_in_the_rankings()
    {
        arrange(player => player.AddExperience(1_000_000));
        arrange(player => Array.ForEach([101u, 102u, 103u, 25u, 25u, 25u], reward => player.Rewards.Grant(reward)));
        open(UIPaths.ENDLESS);
        travel(() => tap(START));
        var bot = new HeroBot(battle, hero);
        while (!battle.floor.isPassed)
        {
            Assert.True(!hero.isDead() && battle.frame.currentFrame < 9000);
            bot.play();
            runSeconds(0.2f);
        }
        var weapon = hero.equip.startBattleWeapon;
        runSeconds(2);
        press(UIPaths.RAID_PASS + "/Home");
        if (!battle.floor.isLobby())
            goHome();
        validateAll();
        reenterCamp();

        open(UIPaths.ENDLESS);
        Assert.Equal("第二道门", text(SELECTED));
        Assert.True(marker(1).Need($"WeaponGrid/{weapon}").Active);
        press(marker(1));
        Assert.NotEqual("--", text(SCREEN + "Info/LevelInfoGroup/LevelTips/Anchor/Info/BestGrid/Row (0)/Name"));
        press(SCREEN + "Ranking_Button");
        Assert.Equal("第一道门-Ⅲ", text(UIPaths.WEAPON_RANK + "/RankInfo/MyRankInfo/MyLevel"));
    }

    [Fact]
    public void The_fastest_times_are_there_whenever_the_screen_opens()
    {
        for (var times = 0; times < 2; times++)
        {
            open(UIPaths.ENDLESS);
            Assert.NotEqual("--", text(SCREEN + "Info/LevelInfoGroup/LevelTips/Anchor/Info/BestGrid"));
            UIModule.getInstance().close(UIPaths.ENDLESS);
        }
    }

    [Fact]
    public void A_first_clear_reward_is_paid_once_and_its_eleven_parts_fill_two_pages()
    {
        arrange(player => player.PassCheckpoint(checkPoint: 6, subItem: 3));
        open(UIPaths.ENDLESS);
        Assert.False(node(START).Active); // the seventh is not open yet

        press(marker(6));
        press(marker(6).Need("Reward"));
        Assert.Equal("1/2", text(REWARD + "Rewards/Page/Num"));
        Assert.False(marker(6).Need("Reward").Active);
        tap(REWARD + "Buttons/Claim");

        var diamonds = account.userData.mcash;
        run(new TakeFstKillRewardCommand(6));
        Assert.Equal(diamonds, account.userData.mcash);
    }

    [Fact]
    public void An_unclaimed_weekly_reward_blocks_the_start()
    {
        arrange(player => player.PassCheckpoint(checkPoint: 3, subItem: 3));
        arrange(player => player.PassCheckpoint(checkPoint: 4, subItem: 1));
        open(UIPaths.ENDLESS);
        Assert.Equal(("第四道门-Ⅰ", false), (text(WEEK + "BestLevel"), node(WEEK + "GetRewardButton").Active));

        server.Clock.Date += TimeSpan.FromDays(7);
        reenterCamp();
        open(UIPaths.ENDLESS);
        Assert.Equal(("上周最高", false), (text(WEEK + "BestTitle/Label"), node(START).Active));

        var gold = stored(player => player.Detail.gcash);
        press(WEEK + "GetRewardButton");
        tap(REWARD + "Buttons/Claim");
        Assert.Equal(gold + 10_000, stored(player => player.Detail.gcash));
        Assert.Equal(("第三道门", true), (text(SELECTED), node(START).Active)); // one checkpoint is lost each week
        Assert.False(node(WEEK + "GetRewardButton").Active);
    }

    [Fact]
    public void The_shop_button_opens_the_merchant_and_keeps_the_selection()
    {
        arrange(player => player.PassCheckpoint(checkPoint: 2));
        open(UIPaths.ENDLESS);
        press(marker(1));
        press(SCREEN + "Shop_Button");
        Assert.True(UIModule.getInstance().getUIDataByName(UIPaths.BAG)!.shown);
        UIModule.getInstance().close(UIPaths.BAG);
        settle();
        Assert.Equal("第一道门", text(SELECTED));
    }

    private static AccountWuJinControl records => account.wujinControl;

    protected override void press(Node target)
    {
        base.press(target);
        runSeconds(0.5f); // for the panels' animations
    }

    private static Node marker(int checkPoint) => node($"{SCREEN}Info/LevelSelectPanel/LevelList/Level ({checkPoint})/levelUI");

    private static void killMonstersOf(int stage)
    {
        const int STAGE_WIDTH = 24;
        monsters.FindAll(unit => unit.location.position.x.AsInt() / STAGE_WIDTH == stage).ForEach(slay);
        runSeconds(0.5f);
    }
}
