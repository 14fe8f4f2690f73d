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
        AwaitReceived(BattleSessionModule.getInstance().getSession());
        if (BattleModule.getInstance().getBattle()?.udp.getSession() is { } datagrams)
            AwaitReceived(datagrams);
        SpinWait.SpinUntil(static () => Background.IsIdle, MillisecondsAtMost);
    }

    private static void AwaitReceived(SessionC session)
    {
        // A connection may need further steps of the server, so this can't wait for the end of it.
        if (session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTING)
            Thread.Sleep(MillisecondsToConnect);
        SpinWait.SpinUntil(() => session.getSocket() is not { Available: > 0 }, MillisecondsAtMost);
    }
}
