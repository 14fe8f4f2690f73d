using brav.ui;
using brav.vrk.battle.logic.net.command;
using brav.vrk.quest.command;
using Engine.Input;
using Engine.Widgets;
using LocalServer.Game;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.activity;

public sealed class LotteryTests : ActivityFixture
{
    private const string GRID = PAGES + "LeTou/";
    private const string LOTTERY = PAGES + "Lottery/";

    [Fact]
    public void The_grid_lottery_pays_each_of_its_rewards_once()
    {
        setBalance(CCT_MCASH, 300);
        give(TICKET, 10);
        open(5);

        press(GRID + "Draw/Ten");
        answer(isYes: true);
        Assert.Equal((0, 300), (owned(TICKET), diamonds));
        Assert.True(node(SCREEN + "Lock").Active);
        Assert.InRange(countLitCells(), 1, 9);
        Assert.Equal("夺宝奖励", claimPopup());
        Assert.Equal((10, "40次"), (countLitCells(), text(GRID + "Draw/Count")));

        press(GRID + "Draw/Ten");
        answer(isYes: true);
        Assert.Equal(("夺宝奖励", "夺宝最终奖励"), (claimPopup(), claimPopup()));
        Assert.Equal(0, diamonds);
        Assert.True(node(GRID + "Board/Lines/Line (9)/Line").Active);

        press(GRID + "Board/Lines/Line (9)/Reward");
        Assert.Equal("连线奖励", claimPopup());
        press(GRID + "Counts/Markers/Marker (1)/Reward");
        Assert.Equal("夺宝次数奖励", claimPopup());
        Assert.Equal((50, 1), (diamonds, owned(TICKET)));

        reenterCamp();
        open(5);
        Assert.True(node(GRID + "Board/Lines/Line (9)/Reward/TakenReward").Active);
        run(new TakeLeTouReward(9, 5));
        Assert.Equal(50, diamonds);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_festival_begins_with_a_closed_board_and_new_tasks(bool isOnline)
    {
        const uint GIFT = 22, FIRST_RECHARGE = 45001;
        arrange(player => new QuestBook(player).Need(FIRST_RECHARGE).isTakeReward = 1);
        reenterCamp();
        draw();
        run(new TakeQuestRewardCommand(GIFT));
        var next = stored(_ => ActivityRun.All(server, ProtoC.ACTIVITY_TYPE.AT_LETOU)[0].End + 1);

        if (isOnline)
        {
            open(5);
            playThrough(next);
            Assert.True(node(PAGES + "LeTou").Active);
        }
        else
        {
            server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(next);
            reenterCamp();
        }

        open(5);
        Assert.Equal(0, countLitCells());
        Assert.Equal((0, 1), (character.quest.findQuest(GIFT)!.isTakeReward, character.quest.findQuest(FIRST_RECHARGE)!.isTakeReward));
        draw();
        Assert.Equal(10, account.leTouControl.getCurRewardCount(5));

        void draw()
        {
            give(TICKET, 10);
            run(new StartLeTouCommand(type: 1, activityID: 5, useItem: true));
        }
    }

    [Fact]
    public void The_lottery_works_after_a_refusal_and_has_a_daily_limit()
    {
        setBalance(CCT_MCASH, 50);
        open(4);
        press(LOTTERY + "Draw/One");
        setBalance(CCT_MCASH, 0);
        answer(isYes: true);
        Assert.False(isShown(UIPaths.RAID_REWARD));

        setBalance(CCT_MCASH, 5000);
        arrange(player => player.User.Section<LocalServer.Game.Conversations.Wardrobe>().fashions.Add(new() { id = 1, time = ProtoC.FashionData.FOREVER }));
        arrange(player => player.User.Counters.Add(Period.Day, ProtoC.DAILY_TYPE.DT_ACTIVITY_LOTTERY_COUNT, amount: 31));
        press(LOTTERY + "Draw/Ten");
        answer(isYes: true);
        Assert.Equal(10, character.item.uiRewardDataList.Peek().rewardData.Count);
        Assert.Equal("获得奖励", claimPopup());

        press(LOTTERY + "Draw/Ten");
        answer(isYes: true);
        Assert.Equal(("9次", false), (text(LOTTERY + "Draw/Count"), isShown(UIPaths.RAID_REWARD)));

        skip(TimeSpan.FromDays(1));
        Assert.Equal("50次", text(LOTTERY + "Draw/Count"));
    }

    [Fact]
    public void A_prize_that_comes_after_the_screen_was_closed_is_shown_in_the_camp()
    {
        setBalance(CCT_MCASH, 50);
        open(4);
        press(LOTTERY + "Draw/One");
        isServerPaused = true;
        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        step(20);
        hold(Key.Escape);
        m_device.Release(Key.Escape);
        step();
        Assert.False(isShown(UIPaths.ACTIVITY));
        isServerPaused = false;
        Assert.Equal("获得奖励", claimPopup());
    }

    [Fact]
    public void Rewards_without_a_slot_do_not_shift_the_repeated_fashions()
    {
        const int CLOAK_FOR_GOOD = 2401;
        var cloak = new ProtoC.RewardItem { type = (byte)ProtoC.REWARD_ITEM_TYPE.RIT_ITEM };
        cloak.body.itemData = new() { item = server.Items.Create(CLOAK_FOR_GOOD) };
        var experience = new ProtoC.RewardItem { type = (byte)ProtoC.REWARD_ITEM_TYPE.RIT_EXP };
        character.lotteryControl.updateRepeatFashion(hero, [experience, cloak, cloak]);
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(character.lotteryControl.isRepeat));
    }

    private static int countLitCells() => node(GRID + "Board/Cells").Children
        .Count(cell => cell.Need<Sprite>().Color == cell.Parent!.Need<ColorsComponent>().getColor(0));
}
