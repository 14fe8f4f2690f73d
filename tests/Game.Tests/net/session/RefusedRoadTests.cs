/*
 * Disturbs the way to the camp and checks where the player ends up. The private arrive method
 * starts that way, either by closing the session or by restarting the client and signing in, and
 * runs until the client has come to rest in play or at the sign-in. Its result tells the two
 * apart. It also clears requests at the start, so that afterwards the list holds what that way
 * asked for, which the first test uses to choose what to refuse.
 */
using brav.core;
using brav.ui;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.net.command;
using game.ui.uidata;
using static ProtoC;

namespace Game.Tests.net.session;

/// <summary>
/// The local server refuses a request on the way to the camp, or leaves it without an answer. <see cref="PlainServerTests"/> is about others.
/// </summary>
public sealed class RefusedRoadTests : ClientFixture
{
    private const string RETRY = UIPaths.COMMIT + "/Tip/Button/Commit";

    public RefusedRoadTests() => server.IsPlain = false;

    /// <summary>
    /// Login data alone isn't enough: a loading screen, a pending command or an active network tip
    /// means that the client is still busy.
    /// </summary>
    private static bool isOnSignIn =>
        UIModule.getInstance().getUIData<LoginUIData>() != null && !BattleTransition.isLoading && !CommandModule.getInstance().hasCommand()
        && !node(UIPaths.NETWORK_TIP + "/collider").Active;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_refusal_ends_where_the_player_can_act(bool isReconnecting)
    {
        enterCamp();
        Assert.False(arrive(isReconnecting));
        // The snapshot is needed because arrive clears requests while the loop is running.
        foreach (var request in requests.Distinct().ToArray())
        {
            refuse(request);
            // The result is ignored, since both the camp and the sign-in are acceptable ends. What
            // counts is that the wait in arrive comes to an end.
            arrive(isReconnecting);
        }
    }

    [Theory]
    [InlineData(CS_LOADQUESTINFO_REQ)]
    [InlineData(CS_GETTALENTDATA_REQ)] // its answer has no code
    [InlineData(CB_ENTERBATTLE_REQ)]
    public void Lasting_refusals_lead_back_to_the_sign_in(ushort request)
    {
        enterCamp();
        refuse(request, times: int.MaxValue);
        Assert.True(arrive(isReconnecting: true));
        Assert.True(arrive(isReconnecting: false));
    }

    [Fact]
    public void An_entry_without_an_answer_does_not_count_as_a_refusal()
    {
        enterCamp();
        BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(BattleReason.GO_HOME));
        server.Distance.RoundTrip = new(100, 100); // leaves time to pause the server before it answers
        runUntil(() => CommandModule.getInstance().getCurrentCommand() is EnterBattleCommand);
        isServerPaused = true;
        for (var i = 0; i < 2; i++)
        {
            runSeconds(16);
            tap(RETRY);
        }

        // The refusals are set up while the server is still paused, so they are in place for the
        // answers it gives once it resumes.
        refuse(CB_ENTERBATTLE_REQ, times: 3);
        isServerPaused = false;
        runUntil(() => isPlaying || isOnSignIn);
        Assert.False(isOnSignIn);
    }

    /// <summary>Returns whether the way ended at the sign-in instead of the camp.</summary>
    private bool arrive(bool isReconnecting)
    {
        // A client that isn't playing has no session to lose, so after a way that ended at the
        // sign-in even a reconnecting case starts afresh.
        if (isReconnecting && isPlaying)
        {
            requests.Clear();
            session.close();
            step(2);
        }
        else
        {
            restartClient();
            signIn();
            requests.Clear();
            Requests.send(new SelectCharacterCommand(0));
            BattleTransition.showLoading();
            BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(BattleReason.LOGIN));
        }

        var calmFrames = 0;
        // One frame in neither state sets the count back to zero, so a state that only flashes by
        // doesn't end the wait.
        runUntil(() => (calmFrames = isPlaying || isOnSignIn ? calmFrames + 1 : 0) * FRAME > 1);
        return isOnSignIn;
    }
}
