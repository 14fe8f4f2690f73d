using System.Numerics;
using brav.core;
using brav.ui;
using brav.vrk.account.e;
using brav.vrk.account.season;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.quest.command;
using Engine.Widgets;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.achievement;

/// <summary>Quests, achievements and the season pass, played against the local server.</summary>
public sealed class AchievementScreenTests : ClientFixture
{
    private const string SCREEN = UIPaths.ACHIEVEMENT + "/";
    private const string FIRST_ROW = SCREEN + "Achi_list/ScrollView/Grid/Achi_bg (0)/";
    private const string BUY = SCREEN + "TopPanel/BEXP/Window/";
    private const string TAKEN = SCREEN + "TopPanel/Getreward/";
    private const uint WOLF = 1001;
    private const uint WOLF_QUEST = 1;

    private static readonly Vector2 s_besideTheRewards = new(0, -400);

    private static uint wolves => character.quest.findQuest(WOLF_QUEST)!.objects[0].getProgress();

    private static AccountSeasonControl season => account.seasonControl;

    private int diamonds => stored(player => player.Wallet[CCT_MCASH]);

    [Fact]
    public void A_daily_quest_survives_a_reconnect_and_pays_once()
    {
        enterCamp();
        goToFloor(1);
        killWolves(4);
        session.close();
        runUntil(() => !account.isLogin);
        awaitArrival();
        killWolves(5);
        Assert.Equal(9u, wolves);
        killWolves(1);

        openTab("TabB_Day");
        press(FIRST_ROW + "Get");
        Assert.Equal(0, character.quest.findQuest(WOLF_QUEST)!.isTakeReward);
        tap(SCREEN + "Close");

        goHome();
        int gold = stored(player => player.Wallet[CCT_GCASH]);
        openTab("TabB_Day");
        Assert.Equal("10/10", text(FIRST_ROW + "bar/Exp"));
        tap(FIRST_ROW + "Get");
        runSeconds(1.5f);
        Assert.Equal("10/100", text(SCREEN + "Title/Achi_exp_bar/Exp"));
        Assert.StartsWith("每日(1/", text(SCREEN + "TabButton/TabB_Day"));
        run(new TakeQuestRewardCommand(WOLF_QUEST));
        Assert.Equal(gold + 500, stored(player => player.Wallet[CCT_GCASH]));

        server.Clock.Date += TimeSpan.FromDays(1);
        runUntil(() => wolves == 0);
        Assert.Single(character.quest.getQuests(), quest => quest.id == WOLF_QUEST);
    }

    [Fact]
    public void Kills_are_not_counted_again_when_a_restarted_client_replays_its_floor()
    {
        enterCamp();
        goToFloor(1);
        var bot = new HeroBot(battle, hero);
        while (wolves < 2 && bot.play())
            runSeconds(0.2f);
        runSeconds(2);

        // The server's record ends with the last action, which has to come after the kills.
        act(ActionType.AT_STOP_MOVE, new() { stopMove = new() });
        runSeconds(2);
        Assert.InRange(wolves, 2u, 9u);
        long total = wolves + livingWolves();

        restartClient();
        beginSignIn();
        awaitArrival();
        Assert.Equal(total, wolves + livingWolves());

        static int livingWolves() => monsters.Count(monster => monster.id == WOLF);
    }

    [Fact]
    public void Claiming_an_achievement_logs_it_and_starts_the_next_of_its_chain()
    {
        enterCamp();
        EventModule.raise<PassInstanceEvent>(e => (e.floor, e.difficulty) = (1, (byte)DIFFICULTY_TYPE.DT_NORMAL));
        settle();
        Assert.Single(character.quest.getQuestLogs());

        openTab("TabB_Adventure");
        Assert.True(node(SCREEN + "TabButton/TabB_Adventure/NewInfo").Get<Sprite>()!.Enabled);
        tap(FIRST_ROW + "Get");
        runSeconds(1.5f);
        Assert.True(character.achievement.isFinsih(1));
        Assert.Equal("岔路口的选择", text(FIRST_ROW + "Name_bg"));
        Assert.False(node(SCREEN + "TabButton/TabB_Adventure/NewInfo").Get<Sprite>()!.Enabled);
    }

    [Fact]
    public void Another_servers_card_counts_as_the_highest_and_its_level_0_as_the_first()
    {
        enterCamp();
        season.setData(new() { card = 5, level = 0, awardLogs = [] });
        openTab("TabB_Battlepass");
        tap(SCREEN + "Title/Buyexp");
        Assert.Equal(("幽灵徽章", "1"), (text(SCREEN + "Title/Shenfen/Label"), text(BUY + "now/Level")));
    }

    [Fact]
    public void Bought_levels_are_claimed_at_once_and_a_card_opens_the_other_lanes()
    {
        enterCamp();
        arrange(player => player.Wallet.Add(CCT_MCASH, 200));
        int before = diamonds;
        openTab("TabB_Battlepass");
        tap(SCREEN + "Title/Buyexp");
        tap(BUY + "Buynumbg/Add");
        Assert.Equal("200", text(BUY + "Buyshenfen"));

        // The client still shows diamonds that the server has already deducted.
        arrange(player => player.Wallet.Spend(CCT_MCASH, before));
        account.userData.mcash = before;
        buyLevels();
        Assert.Equal(1, season.level);
        arrange(player => player.Wallet.Add(CCT_MCASH, before));
        buyLevels();
        Assert.Equal((3, before - 200), (season.level, diamonds));

        takeAll();
        Assert.Equal(3, shownRewards());
        touch(s_besideTheRewards);
        Assert.True(node(TAKEN + "bg").ActiveInTree);
        runSeconds(1);
        touch(s_besideTheRewards);
        Assert.False(season.hasWaitClaimLevelReward());

        tap(SCREEN + "Close");
        server.HasDevelopers = true;
        run(new DebugBuySeasonCardCommand(SeasonCardUtils.GHOST));
        openTab("TabB_Battlepass");
        Assert.Equal("幽灵徽章", text(SCREEN + "Title/Shenfen"));
        takeAll();
        Assert.Equal(10, shownRewards());
        tap(TAKEN + "page/pageRight");
        Assert.Equal(2, shownRewards());
        Assert.Throws<Refusal>(() => server.Transact(() => new SeasonPass(player).TakeRewards([new() { level = 3, card = SeasonCardUtils.GHOST }])));
    }

    private static int shownRewards() => node(TAKEN + "Grid").Children.Count(cell => cell.Active);

    private void openTab(string tab)
    {
        UIModule.getInstance().openOverlay(UIPaths.ACHIEVEMENT);
        step();
        tap(SCREEN + "TabButton/" + tab);
    }

    private void killWolves(int count)
    {
        for (var i = 0; i < count; i++)
            EventModule.raise<KillMonsterEvent>(e => (e.monsterID, e.tags) = (WOLF, []));
        settle();
    }

    private void buyLevels()
    {
        tap(BUY + "Buyshenfen");
        step(20);
        confirm();
    }

    private void takeAll() => press(SCREEN + "Battlepass/TakenAll");
}
