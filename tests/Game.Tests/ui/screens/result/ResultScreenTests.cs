/*
 * Plays the end of a run through the user interface: death, revival, summation, soul bind and the
 * paged reward popup. The constructor enters the camp, and most tests then go to a floor, either
 * by the transport screen or with goToFloor. There fall brings up the death screen, runUntil waits
 * for a state to be reached, and buttons are tapped by their node paths. Outcomes are read from
 * the nodes, from the battle and, for the revival counter, from the stored player.
 */
using brav.ui;
using brav.vrk.item;
using Engine.Input;
using game;
using game.ui.uidata.raid;
using game.ui.uidata.selectPlayMode;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.result;

public sealed class ResultScreenTests : ClientFixture
{
    private const string END = UIPaths.BATTLE_END + "/";
    private const string TRANSPORT = UIPaths.TRANSPORT + "/";
    private const string REWARD = UIPaths.RAID_REWARD + "/Group/";

    public ResultScreenTests() => enterCamp();

    [Fact]
    public void A_player_dies_twice_and_comes_home_with_the_bonus()
    {
        var exit = new SelectPlayModeUIData.Params(hero.handle, SelectPlayModeUIData.EnterHoleMode.Transport);
        UIModule.getInstance().openOverlay(UIPaths.SELECT_PLAY_MODE, exit);
        step(3);
        tap(UIPaths.SELECT_PLAY_MODE + "/Grid/Team");
        tap(TRANSPORT + "Info/mainPanel/Grid/floor (1)");
        travel(() => tap(TRANSPORT + "Start"));
        Assert.Equal((1, PlayMode.Alone), (battle.floor.currentFloor, GameDataCenter.getInstance().mode));

        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));
        Assert.True(node(END + "DeadUI/ButtonGroup/ReviveButton/Free").Active);
        tap(END + "DeadUI/ButtonGroup/ReviveButton/bg");
        // Waiting for the screen to close as well keeps the next wait for BATTLE_END from being
        // met by the first death's screen.
        runUntil(() => !hero.isDead() && !isShown(UIPaths.BATTLE_END));

        hero.asHero().battleDataControl.floorScore = 10_000;
        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));
        // Free is on for the first death and off for the second, so the one free revival has been
        // used up by now.
        Assert.False(node(END + "DeadUI/ButtonGroup/ReviveButton/Free").Active);
        tap(END + "DeadUI/ButtonGroup/SummationButton");
        runUntil(() => node(END + "SummationUI/HomeButton").ActiveInTree);
        Assert.True(node(END + "SummationUI/FinalScore/ProgressBar/Bar (0)/Reward").Active);

        tap(END + "SummationUI/HomeButton");
        travel(() => tap(UIPaths.COMMIT + "/Tip/Button/Commit")); // gives up the soul bind
        Assert.True(battle.floor.isLobby());
    }

    [Fact]
    public void Quick_keys_lead_to_the_soul_bind_but_never_past_it()
    {
        goToFloor(1);
        hero.asHero().battleDataControl.floorScore = 10_000;
        hero.asHero().bag.pickItemEx(ItemManager.createItem(SampleItems.WardenSword, battle.randomGenerator)!);
        hero.tryEnterSummation();
        runUntil(() => isShown(UIPaths.BATTLE_END));

        // The fixed seed repeats the same 200 keys and pauses of 1 to 14 steps on each run, so a
        // failure can be reproduced.
        var random = new Random(1);
        for (var round = 0; round < 200; round++)
        {
            type(random.GetItems([Key.Enter, Key.Escape, Key.Space], 1)[0]);
            step(random.Next(1, 15));
        }
        // A trip home that the last keys had started would get time to finish here and then fail
        // the assertion.
        runSeconds(5);
        Assert.False(battle.floor.isLobby());

        // The random keys can stop with the commit dialog open, with the soul bind open or with
        // neither. Both are backed out of, the dialog first, so that Enter and confirm start from
        // a known state.
        if (isShown(UIPaths.COMMIT))
            answer(isYes: false);
        if (node(END + "SummationUI/SoulBind").Active)
            press(Key.Escape);
        press(Key.Enter);
        travel(confirm);
        Assert.True(battle.floor.isLobby());
    }

    [Fact]
    public void A_hero_who_is_dead_when_the_floor_is_passed_still_reaches_the_summation()
    {
        goToFloor(1);
        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));
        // The pass screen is laid over the death screen while the hero is still dead; after its
        // Home button, the summation button underneath must still work.
        UIModule.getInstance().openOverlay(UIPaths.RAID_PASS);
        settle();

        press(UIPaths.RAID_PASS + "/Home");
        press(END + "DeadUI/ButtonGroup/SummationButton");

        Assert.True(node(END + "SummationUI").Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_first_choice_on_the_death_screen_counts(bool isRevival)
    {
        server.IsPlain = true; // it pays no useless revival back
        goToFloor(1);
        // The delay leaves a gap between the first tap and its answer, in which the loop below
        // keeps tapping the other button.
        server.Distance.RoundTrip = new(300, 300);
        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));
        var (first, second) = isRevival ? ("ReviveButton/bg", "SummationButton") : ("SummationButton", "ReviveButton/bg");
        tap(END + "DeadUI/ButtonGroup/" + first);
        // Ends when the screen closes after a revival, or when DeadUI gives way after a summation.
        while (isShown(UIPaths.BATTLE_END) && node(END + "DeadUI").ActiveInTree)
            tap(END + "DeadUI/ButtonGroup/" + second);
        runSeconds(1);
        Assert.Equal((isRevival, !isRevival), (!hero.isDead(), isShown(UIPaths.BATTLE_END)));
        // The stored counter shows what the server carried out: 1 when revival was tapped first,
        // and 0 when it was only tapped second.
        Assert.Equal(isRevival ? 1 : 0, stored(player => player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_REVIVE)));
    }

    [Fact]
    public void A_hero_who_has_settled_is_not_offered_a_revival_after_a_lost_connection()
    {
        goToFloor(1);
        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));
        tap(END + "DeadUI/ButtonGroup/SummationButton");
        runUntil(() => node(END + "SummationUI").ActiveInTree);
        session.close();
        // DeadUI had already given way to the summation, so seeing it active again means the death
        // screen has come back after the lost connection.
        runUntil(() => isShown(UIPaths.BATTLE_END) && node(END + "DeadUI").ActiveInTree);

        Assert.False(node(END + "DeadUI/ButtonGroup/ReviveButton").Active);
    }

    [Fact]
    public void Claiming_the_last_reward_closes_the_popup()
    {
        // Queues three entries with 11, 1 and 0 rewards. Amounts start at 101, so a label tells
        // which reward it is: with 10 to a page, the second page of the first entry holds only
        // 111.
        foreach (var count in (int[])[11, 1, 0])
        {
            var entry = new UIRewardData();
            for (var i = 1; i <= count; i++)
                entry.rewardData.add(CCT_GCASH, 100 + i);
            character.item.uiRewardDataList.Enqueue(entry);
        }
        RaidRewardUIData.open(pageSize: 10, isOverlay: true);
        runSeconds(0.5f);

        Assert.True(node(REWARD + "Rewards/Page/Shift/Right").WorldPosition.X > node(REWARD + "Rewards/Grid/Item (4)").WorldPosition.X);
        tap(REWARD + "Rewards/Page/Shift/Right");
        Assert.Equal(("111", false), (text(REWARD + "Rewards/Grid/Item (0)/label"), node(REWARD + "Rewards/Grid/Item (1)").Active));
        tap(REWARD + "Buttons/Claim");
        // The first claim moves on to the second entry and back to its first page, where the only
        // reward is 101.
        Assert.Equal("101", text(REWARD + "Rewards/Grid/Item (0)/label"));
        tap(REWARD + "Buttons/Claim");
        // The empty entry still takes a turn with no item active, and only the third claim closes
        // the popup.
        Assert.False(node(REWARD + "Rewards/Grid/Item (0)").Active);
        tap(REWARD + "Buttons/Claim");
        Assert.False(isShown(UIPaths.RAID_REWARD));
    }
}
