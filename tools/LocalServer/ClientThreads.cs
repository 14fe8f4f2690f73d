using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.net;
using Engine;

namespace LocalServer;

/// <summary>
/// A client on a <see cref="SteppedTime"/> runs frames as fast as it can, but its other threads, which connect, receive
/// and load, need real time. Waiting for them in each frame keeps such a run independent of the machine's speed.
/// </summary>
public static class ClientThreads
{
    private const int MillisecondsToConnect = 10;
    private const int MillisecondsAtMost = 200;

    public static void Await()
    {
        var session = BattleSessionModule.getInstance().getSession();

        // A connection only completes when the server steps, so this can't wait for the end of it.
        if (session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTING)
            Thread.Sleep(MillisecondsToConnect);
        SpinWait.SpinUntil(static () => Background.IsIdle, MillisecondsAtMost);
        AwaitReceived(session);
        AwaitReceived(BattleModule.getInstance().getBattle()?.udp.getSession());
    }

    private static void AwaitReceived(Session? session) =>
        SpinWait.SpinUntil(() => session?.getSocket() is not { Available: > 0 }, MillisecondsAtMost);
}
