using brav.vrk.account;
using brav.vrk.battle.logic.equip.etc;
using game.ui.uidata.bag;

namespace LocalServer.Game.Conversations;

/// <summary>The smith's operations on equipment.</summary>
[Conversation]
public static partial class EquipConversation
{
    private const int BottleOwned = 1;
    private const int NoRoomForBottle = 2;
    private const int NoSuchBottle = 3;

    public static P_SC_GetEquipData_Ack GetEquipData(Player player, P_CS_GetEquipData_Req _) =>
        new() { equips = player.Inventory.In(BAG_TYPE.BT_EQUIP) };

    public static P_SC_GetOffer_Ack GetOffer(Player player, P_CS_GetOffer_Req _) => new()
    {
        kind = player.Section<Offer>().kind,
        result = Offer.Preview(player) is { } item ? [item] : [],
    };

    public static P_SC_LockItem_Ack Lock(Player player, P_CS_LockItem_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), new Slot(request.itemBagType, request.itemBagIndex, request.itemPos));
        var item = inventory.Need(slot, request.itemUuid ?? "");
        item.isLock = request.islock;
        inventory.Put(slot, item);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_ForgeEquip_Ack Forge(Player player, P_CS_ForgeEquip_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), Slot.InBag(request.bagIndex, request.pos));
        var drawing = DrawingInfoReader.getInstance().getItem((uint)request.drawingID) ?? throw new Refusal();
        Refusal.Unless(inventory.Exists(slot) && inventory.Find(slot) == null && MayForge(player, drawing));
        player.Wallet.Pay(drawing.costList);

        // The client looks for the result at the position that it named; anything more goes wherever it fits.
        foreach (var reward in player.Game.Random.DrawRewards((uint)drawing.rewardID))
        {
            var items = inventory.Find(slot) == null ? player.Rewards.CreateItems(reward.entry, reward.count) : [];
            if (items is [var item] && FitsOnePlace(inventory, item))
                inventory.Put(slot, item);
            else
                player.Rewards.Grant([reward]);
        }
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_EquipPurification_Ack Purify(Player player, P_CS_EquipPurification_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), new Slot(request.itemBagType, request.itemBagIndex, request.itemPos));
        var item = inventory.NeedEquipment(slot, request.itemUuid);
        Refusal.Unless(item.IsCursed());
        player.Wallet.Pay(RowOf(PurifyEquipCostInfoReader.getInstance().getItem(LevelOf(item))).costList);
        item.body.equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION;
        inventory.Put(slot, item);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_GetCurseBottle_Ack TakeCurseBottle(Player player, P_CS_GetCurseBottle_Req request)
    {
        var (inventory, id) = (player.InventoryInCamp(), request.curseBottleID);
        Refusal.Unless(ItemReader.getInstance().getItem(id)?.type == (byte)ITEM_TYPE.IT_CURSEBOTTLE, NoSuchBottle);
        Refusal.If(inventory.Count(id) > 0, BottleOwned);
        inventory.Add(player.Game.Items.Create((int)id), NoRoomForBottle);
        return new();
    }

    private static uint LevelOf(Item equipment) => (uint)equipment.body.equip.level;

    /// <summary>Refuses an operation that the tables don't offer at this level or quality.</summary>
    private static T RowOf<T>(T? row) where T : class => row ?? throw new Refusal();

    private static bool FitsOnePlace(Inventory inventory, Item item) =>
        item.count <= item.getInfo().pileCount && inventory.CanAdd(item);

    private static bool MayForge(Player player, DrawingInfo drawing)
    {
        if (!player.Meets(drawing.conditions) || player.Detail.level < new ForgeEquipData(drawing).getLevel())
            return false;
        if (!ForgeControl.checkIsGuild(drawing.id))
            return true;

        var forging = new GuildForging(player, drawing.id);
        player.Game.Raise(forging);
        return forging.IsUnlocked;
    }
}

/// <summary>A drawing of the guild's blacksmith is about to be forged. The guild sets <see cref="IsUnlocked"/> if it has it.</summary>
public sealed record GuildForging(Player Player, uint DrawingID) : ServerEvent
{
    public bool IsUnlocked { get; set; }
}
