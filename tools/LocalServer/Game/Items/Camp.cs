namespace LocalServer.Game;

public static class Camp
{
    /// <summary>Whether the hero stands in the camp or a team room, where the server's changes reach it.</summary>
    public static bool IsResting(this Player player) => player.Seat is { CanAct: true, Host.IsResting: true };

    /// <summary>
    /// Returns the inventory for a request that changes items. Refuses it outside the camp and the team room: on a floor
    /// the hero's bags are ahead of the stored ones.
    /// </summary>
    public static Inventory InventoryInCamp(this Player player) => player.IsResting() ? player.Inventory : throw new Refusal();
}
