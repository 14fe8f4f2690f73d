using brav.vrk.battle.logic.net.command;

namespace LocalServer.Game;

/// <summary>
/// Sends players on who were leaving the camp when the connection broke. Their clients only know that they were in the camp, and
/// ask for a new one.
/// </summary>
internal static class BrokenDepartures
{
    /// <summary>
    /// Keeps a lone player's request from the camp in case that it can't be saved. A full disk cuts all connections, and so ends the
    /// rooms in which teams gather.
    /// </summary>
    public static void KeepUntilSaved(Player player, P_CB_CreateBattle_Req request)
    {
        if (request.teamInfo.Count > 0 || player.IsAway())
            return;
        var unsaved = player.Game.Memory<UnsavedRequests>();
        unsaved[player] = request;
        player.Game.AfterCommit(() => unsaved.Remove(player));
    }

    /// <summary>Returns the request that couldn't be saved if the player has reconnected, and forgets it in any case.</summary>
    public static P_CB_CreateBattle_Req? TakeUnsaved(Player player, P_CB_CreateBattle_Req request) =>
        player.Game.Memory<UnsavedRequests>().Remove(player, out var unsaved) && IsReconnecting(player, request) ? unsaved : null;

    /// <summary>
    /// Returns the battle that a player who asks for a camp was leaving the last one for, unless the team has turned back. A client that
    /// was restarted only gets there if a team is there or the place was paid for.
    /// </summary>
    public static BattleHost? FindDestination(Player player, P_CB_CreateBattle_Req request)
    {
        var isReconnecting = IsReconnecting(player, request);
        if (player.Game.IsPlain || (!isReconnecting && !IsReturning(player, request, BattleReason.LOGIN)))
            return null;

        // A client that lost the answer to its last gains doesn't know that the hero has left the camp.
        var journey = player.Journey;
        var id = journey.nextID == "" && isReconnecting ? journey.battleID : journey.nextID;
        if (player.Game.Battles.Find(id) is not { Type: not BATTLEFIELD_TYPE.BFT_LOBBY } host)
            return null;

        if (host.Type == BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE)
            return host;

        // The teammates may be reconnecting, too.
        var others = host.Visitors.Where(visitor => visitor != player).ToList();
        var isExpected = isReconnecting
            ? others.Count == 0 || others.Exists(visitor => visitor.Journey.IsInOrHeadingFor(host))
            : !host.IsResting && others.Exists(new RaidTeam(host).IsHereOrComing);
        return isExpected ? host : null;
    }

    private static bool IsReconnecting(Player player, P_CB_CreateBattle_Req request) => IsReturning(player, request, BattleReason.RECONNECT);

    private static bool IsReturning(Player player, P_CB_CreateBattle_Req request, string reason) =>
        player.Seat == null && request.instanceType == (byte)DIFFICULTY_TYPE.DT_LOBBY && request.reason == reason;

    private sealed class UnsavedRequests : Dictionary<Player, P_CB_CreateBattle_Req>;
}
