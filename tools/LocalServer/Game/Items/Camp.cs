namespace LocalServer.Game;

public static class Camp
{
    /// <summary>
    /// Returns the inventory for a request that changes items. Refuses it outside the camp and the team room: on a floor
    /// the hero's bags are ahead of the stored ones.
    /// </summary>
    public static Inventory InventoryInCamp(this Player player) =>
        player.Seat is { CanAct: true, Host.IsResting: true } ? player.Inventory : throw new Refusal();
}
