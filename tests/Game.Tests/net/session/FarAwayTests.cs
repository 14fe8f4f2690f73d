/*
 * Puts a long round trip between client and server and lets the player act again before the
 * answers are back. The tests do their preparations first and set the distance afterwards, so that
 * only the actions under test are late. They then compare the client's own counters with the
 * expected totals, in the quest test also with what the server has stored.
 */
using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;
using LocalServer.Game;
using lumo.math;
using static ProtoC;
using static ProtoC.QuestObjectType;
using static TestObjectives;

namespace Game.Tests.net.session;

/// <summary>Answers that are late, and what the player does before they come.</summary>
public sealed class FarAwayTests : ClientFixture
{
    private const int ROUND_TRIP = 300;

    public FarAwayTests() => enterCamp();

    protected override bool skipsSignIn => false;

    [Fact]
    public void A_chest_doesnt_wait_for_the_reports_of_kills_and_a_cut_connection_loses_none()
    {
        const uint WOODEN_CHEST = 421;
        const uint KILL_QUEST = 45002;
        const uint CHEST_QUEST = 3;
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        settle();
        server.Distance.RoundTrip = new(ROUND_TRIP, ROUND_TRIP);
        var chest = spawn(WOODEN_CHEST, new VInt3(1, 0, 0));
        chest.asEvent().eventType = (byte)RANDOM_EVENT_TYPE.RET_TREATURE;

        monsters.Take(10).ToList().ForEach(slay);
        Cmd_Frame.sendTriggerEvent(chest.handle, hasTeam: false);
        // The chest has 0.9 seconds to count, although ten kills were reported just before it.
        runSeconds(0.9f);
        Assert.Equal(1u, progressOf(CHEST_QUEST));

        monsters.Take(3).ToList().ForEach(slay);
        // A single step lets the client count the new kills, and the connection is cut before
        // their reports can be answered.
        step();
        var kills = progressOf(KILL_QUEST);
        Assert.True(kills > 10);
        session.close();
        runUntil(() => !isPlaying);
        awaitArrival();
        Assert.Equal((kills, kills), (progressOf(KILL_QUEST), stored(player => new QuestBook(player).Need(KILL_QUEST).objects[0].data.count)));
    }

    [Fact]
    public void Quick_taps_spend_a_point_each()
    {
        // The level is raised in the server's record and on the running hero, since both sides
        // have a say in the points.
        arrange(player => player.Detail.level = 4);
        hero.attribute.level = 4;
        server.Distance.RoundTrip = new(ROUND_TRIP, ROUND_TRIP);
        var points = hero.asHero().attributeIncrease;
        points.refreshPoint();
        foreach (var attribute in (LEVEL_UP_ATTRIBUTE[])[LEVEL_UP_ATTRIBUTE.STRENGTH, LEVEL_UP_ATTRIBUTE.STRENGTH, LEVEL_UP_ATTRIBUTE.INTELLECT])
        {
            points.tryAddPoint(attribute);
            // The next tap comes after 0.1 seconds and doesn't wait for the answer to the last
            // one.
            runSeconds(0.1f);
        }
        settle();
        Assert.Equal((2, 1), (points.strength, points.intellect));
    }

    [Fact]
    public void A_purchase_during_a_claim_is_counted()
    {
        const uint SIGN_IN = 11;
        const uint MATERIAL_SHOP = 14;
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 5000));
        run(new GetShopBuyDataCommand(MATERIAL_SHOP, showToast: false));
        // A goal far above the 10 pieces of one purchase keeps the objective open and counting.
        var gained = enable(QOT_GET_ITEM, goal: 100);
        server.Distance.RoundTrip = new(ROUND_TRIP, ROUND_TRIP);

        Requests.send(new SignInCommand(SIGN_IN, day: 1));
        Requests.send(new BuyShopCommodityCommand((byte)SHOP_TYPE.ST_REGULAR, MATERIAL_SHOP, 1, 1));
        settle();

        Assert.Equal((10, 10u), (owned(SampleItems.IronOre), gained.getProgress()));
    }

    private static uint progressOf(uint quest) => character.quest.findQuest(quest)!.objects[0].getProgress();
}
