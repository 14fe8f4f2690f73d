using brav.vrk.battle.logic.warehouse.etc;

namespace LocalServer.Game.Conversations;

/// <summary>The warehouse that a user's characters share. Items enter and leave it by <see cref="BagConversation.MoveItem"/>.</summary>
[Conversation]
public static class WarehouseConversation
{
    private const int CannotPay = 1;
    private const int SoldOut = 2;

    public static void GiveFirstBag(CharacterCreated created)
    {
        var (player, slot) = (created.Player, new Slot(BAG_TYPE.BT_WAREHOUSEBAG, 0));
        if (player.Inventory.Find(slot) == null)
            player.Inventory.Put(slot, player.Game.Items.Create(Settings.initial_bag));
    }

    public static void GetWarehouseData(Player player, P_CS_GetWarehouseData_Req _)
    {
        var (bags, items) = (player.Inventory.In(BAG_TYPE.BT_WAREHOUSEBAG), player.Inventory.In(BAG_TYPE.BT_WAREHOUSE));
        var bought = player.User.Section<WarehouseRecord>().boughtBagSlots;
        player.Send(new P_SC_GetWarehouseData_Ack { buyBagCount = bought, bagCount = bags.Count, itemCount = items.Count });
        player.User.SendInBatches(bags, batch => new P_SC_WarehouseBagsData_Ntf { bags = batch });
        player.User.SendInBatches(items, batch => new P_SC_WarehouseItemsData_Ntf { items = batch });
    }

    /// <summary>The client sends this request without its body.</summary>
    [Handles(CS_BUYBAG_REQ)]
    public static P_SC_BuyBag_Ack BuyBagSlot(Player player, Message _)
    {
        var warehouse = player.User.Section<WarehouseRecord>();
        var price = WareHouseReader.getInstance().getItem((uint)warehouse.boughtBagSlots + 1) ?? throw new Refusal(SoldOut);
        player.Wallet.Pay(
            new CostDetail { costItemType = price.costType, costItemCount = (int)price.costValue }, code: CannotPay);
        warehouse.boughtBagSlots++;
        return new();
    }
}
