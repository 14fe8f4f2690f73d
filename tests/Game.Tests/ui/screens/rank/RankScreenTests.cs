using brav.core;
using brav.ui;
using brav.vrk.rank;
using Engine;
using Engine.Widgets;
using game;
using game.ui.uidata.rank;
using game.ui.uidata.selectPlayMode;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.WEAPON_COMBINED_TYPE;

namespace Game.Tests.ui.screens.rank;

public sealed class RankScreenTests : ClientFixture
{
    private const string FLOORS = UIPaths.FLOOR_RANK + "/";
    private const string WEAPONS = UIPaths.WEAPON_RANK + "/";
    private const string TIPS = UIPaths.TIP + "/Container/Anchor/";

    public RankScreenTests() => enterCamp();

    [Fact]
    public void A_reached_floor_appears_in_the_ranking()
    {
        arrange(player => player.Progress.RaiseMaxFloor((byte)DIFFICULTY_TYPE.DT_NORMAL, 9));
        goToFloor(1);
        goHome();
        var exit = new SelectPlayModeUIData.Params(hero.handle, SelectPlayModeUIData.EnterHoleMode.Transport);
        UIModule.getInstance().openOverlay(UIPaths.SELECT_PLAY_MODE, exit);
        step(3);
        press(UIPaths.TRANSPORT + "/Ranking_Button");
        Assert.Equal("59", text(FLOORS + "RankInfo/MyRankInfo/MyRank"));
        Assert.False(node(FLOORS + "Preview").Active);

        press(topRow(FLOORS));
        Assert.Equal(nameIn(topRow(FLOORS)), text(FLOORS + "Preview/RoleInfo/Role_Name"));
        tap(FLOORS + "Preview/Equipment_Item_L/Grid/EquipmentSlot (4)");
        Assert.True(node(TIPS + "Compare").ActiveInTree);
        tap(FLOORS + "Preview/SkillSlots/Grid/Slot (0)");
        Assert.True(node(TIPS + "SkillTips").ActiveInTree);
        tap(FLOORS + "PreviewWindow"); // closes the tip, which covers the list

        tap(FLOORS + "RankInfo/MyRankInfo/Jump");
        Assert.Equal("ann", nameIn(topRow(FLOORS)));
        press(topRow(FLOORS));
        Assert.Equal("ann", text(FLOORS + "Preview/RoleInfo/Role_Name"));
    }

    [Fact]
    public void A_double_tap_opens_the_new_ranking_and_not_that_of_an_earlier_look()
    {
        reach(9);
        press(UIPaths.TRANSPORT + "/Ranking_Button");
        var before = text(FLOORS + "RankInfo/MyRankInfo/MyRank");

        reach(19);
        server.Distance.RoundTrip = new(300, 300);
        doubleTap(node(UIPaths.TRANSPORT + "/Ranking_Button"));
        runUntil(() => isShown(UIPaths.FLOOR_RANK));
        Assert.NotEqual(before, text(FLOORS + "RankInfo/MyRankInfo/MyRank"));

        void reach(int floor)
        {
            arrange(player => player.Progress.RaiseMaxFloor((byte)DIFFICULTY_TYPE.DT_NORMAL, floor));
            goToFloor(1);
            goHome();
            open(UIPaths.SELECT_PLAY_MODE, new SelectPlayModeUIData.Params(hero.handle, SelectPlayModeUIData.EnterHoleMode.Transport));
        }
    }

    [Fact]
    public void The_mode_and_floor_chosen_at_the_exit_stay_during_a_look_at_the_ranking()
    {
        arrange(player => player.Progress.RaiseMaxFloor((byte)DIFFICULTY_TYPE.DT_NORMAL, 16));
        reenterCamp();
        var exit = new SelectPlayModeUIData.Params(hero.handle, SelectPlayModeUIData.EnterHoleMode.Transport);
        open(UIPaths.SELECT_PLAY_MODE, exit);
        press(UIPaths.SELECT_PLAY_MODE + "/Grid/Alone");
        press(UIPaths.TRANSPORT + "/Info/mainPanel/Grid/floor (1)");
        press(UIPaths.TRANSPORT + "/Ranking_Button");
        press(FLOORS + "Close");
        travel(() => tap(UIPaths.TRANSPORT + "/Start"));
        Assert.Equal((3, PlayMode.Alone), (battle.floor.currentFloor, GameDataCenter.getInstance().mode));
    }

    [Fact]
    public void The_selected_instance_stays_selected_during_a_look_at_the_ranking()
    {
        open(UIPaths.FUBEN_INFO);
        press(UIPaths.FUBEN_INFO + "/fuben/view/ScrollView/Grid/fubenitem (1)");
        var name = text(UIPaths.FUBEN_INFO + "/Title/Label");
        press(UIPaths.FUBEN_INFO + "/Rank");
        UIModule.getInstance().close(UIPaths.GUILD_RAID_RANK);
        Assert.Equal(name, text(UIPaths.FUBEN_INFO + "/Title/Label"));
    }

    [Fact]
    public void Late_answers_are_cached_but_only_the_chosen_weapon_is_shown()
    {
        arrange(player => player.PassCheckpoint(checkPoint: 1));
        arrange(player => player.PassCheckpoint(checkPoint: 2));
        openWeaponRanking([new() { nickname = "[FF0000]bob", checkPoint = 1, subID = 1 }]);

        isServerPaused = true;
        tap(tab(WCT_WAND));
        tap(tab(WCT_BOW));
        tap(tab(WCT_NONE));
        isServerPaused = false;
        settle();
        Assert.Equal("[FF0000]bob", nameIn(topRow(WEAPONS)));
        Assert.False(node(WEAPONS + "RankInfo/MyRankInfo/Jump").Active);

        isServerPaused = true;
        tap(tab(WCT_BOW));
        Assert.False(CommandModule.getInstance().hasCommand<GetWeaponRankCommand>());
        Assert.Equal("10", text(WEAPONS + "RankInfo/MyRankInfo/MyRank"));
        Assert.EndsWith(" 6", topRow(WEAPONS).Need<Label>("WeaponRank_bg/LevelNum").Text);

        isServerPaused = false;
        GameCore.returnToLauncher();
        settle();
        enterCamp("bob"); // could be on another server
        openWeaponRanking([]);
        tap(tab(WCT_BOW));
        Assert.True(CommandModule.getInstance().hasCommand<GetWeaponRankCommand>());
    }

    [Fact]
    public void A_long_list_is_cut_and_a_jump_to_its_last_page_scrolls_to_the_end()
    {
        var history = Enumerable.Range(1, 120).Select(place => new HistoryRankData { nickname = $"p{place}", checkPoint = 1 }).ToList();
        history[98].userID = account.userID;
        openWeaponRanking(history);

        tap(WEAPONS + "RankInfo/MyRankInfo/Jump");
        Assert.Equal("p93", nameIn(topRow(WEAPONS)));
    }

    [Fact]
    public void A_checkpoint_ranking_is_sorted_and_cached()
    {
        arrange(player => player.PassCheckpoint(checkPoint: 1, seconds: 10));
        arrange(player => player.PassCheckpoint(checkPoint: 1, seconds: 500));
        Assert.Equal(("ann", 10), stored(_ => new Rankings(server).ByTimeAt(1).Select(entry => (entry.nickname.ToString(), entry.usedTime)).First()));

        Assert.True(bankAsksServer());
        runSeconds(19);
        Assert.False(bankAsksServer());
        runSeconds(3);
        Assert.True(bankAsksServer());

        bool bankAsksServer()
        {
            LevelRankBank.getLevelRank(1);
            var asks = CommandModule.getInstance().hasCommand<GetLevelRankCommand>();
            settle();
            return asks;
        }
    }

    private static Node tab(WEAPON_COMBINED_TYPE type) => node($"{WEAPONS}RankInfo/WeaponTypeGrid/Tab ({(int)type})");

    private static string nameIn(Node row) => row.Need<Label>("RoleName").Text;

    /// <summary>The highest row that lies inside the list's window.</summary>
    private static Node topRow(string screen)
    {
        var view = node(screen + "RankInfo/Ranking/Scroll View");
        var top = view.Need<Panel>().Region.Max.Y;
        var grid = view.Need("Grid");
        return grid.Children.Where(row => row.Active && grid.LocalPosition.Y + row.LocalPosition.Y < top).MaxBy(row => row.LocalPosition.Y)!;
    }

    private static void openWeaponRanking(List<HistoryRankData> history)
    {
        UIModule.getInstance().openOverlay(UIPaths.WEAPON_RANK, new RankUIData.Param((uint)account.userID, 0, history));
        step(3);
    }
}
