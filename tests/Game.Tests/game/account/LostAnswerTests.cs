/*
 * Breaks the connection while requests are under way and checks that each one takes effect once
 * and still reports its result to the player. Most tests arrange goods and balances, hand a
 * command to the queue, lose the session as the server receives the request, and wait until the
 * hero has arrived again. One test moves the moment of the break forward in small steps through a
 * whole queue of commands. Others cover plain mode, where the balance tells the outcome, and the
 * time limit of a request.
 */
using brav.core;
using brav.ui;
using brav.vrk.amulet.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;
using brav.vrk.shop;
using LocalServer.Game;
using static ProtoC;
using static TestObjectives;

namespace Game.Tests.game.account;

/// <summary>Requests whose answer is lost with the connection. The server repeats it after the state has been loaded anew.</summary>
public sealed class LostAnswerTests : ClientFixture
{
    private const ushort BOARD = 5;
    private const int LOTTERY = 4;

    public LostAnswerTests() => enterCamp();

    [Fact]
    public void A_draw_is_counted_once_and_shown_after_the_reconnect()
    {
        needExtras();
        arrange(player =>
        {
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 5000);
            player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(SampleItems.Gift));
        });
        // The whole array is built before the first break, so the gift is looked up while the
        // first session still runs.
        foreach (Command draw in (Command[])
        [
            new AmuletLotteryCommand(), new StartLeTouCommand(type: 1, BOARD, useItem: false), new LotteryCommand(LOTTERY, type: 0, useItem: false),
            new UseGiftCommand(new(bagItem(9)!)),
        ])
        {
            runWithLostAnswer(draw);
            // The popup must come up after the reconnect. Claiming it empties the list, so the
            // next round can't take it for its own.
            runUntil(() => isShown(UIPaths.RAID_REWARD));
            runSeconds(1);
            press(UIPaths.RAID_REWARD + "/Group/Buttons/Claim");
            Assert.Empty(character.item.uiRewardDataList);
        }
        // The amulet draw counts 1 and the draw of type 1 on the board counts 10. A repeated
        // request would show as 2 or 20.
        Assert.Equal((1, 10), (account.amuletControl.getLotteryCount(), account.leTouControl.getCurRewardCount(BOARD)));
    }

    [Fact]
    public void Quests_count_work_on_items_whose_answer_comes_before_the_hero_is_back()
    {
        needExtras();
        arrange(player =>
        {
            player.Detail.level = 10;
            player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 20_000);
            // Forging uses up 10 pelts, so one is left to be sold.
            player.Inventory.Put(Slot.InBag(0, 9), server.Items.Create(SampleItems.WolfPelt, 11));
            player.Inventory.Put(Slot.InBag(0, 10), server.Items.Create(SampleItems.EmberDust, 400));
            player.Inventory.Put(Slot.InBag(0, 11), SampleItems.Equipment(server.Items, SampleItems.KnightSword));
        });
        QuestObject[] quests = [enable(QuestObjectType.QOT_FORGE, 5), enable(QuestObjectType.QOT_SELL_ITEM, 5), enable(QuestObjectType.QOT_INTENSIFY, 5)];
        runWithLostAnswer(new ForgeEquipCommand(drawingID: 1));
        runWithLostAnswer(new RecoverEquipCommand(new(bagItem(9)!), count: 1));
        runWithLostAnswer(new IntensifyEquipCommand(new(bagItem(11)!)));
        // Each quest stands at 1: at 0 the work would have been missed, at 2 counted twice.
        Assert.Equal([1u, 1u, 1u], quests.Select(static quest => quest.getProgress()));
    }

    /// <summary>A request is sent as soon as the one before it has its answer, so the receipt for that answer comes later.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(100, false)]
    [InlineData(100, true)]
    public void A_queue_of_requests_is_paid_once_whenever_the_connection_breaks(int roundTrip, bool isPlain)
    {
        server.IsPlain = isPlain;
        // The mode is set before the reconnect, so the session under test begins with it.
        session.close();
        awaitArrival();

        const uint MONTH_CARD = 21;
        const int VOUCHERS = 300;
        var commands = AssetsCommandModule.getInstance();
        var isCut = true;
        // Each round breaks the connection a little later, until the queue finishes before the
        // break. Without delay that is after 1, 2, 3 frames; with a round trip of 100 it is after
        // 1, 4, 7, since more frames pass before anything happens.
        for (var frames = 1; isCut; frames += 1 + (roundTrip / 50))
        {
            // The goods are put in place without delay. The round trip under test applies only
            // from the requests on.
            server.Distance.RoundTrip = default;
            setBalance(CHARACTER_CASH_TYPE.CCT_MCASH, 5000);
            setBalance(CHARACTER_CASH_TYPE.CCT_VCASH, VOUCHERS);
            arrange(player =>
            {
                player.User.Counters.All(Period.Day).Clear(); // of the draws
                foreach (var pos in (int[])[1, 2])
                    player.Inventory.Put(Slot.InBag(0, pos), server.Items.Create(SampleItems.WolfPelt, 3));
            });
            // Draws add up over the rounds, so each round counts from here, while the balances and
            // pelts are set anew.
            var draws = account.leTouControl.getCurRewardCount(BOARD);
            server.Distance.RoundTrip = new(roundTrip, roundTrip);

            foreach (Command command in (Command[])
            [
                new VoucherBuyCommodityCommand(MONTH_CARD, static _ => { }), new VoucherBuyCommodityCommand(MONTH_CARD, static _ => { }),
                new StartLeTouCommand(type: 1, BOARD, useItem: false),
                new StartRecoverMultiEquipCommand([.. new[] { 1, 2 }.Select(pos => new RecoveryInfo { uuid = bagItem(pos)!.uuid, count = 1 })]),
            ])
                commands.addCommand(command);
            step(frames);
            // A queue that still has commands leaves something to interrupt; an empty one makes
            // this the last round, without a break.
            isCut = commands.hasCommand();
            if (isCut)
            {
                session.close();
                awaitArrival();
            }
            settle();

            // All four commands together take 2 * 30 = 60 vouchers, 10 draws and 2 of 6 pelts.
            // After a break fewer may have gone through, but never more; without one it must be
            // exactly these.
            var paid = (VOUCHERS - account.userData.vcash, account.leTouControl.getCurRewardCount(BOARD) - draws, 6 - owned(SampleItems.WolfPelt));
            if (isCut)
                Assert.True(paid is ( <= 60, <= 10, <= 2), $"{paid} after {frames} frames");
            else
                Assert.Equal((60, 10, 2), paid);
        }
    }

    [Theory]
    [InlineData(300, 270, "购买成功")]
    [InlineData(10, 10, "购买失败")]
    public void The_balance_tells_whether_a_purchase_without_an_answer_was_made(int before, int after, string result)
    {
        // The card costs 30. From 300 the balance falls to 270, which means it was bought; 10
        // isn't enough and stays as it is, which means it wasn't.
        const uint MONTH_CARD = 21;
        server.IsPlain = true;
        session.close();
        awaitArrival();
        setBalance(CHARACTER_CASH_TYPE.CCT_VCASH, before);

        List<string> results = [];
        runWithLostAnswer(new VoucherBuyCommodityCommand(MONTH_CARD, results.Add));
        settle();

        // Exactly one result may be reported, however often the connection was made.
        Assert.Equal([result], results);
        Assert.Equal((after, after), (account.userData.vcash, stored(player => player.Wallet[CHARACTER_CASH_TYPE.CCT_VCASH])));
    }

    [Fact]
    public void A_request_has_its_whole_time_again_after_a_reconnect()
    {
        // The request waits 14 seconds before the break and 14 after it, 28 in all, and the paused
        // server answers nothing in that time.
        const float ALMOST_TOO_LONG = 14;
        isServerPaused = true;
        AssetsCommandModule.getInstance().addCommand(new AmuletLotteryCommand());
        runSeconds(ALMOST_TOO_LONG);
        session.close();
        runSeconds(ALMOST_TOO_LONG);
        isServerPaused = false;
        awaitArrival();
        // A single sign-in by token means the second wait led to no further reconnect, and the
        // draw was still made once.
        Assert.Equal((1, 1), (requests.Count(request => request == CS_LOGINTOKEN_REQ), account.amuletControl.getLotteryCount()));
    }

    /// <summary>
    /// The first request the server receives triggers the break, so the queue must be idle before
    /// the call. It returns once the hero is back, which can be before the result has been shown.
    /// </summary>
    private void runWithLostAnswer(Command command)
    {
        server.Received += cut;
        AssetsCommandModule.getInstance().addCommand(command);
        runUntil(() => !account.isLogin);
        awaitArrival();

        void cut(ushort request)
        {
            // Unsubscribes first, so the requests of the reconnect and a repeated request aren't
            // cut as well.
            server.Received -= cut;
            session.close();
        }
    }
}
