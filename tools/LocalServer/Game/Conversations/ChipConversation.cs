namespace LocalServer.Game.Conversations;

[Conversation]
public static class ChipConversation
{
    public static void GetChipData(Player player, P_CS_GetChipData_Req _)
    {
        var chips = player.Inventory.In(BAG_TYPE.BT_CHIP);
        player.Send(new P_SC_GetChipData_Ack { itemCount = (uint)chips.Count });
        player.User.SendInBatches(chips, batch => new P_SC_GetChipData_Ntf { items = batch });
    }

    public static P_SC_UpgradeChip_Ack Upgrade(Player player, P_CS_UpgradeChip_Req request)
    {
        new AmuletBags(player.InventoryInCamp()).UpgradeChip(request.targetPos);
        return new() { itemVersion = player.Inventory.Version };
    }

    /// <summary>Merges the chips in the bag, and then the results, until nothing is left to merge.</summary>
    public static P_SC_UpgradeAllChips_Ack UpgradeAll(Player player, P_CS_UpgradeAllChips_Req _)
    {
        var bags = new AmuletBags(player.InventoryInCamp());
        Refusal.Unless(bags.SpareChips().Exists(bags.CanUpgrade));
        while (bags.SpareChips().Find(bags.CanUpgrade) is { } stack)
            bags.UpgradeChip(stack.pos);
        return new() { itemVersion = player.Inventory.Version };
    }

    public static P_SC_TakeOffChip_Ack TakeOff(Player player, P_CS_TakeOffChip_Req request)
    {
        new AmuletBags(player.InventoryInCamp()).TakeOffChip(request.targetPos);
        return new() { itemVersion = player.Inventory.Version };
    }
}
