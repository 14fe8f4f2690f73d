namespace LocalServer.Game;

public static class Whereabouts
{
    /// <summary>Whether the hero is in the camp or a team room, where the server can change its items.</summary>
    public static bool IsResting(this Player player) => player.Seat is { CanAct: true, Host.IsResting: true };

    /// <summary>
    /// Returns the inventory for a request that changes items. Refuses the request on a floor, where the hero's bags are
    /// newer than the stored ones.
    /// </summary>
    public static Inventory InventoryInCamp(this Player player) => player.IsResting() ? player.Inventory : throw new Refusal();

    public static bool IsInCamp(this Player player) => player.Seat is { CanAct: true, Host.Type: BATTLEFIELD_TYPE.BFT_LOBBY };

    /// <summary>Returns the character that a user is playing, or null unless it stands in the camp.</summary>
    public static Player? FindInCamp(this GameServer game, long userID) =>
        game.FindUser(userID)?.Connection?.Player is { } player && player.IsInCamp() ? player : null;
}
