using Engine;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static SampleItems;
using Action = System.Action;

namespace Game.Tests.ui.screens;

/// <summary>
/// Somebody chooses a piece, acts on it and goes on with the next one, at a steady pace and without waiting for answers.
/// There are as many actions as pieces, so if each piece was hit, no action was lost or hit another.
/// </summary>
public sealed partial class PieceByPieceTests : BagScreenFixture
{
    private const int PIECES = 5;

    /// <summary>The round trip in milliseconds, and how many steps are made in a second.</summary>
    public static readonly TheoryData<int, float> Paces = new()
    {
        { 0, 1 }, { 0, 2.5f }, { 100, 2.5f }, { 300, 1 }, { 300, 1.5f }, { 300, 2.5f },
    };

    [Theory, MemberData(nameof(Paces))]
    public void Intensifying(int roundTrip, float pace)
    {
        arrange(static player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 1_000_000));
        arrange(player => player.Inventory.Put(Slot.InBag(0, PIECES), server.Items.Create(EmberDust, 999)));
        for (var pos = 0; pos < PIECES; pos++)
            give(Slot.InBag(0, pos), WardenSword);
        openBag(DetailType.IntensifyEquip);

        var before = experience();
        workOnEach(roundTrip, pace, bagSlot, () => tap(SCREEN + "IntensifyEquip/CommitButton"));
        Assert.All(experience().Zip(before), static exp => Assert.True(exp.First > exp.Second));

        static uint[] experience() => [.. Enumerable.Range(0, PIECES).Select(static pos => bagItem(pos)!.getAffix()!.exp)];
    }

    /// <summary>Chooses each piece with a double tap and acts on it, in one or more steps.</summary>
    private void workOnEach(int roundTrip, float stepsPerSecond, Func<int, Node> piece, params Action[] acts)
    {
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        for (var i = 0; i < PIECES; i++)
        {
            inPace(() => tapTwice(piece(i)));
            foreach (var act in acts)
                inPace(act);
        }
        settle();

        void inPace(Action step)
        {
            var next = World.RealTime() + (1 / stepsPerSecond);
            step();
            runUntil(() => World.RealTime() >= next);
        }
    }

    /// <summary>Two taps as a human makes them: the finger stays down for a moment, and the second follows within 0.2 s.</summary>
    private void tapTwice(Node target)
    {
        tapSlowly(target);
        step(5);
        tapSlowly(target);
    }

    private void tapSlowly(Node target)
    {
        const int FRAMES_DOWN = 4;
        var place = centreOf(target);
        point(place);
        step(FRAMES_DOWN);
        point(place, isDown: false);
    }
}
