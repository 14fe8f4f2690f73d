/*
 * Runs the client against a server whose IsPlain flag the constructor sets before a test begins.
 * The tests delay, pause or refuse answers and then let the fixture's travel helpers bring the
 * player to the camp, a floor or home. Where a test ends by searching requests for
 * CS_LOGINTOKEN_REQ, the client must have got there without asking for a login token.
 */
using static ProtoC;

namespace Game.Tests.net.session;

/// <summary>A server that is slow, that refuses what it isn't ready for, and that renews its tokens.</summary>
public sealed class PlainServerTests : ClientFixture
{
    public PlainServerTests() => server.IsPlain = true;

    [Fact]
    public void Nobody_is_disconnected_because_the_sign_in_takes_long()
    {
        server.Distance.RoundTrip = new(800, 800); // 0.4 s for each request
        enterCamp();
        Assert.DoesNotContain(CS_LOGINTOKEN_REQ, requests);
    }

    [Fact]
    public void A_battle_may_start_late()
    {
        enterCamp();
        var pausedFrames = 0;
        server.Received += id => isServerPaused |= id == CB_BATTLEREADY_NTF;
        // The count grows only while the server is paused, because && stops early. Once
        // pausedFrames * FRAME reaches 20 the pause ends, and a later notification can hold it for
        // no more than one step.
        onServerStepped = () => isServerPaused = isServerPaused && ++pausedFrames * FRAME < 20;
        goToFloor(1);
        Assert.DoesNotContain(CS_LOGINTOKEN_REQ, requests);
    }

    [Theory]
    [InlineData(CB_CREATEBATTLE_REQ)]
    [InlineData(CB_ENTERBATTLE_REQ)]
    public void A_refused_battle_is_asked_for_again(ushort request)
    {
        refuse(request, times: 18);
        enterCamp();
    }

    [Fact]
    public void Refused_gains_are_sent_again()
    {
        enterCamp();
        goToFloor(1);
        refuse(CB_BATTLEGAINSEND_REQ, times: 18);
        goHome();
        Assert.DoesNotContain(CS_LOGINTOKEN_REQ, requests);
    }

    [Fact]
    public void Each_reconnect_brings_a_token_and_the_balances()
    {
        enterCamp();
        for (var diamonds = 1; diamonds < 4; diamonds++)
        {
            // The balance differs in each round (1, 2, 3), so a value left from the previous
            // connection can't pass.
            server.Transact(() => player.User.Record.mcash = diamonds);
            session.close();
            // The loss must show first, or the wait for arrival could be met by the old
            // connection.
            runUntil(() => !isPlaying);
            awaitArrival();
            Assert.Equal(diamonds, account.userData.mcash);
        }
    }
}
