/*
 * Puts a simulated delay on the messages and checks that they keep their order and that a close
 * doesn't overtake what was sent before it. The delay is set after ann has connected, and the
 * times are read from the game's clock.
 */
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.server;

public sealed class DistanceTests : ServerFixture
{
    [Fact]
    public void Messages_over_a_distance_arrive_late_but_in_order_and_before_the_end_of_the_connection()
    {
        const int RoundTrip = 300;
        var ann = Play("ann");
        Game.Distance.RoundTrip = new(RoundTrip, 4 * RoundTrip);

        var start = Game.Clock.Uptime;
        Packable[] requests = [new P_CS_LoadDailyData_Req(), new P_CS_LoadWeeklyData_Req(), new P_CS_LoadMonthlyData_Req(), new P_CS_LoadOnelyData_Req()];
        Array.ForEach(requests, ann.Send);
        ann.Await<P_SC_LoadOnelyData_Ack>();
        // The four requests travel together, so the limit is one longest round trip of 1200 plus
        // three steps, not four trips.
        Assert.InRange(Game.Clock.Uptime - start, RoundTrip, (4 * RoundTrip) + (3 * StepTime));
        Assert.Equal([SC_LOADDAILYDATA_ACK, SC_LOADWEEKLYDATA_ACK, SC_LOADMONTHLYDATA_ACK], ann.Waiting);

        // The last request is still under way when its sender hangs up, and its answer when the server does.
        var received = new List<ushort>();
        Game.Received += received.Add;
        var bob = Play("bob");
        // Drops what bob's own sign-in recorded, so that a count of two means the two requests
        // below.
        received.Clear();
        ann.Send(new P_CS_LoadDailyData_Req());
        ann.close();
        bob.Send(new P_CS_LoadWeeklyData_Req());
        bob.WaitUntil(() => received.Count == 2, "both requests");
        bob.Player.User.Connection!.Close();
        bob.Await<P_SC_LoadWeeklyData_Ack>();
        Assert.False(bob.IsClosed);
        bob.WaitUntil(() => bob.IsClosed && Game.OnlinePlayers.Count() == 0, "the end of the connection");
    }
}
