using brav;
using brav.ui;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using Engine.Widgets;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.activity;

public sealed class SignTests : ActivityFixture
{
    private const string PANEL = UIPaths.SIGN + "/SignIn/";
    private const string PAID = UIPaths.LOGIN_REWARD + "/";
    private const uint SIGN_IN = 11;
    private const uint GOLD = 2;

    [Fact]
    public void The_sign_in_opens_in_the_camp_once_a_day_and_scrolls_to_today()
    {
        returnWithLevel(4);
        setBalance(CCT_GCASH, 0);
        press(PANEL + "Days/ScrollView/Grid/Day (0)/Take");
        claimPopup();
        Assert.Equal(500, hero.asHero().charDetailData.gcash);
        press(PANEL + "Window/Close");

        run(new SignInCommand(SIGN_IN, day: 2));
        reenterCamp();
        Assert.False(isShown(UIPaths.SIGN));

        skip(TimeSpan.FromDays(1));
        reenterCamp();
        Assert.Equal("2", text(PANEL + "Day"));
        Assert.Equal(-132, node(PANEL + "Days/ScrollView").Need<Panel>().ClipOffset.Y, tolerance: 1);
        press(PANEL + "Days/ScrollView/Grid/Day (1)/Take");
        claimPopup();
        Assert.True(node(PANEL + "Days/ScrollView/Grid/Day (1)/Taken").Active);
    }

    [Fact]
    public void A_last_day_without_rewards_leaves_no_final_reward_to_name()
    {
        ActivityInfoReader.getInstance().getItem(SIGN_IN)!.body.sign.signDailyRewarDataList[^1].rewardList.Clear();
        returnWithLevel(4);
        runUntil(() => isShown(UIPaths.SIGN));
        Assert.Equal("", text(PANEL + "FinalReward"));
    }

    [Fact]
    public void The_sign_in_opens_after_a_reward_popup_that_awaited_the_hero()
    {
        const ushort RACE = 8;
        arrange(player => player.Detail.level = 4);
        goToFloor(1);
        server.Transact(() =>
            server.Raise(new ActivityInstancePassed(player, new() { passActivityData = new() { activityID = RACE, rank = 1 } })));
        goHome();

        Assert.False(isShown(UIPaths.SIGN));
        claimPopup();
        runUntil(() => isShown(UIPaths.SIGN));
    }

    [Fact]
    public void The_paid_sign_in_is_bought_after_a_declined_question_and_pays_one_day()
    {
        returnWithLevel(1);
        setBalance(CCT_VCASH, 6);
        setBalance(CCT_MCASH, 0);
        press(LINKS + "Denglu");
        Assert.False(node(PAID + "Days/Grid/Day (0)/Highlight").Active);

        press(PAID + "Pay");
        answer(isYes: false);
        press(PAID + "Pay");
        answer(isYes: true);
        claimPopup();
        Assert.Equal("已购买", text(PAID + "Pay/Label"));

        press(PAID + "Days/Grid/Day (0)/Day");
        claimPopup();
        Assert.Equal(60 + 50, diamonds);
        Assert.True(node(PAID + "Days/Grid/Day (0)/Acquired").Active);
    }

    [Theory]
    [InlineData(30, 20, 30, true)]
    [InlineData(30, 20, 30, false)]
    [InlineData(14, 7, 28, true)]
    public void An_update_changes_the_duration_and_the_days_without_taking_progress(int duration, int days, int daysOfThisRun, bool areRunsStored)
    {
        const uint PAID_SIGN_IN = 12;
        const uint SIGNED = 10;
        var start = stored(player => new SignSheet(player.User, runOf(player, SIGN_IN)).Progress.startDate);
        var row = ActivityInfoReader.getInstance().getItem(SIGN_IN)!;
        row.duration *= 10; // by mistake
        Assert.Equal(start + row.duration - 1, stored(player => runOf(player, SIGN_IN).End));
        row.duration /= 10;
        arrange(player =>
        {
            player.Detail.level = 4;
            new SignSheet(player.User, runOf(player, SIGN_IN)).Progress.count = SIGNED;
            new SignSheet(player.User, runOf(player, PAID_SIGN_IN)).Progress.isEnable = true;
            if (!areRunsStored)
                server.Store.Delete<ActivityRuns>("world"); // as after an earlier version
        });

        server.Clock.Date += TimeSpan.FromDays(20);
        var rows = ActivityInfoReader.getInstance().getAllItem().Values.Select(ProtoTypeClone).ToArray();
        Array.ForEach(rows, each => each.duration = duration * time.SECS_PER_DAY);
        rows.Single(each => each.id == SIGN_IN).body.sign.signDailyRewarDataList =
            [.. Enumerable.Range(1, days).Select(day => new SignDailyRewarData { day = (uint)day, rewardList = [GOLD] })];
        addTable<ActivityInfo>(rows);
        reenterCamp();

        Assert.Equal(days > SIGNED, isShown(UIPaths.SIGN));
        if (days > SIGNED)
            Assert.Equal(($"{SIGNED + 1}", $"{days}"), (text(PANEL + "Day"), text(PANEL + "DayCount")));
        Assert.True(stored(player => new SignSheet(player.User, runOf(player, PAID_SIGN_IN)).Progress.isEnable));

        var next = (int)start + (daysOfThisRun * time.SECS_PER_DAY);
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(next - 1);
        Assert.Equal((start, SIGNED), stored(describe));
        server.Clock.Date += TimeSpan.FromSeconds(1);
        Assert.Equal(((uint)next, 0u), stored(describe));
        Assert.Equal(next + (duration * time.SECS_PER_DAY) - 1, stored(player => runOf(player, SIGN_IN).End));

        static (uint, uint) describe(Player player)
        {
            var progress = new SignSheet(player.User, runOf(player, SIGN_IN)).Progress;
            return (progress.startDate, progress.count);
        }
    }

    private static ActivityRun runOf(Player player, uint id) => ActivityRun.Need(player.Game, id, ACTIVITY_TYPE.AT_SIGN);
}
