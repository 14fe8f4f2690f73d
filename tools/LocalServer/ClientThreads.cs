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
    /// <summary>Only there to turn a deadlock into an error.</summary>
    private static readonly TimeSpan s_timeout = TimeSpan.FromMinutes(2);

    private static bool AreIdle =>
        Background.IsIdle
        && BattleSessionModule.getInstance().getSession().isCaughtUp
        && BattleModule.getInstance().getBattle()?.udp.getSession() is null or { isCaughtUp: true };

    public static void Await()
    {
        if (!SpinWait.SpinUntil(static () => AreIdle, s_timeout))
            throw new TimeoutException("The client's background threads did not finish their work.");
    }
}
