namespace LocalServer.Game;

public static class Whereabouts
{
    /// <summary>
    /// Whether the hero is in the camp or a team room, where the server can change its items. After a broken connection the
    /// client repeats its last request before the hero is back in the camp.
    /// </summary>
    public static bool IsResting(this Player player) => player.Seat is { } seat
        ? seat is { CanAct: true, Host.IsResting: true }
        : player.Connection != null && player.Game.Battles.Find(player.Journey.battleID) is null or { Type: BATTLEFIELD_TYPE.BFT_LOBBY };

    /// <summary>
    /// Returns the inventory for a request that changes items. Refuses the request on a floor, where the hero's bags are
    /// newer than the stored ones.
    /// </summary>
    public static Inventory InventoryInCamp(this Player player) => player.IsResting() ? player.Inventory : throw new Refusal();

    public static bool IsInCamp(this Player player) => player.Seat is { CanAct: true, Host.Type: BATTLEFIELD_TYPE.BFT_LOBBY };

    /// <summary>Whether the hero is on a floor or in a team room, where invitations don't reach it.</summary>
    public static bool IsAway(this Player player) => player.Seat is { Host.Type: not BATTLEFIELD_TYPE.BFT_LOBBY };

    /// <summary>Returns the character that a user is playing, or null unless it stands in the camp.</summary>
    public static Player? FindInCamp(this GameServer game, long userID) =>
        game.FindUser(userID)?.Connection?.Player is { } player && player.IsInCamp() ? player : null;
}
