/*
 * Moves the server's clock over midnight, five o'clock, Monday, the end of a season or to a wrong
 * date, and checks what the real client then shows. Most tests first use something up or claim it,
 * change the time, and then use it again, which works only if it was renewed. The helpers
 * finishAndClaim and useUpToday contain assertions of their own, so calling them is itself the
 * check. Server state is prepared through arrange, which also waits until the client has heard of
 * it.
 */
using brav;
using brav.vrk.account.season;
using brav.vrk.amulet.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using brav.vrk.pay;
using brav.vrk.quest;
using brav.vrk.quest.command;
using brav.vrk.quest.etc;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.server;

/// <summary>What starts over while a player stays signed in.</summary>
public sealed class CalendarTests : ClientFixture
{
    private const uint DAILY_QUEST = 1;
    private const uint LATER_QUEST = 2; // from level 17
    private const uint APPRENTICE_QUEST = 4;
    private const uint WEEKLY_QUEST = 12;
    private const uint APPRENTICE_CARD_PRODUCT = 41;
    private const uint GHOST_UPGRADE_PRODUCT = 44;

    public CalendarTests()
    {
        needExtras(); // these tests are about the local server's weeks and seasons
        enterCamp();
    }

    /// <summary>
    /// Looked up through the current account on each use, so a test doesn't hold on to season data
    /// from before a new sign-in.
    /// </summary>
    private static AccountSeasonControl season => account.seasonControl;

    [Fact]
    public void Midnight_renews_daily_quests_and_counters_and_five_o_clock_knives()
    {
        finishAndClaim(DAILY_QUEST);
        // Raises both counters before midnight. Without this the checks for a full chat allowance
        // and a revert count of 0 would pass even if nothing was reset.
        arrange(player =>
        {
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_WORD_CHAT);
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_TAOISM_REVERT_COUNT);
        });
        // The knives are kept as a number to compare with: they must be unchanged after midnight
        // and higher after five o'clock.
        var (daily, knives) = (account.dailyRecordControl, hero.asHero().bopi.times);

        playThrough(server.Clock.StartOfDay + time.SECS_PER_DAY);

        finishAndClaim(DAILY_QUEST);
        Assert.Equal(daily.FREE_WORLD_CHAT_TIMES, daily.getWorldChatFreeTImes());
        Assert.Equal(0, hero.asHero().taoismCompass.getRevertCount());
        Assert.Equal(knives, hero.asHero().bopi.times);

        // StartOfDay is read again here, after midnight has passed, so this means five o'clock on
        // the new day.
        playThrough(server.Clock.StartOfDay + (5 * time.SECS_PER_HOUR));
        Assert.True(hero.asHero().bopi.times > knives);
    }

    [Fact]
    public void A_reward_that_is_claimed_just_after_midnight_is_not_the_new_days()
    {
        character.quest.debugFinishQuest(DAILY_QUEST);
        settle();
        // Sets the clock instead of playing through midnight, so that the claim is the first thing
        // to happen on the new day, while the client still holds yesterday's finished quest.
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(server.Clock.StartOfDay + time.SECS_PER_DAY + 1);
        run(new TakeQuestRewardCommand(DAILY_QUEST));
        Assert.Equal(1, character.quest.findQuest(DAILY_QUEST)!.isTakeReward);

        runSeconds(10);
        // Yesterday's late claim must not count for today: the quest has to be there again,
        // unclaimed, and give its reward once more.
        finishAndClaim(DAILY_QUEST);
    }

    [Fact]
    public void A_sign_in_at_midnight_brings_the_new_days_quests_although_the_clients_clock_is_behind()
    {
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(server.Clock.StartOfDay + time.SECS_PER_DAY);
        // The client's clock now says 23:59 of the old day while the server is at midnight, so the
        // new quests can't come from the client's own change of day.
        time.reset(server.Clock.Now - time.SECS_PER_MINUTE, time.timeZone);
        // Closing the session forces the sign-in that this test is about.
        session.close();
        awaitArrival();
        finishAndClaim(DAILY_QUEST);
    }

    [Fact]
    public void Monday_renews_weekly_quests_and_brings_vouchers()
    {
        finishAndClaim(WEEKLY_QUEST);
        var mails = account.mailControl.getUnClaimedMail();

        playThrough(server.Clock.StartOfWeek + time.SECS_PER_WEEK);

        finishAndClaim(WEEKLY_QUEST);
        // Mails that were there before Monday are left out, so only one that arrived since and
        // carries vcash will do.
        Assert.Contains(account.mailControl.getUnClaimedMail().Except(mails), id => account.mailControl.getMailByID(id)!.vcash > 0);
    }

    [Fact]
    public void A_new_season_starts_without_the_old_card_and_experience()
    {
        server.HasDevelopers = true;
        run(new DebugBuySeasonCardCommand(SeasonCardUtils.GHOST));
        finishAndClaim(WEEKLY_QUEST);
        run(new TakeSeasonRewardCommand([new() { level = 1, card = SeasonCardUtils.NORMAL }]));
        // Makes sure that there is experience to lose and that only level 1 was claimed. Otherwise
        // the zero checked after the season's end would prove nothing.
        Assert.True(season.exp > 0 && !season.hasClaimedLevelReward(level: 2, SeasonCardUtils.NORMAL));

        playThrough(season.endTime + time.SECS_PER_DAY);
        awaitArrival();

        Assert.Equal((2, 1, 0u, SeasonCardUtils.NORMAL), (season.seasonIndex, season.weekIndex, season.exp, season.getActiveCard()));
        // The card is held twice, in the account's season data and in the hero's details, and both
        // have to fall back to the normal one.
        Assert.Equal(SeasonCardUtils.NORMAL, hero.asHero().charDetailData.card);
        // A reward waits although experience is 0, so the claim of level 1 in the old season
        // doesn't carry over.
        Assert.True(season.hasWaitClaimLevelReward());
        finishAndClaim(WEEKLY_QUEST);
    }

    [Fact]
    public void The_apprentice_card_can_be_bought_again_after_it_expires()
    {
        arrange(player => player.Wallet.Add(CCT_VCASH, 100));
        buy(APPRENTICE_CARD_PRODUCT);
        runUntil(() => character.quest.findQuest(APPRENTICE_QUEST) != null);
        buy(APPRENTICE_CARD_PRODUCT);
        buy(GHOST_UPGRADE_PRODUCT);
        // Of the 100, only 6 are gone after three attempts, and the upgrade has not replaced the
        // apprentice card. buy reports no refusal, so the card and the balance are what shows it.
        Assert.Equal((SeasonCardUtils.APPRENTICE, 94), (season.getActiveCard(), account.userData.vcash));

        playThrough(server.Clock.StartOfDay + (8 * time.SECS_PER_DAY));
        // Travelling leads to a new battle, so the hero whose card is checked next is one that was
        // set up after the card had expired.
        goToFloor(1);
        Assert.Equal((SeasonCardUtils.NORMAL, SeasonCardUtils.NORMAL), (season.getActiveCard(), hero.asHero().charDetailData.card));
        Assert.Null(character.quest.findQuest(APPRENTICE_QUEST));

        goHome();
        buy(APPRENTICE_CARD_PRODUCT);
        Assert.Equal(SeasonCardUtils.APPRENTICE, season.getActiveCard());
    }

    /// <summary>The battery of the machine's clock was flat, or its date was set by mistake.</summary>
    [Theory]
    [InlineData(-9)]
    [InlineData(9)]
    public void A_start_with_a_wrong_date_takes_nothing_away(int years)
    {
        setBalance(CCT_VCASH, 300);
        setBalance(CCT_GCASH, 100_000);
        // useUpToday claims from this card and relies on it being there.
        buy(RealMonthCardReader.getInstance().foreverMonthCardInfo!.id);
        server.HasDevelopers = true;
        run(new DebugBuySeasonCardCommand(SeasonCardUtils.GHOST));
        finishAndClaim(WEEKLY_QUEST);
        run(new TakeSeasonRewardCommand([new() { level = 1, card = SeasonCardUtils.GHOST }]));
        // Has to come before endOfOffer, which expects exactly one offer, the one that this quest
        // opens.
        finishAndClaim(DAILY_QUEST);

        // An update may ask for a higher level than when a quest was assigned.
        var objectives = Objectives.create(QuestReader.getInstance().getItem(LATER_QUEST)!.objects, server.Clock.Now);
        // Added on the server directly, as the character's level is too low to be given this
        // quest. It has to survive both changes of date.
        arrange(player => new QuestBook(player).Active.Add(new Quest { id = LATER_QUEST, time = player.Now, objects = objectives }));
        var (date, pass, offerEnd) = (server.Clock.Date, describePass(), endOfOffer());
        useUpToday();

        startOn(date.AddYears(years));
        // A quest that is missing on the wrong date passes as well: null is not equal to 1. What
        // matters is that no claim from the real date shows here.
        Assert.All([DAILY_QUEST, WEEKLY_QUEST], id => Assert.False(character.quest.findQuest(id)?.isTakeReward == 1));
        Assert.Equal((0u, SeasonCardUtils.NORMAL), (season.exp, season.getActiveCard()));
        finishAndClaim(DAILY_QUEST);
        useUpToday();
        // This mail is dated nine years too early or too late. The last line of the test checks
        // that it can still be claimed on the right date.
        arrange(player => player.Mailbox.Send(new MultilingualMailData { mailInfoID = 3, gcash = 200 }));

        startOn(date);
        Assert.Equal((pass, offerEnd), (describePass(), endOfOffer()));
        Assert.All([DAILY_QUEST, WEEKLY_QUEST], id => Assert.Equal(1, character.quest.findQuest(id)!.isTakeReward));
        Assert.NotNull(character.quest.findQuest(LATER_QUEST));
        // This is the third round, and the second on the same date. It passes only if the day's
        // and the week's allowances are open again, while the quests above stay claimed.
        useUpToday();
        Assert.All(stored(player => player.Mailbox.All.ToList()), mail => Assert.True(mail.isTake || mail.isClaimable));
    }

    [Theory]
    [InlineData(-9)]
    [InlineData(9)]
    public void A_start_with_a_wrong_date_keeps_the_week_of_endless_mode_and_guild_members(int days)
    {
        var date = server.Clock.Date;
        arrange(player =>
        {
            Guild.Found(player.Game, "guild", "", icon: 0, funds: 0).Enrol(player.ToGuildUser(), POSITION_TYPE.PT_PRESIDENT);
            player.PassCheckpoint(checkPoint: 3);
            player.NeedGuild().Credit(player, 10);
        });

        startOn(date.AddDays(days));
        // Claims on the wrong date whatever is due there. With +9 that is the reward for
        // checkpoint 3; with -9 that week still lies ahead and nothing is due.
        run(new TakeWeekRewardCommand());
        Assert.Equal((0, 0), contribution());
        arrange(player => player.NeedGuild().Credit(player, 5));

        startOn(date);
        // The 5 credited on the wrong date are neither added, which would give 15, nor do they
        // replace the 10.
        Assert.Equal((10, 10), contribution());
        Assert.Equal((3, false), (account.wujinControl.getMaxPassedLevel(), account.wujinControl.checkTokenReward()));

        arrange(player => player.PassCheckpoint(checkPoint: 3));
        startOn(date.AddDays(7));
        // With 9 the reward was already taken on the wrong date, so passing checkpoint 3 again
        // earns nothing. With -9 it is still due.
        Assert.Equal(days < 0, account.wujinControl.checkTokenReward()); // paid once

        startOn(date);
        arrange(player => player.PassCheckpoint(checkPoint: 4));
        startOn(date.AddDays(7));
        // Checkpoint 4 goes beyond what has been paid for, so a reward is due in both cases. The
        // level shown in the following week is 3, not 4.
        Assert.Equal((3, true), (account.wujinControl.getMaxPassedLevel(), account.wujinControl.checkTokenReward()));
    }

    private (int, int) contribution() => stored(player =>
    {
        var guild = player.NeedGuild();
        // Refresh brings the member's counts up to the current day and week before they are read.
        var member = guild.Refresh(guild.President);
        return (member.dayContribution, member.weekContribution);
    });

    /// <summary>The daily quest opens the only offer.</summary>
    private static int endOfOffer() => Assert.Single(account.directGiftControl.getGiftDatas()).endTime;

    private static (int, int, uint, byte, bool) describePass() =>
        (season.seasonIndex, season.weekIndex, season.exp, season.getActiveCard(), season.hasClaimedLevelReward(level: 1, SeasonCardUtils.GHOST));

    private void startOn(DateTimeOffset date)
    {
        // The date is set first, so that the return to the camp already happens under it.
        server.Clock.Date = date;
        reenterCamp();
    }

    /// <summary>Takes what there is once a day or once a week. Fails if it counts as taken.</summary>
    private void useUpToday()
    {
        const uint DAILY_SHOP = 17;
        const uint WEEKLY_SHOP = 15;
        var card = account.realMonthCardControl.getForeverYueka()!;
        Assert.True(RealMonthCardControl.canTakeReward(card));
        run(new TakeRealMonthCardRewardCommand(card.payInfoID, ""));
        Assert.False(RealMonthCardControl.canTakeReward(card));

        var daily = account.dailyRecordControl;
        // One free revive and no hunts mean an untouched day. The counters raised below make a
        // second call on the same day fail here.
        Assert.Equal((1, 0), (daily.getFreeReviveCount(), daily.getPassHuntingTimes()));
        arrange(player =>
        {
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_REVIVE);
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_HUNTING, amount: 3);
            foreach (var (shop, goods) in new[] { (DAILY_SHOP, 1u), (WEEKLY_SHOP, 2u) })
                new Shop(player, (int)shop).TakeFromStock(goods, count: 1);
        });
        run(new AmuletLotteryCommand());
        Assert.Equal(1, account.amuletControl.getLotteryCount());
    }

    private void finishAndClaim(uint questID)
    {
        // Fails if the quest is missing or listed twice. The checks below read this same object,
        // so they also rely on the client updating it in place.
        var quest = Assert.Single(character.quest.getQuests(), quest => quest.id == questID);
        character.quest.debugFinishQuest(questID);
        settle();
        Assert.True(quest.isClaimable());
        run(new TakeQuestRewardCommand(questID));
        Assert.Equal(1, quest.isTakeReward);
    }

    private void buy(uint productID)
    {
        // The callback ignores the result, so a refused purchase passes silently and callers have
        // to check its effects.
        run(new VoucherBuyCommodityCommand(productID, static _ => { }));
        settle();
    }
}
