/*
 * Handles prayers, which turn equipment or stones into talent points. The three prayer requests
 * check what is offered in their own ways and then meet in Pray, which raises the count for the
 * item's id. Only these counts are stored in the Prayers section; the points of each pool are
 * worked out from them whenever the client asks.
 */
using brav.vrk.handbook;
using brav.vrk.talent;

namespace LocalServer.Game.Conversations;

/// <summary>Each prayer earns one talent point, and consumes a piece of equipment or a stone.</summary>
[Conversation]
public static class PrayConversation
{
    public static P_SC_GetPrayPoint_Ack GetPrayPoint(Player player, P_CS_GetPrayPoint_Req _)
    {
        // Pools are numbered from 0 up to and including the number of trees, so three trees give
        // the pools 0 to 3.
        var pools = Enumerable.Range(0, TalentTreeInfoReader.getInstance().getAllTrees().Count + 1);
        // The position in this list is the pool's number, so only the end may be cut. On a plain
        // game, [2, 0, 1, 0] becomes [2, 0, 1], and a list of zeros becomes empty because
        // FindLastIndex returns -1.
        List<int> points = [.. pools.Select(player.Section<Prayers>().Earned)];
        // Pools at the end may be left out while they are empty.
        return new() { datas = player.Game.IsPlain ? points[..(points.FindLastIndex(earned => earned > 0) + 1)] : points };
    }

    public static void GetPrayList(Player player, P_CS_GetPrayList_Req _)
    {
        var counts = player.Section<Prayers>().counts;
        player.Send(new P_SC_GetPrayList_Ack { count = (uint)counts.Count });
        player.User.SendInBatches(counts, batch => new P_SC_GetPrayList_Ntf { datas = batch });
    }

    public static P_SC_PrayEquip_Ack PrayEquip(Player player, P_CS_PrayEquip_Req request)
    {
        var slot = StoredAt(request.bagType, request.bagIndex, request.bagPos);
        // Pray refuses an item that has reached the maximum count, and then the removal below
        // isn't reached.
        Pray(player, NeedOffering(player, slot).id);
        player.InventoryInCamp().Remove(slot);
        return new();
    }

    /// <summary>Spends a stone and leaves the equipment. For equipment of a tree the player needs no copy.</summary>
    public static P_SC_PrayItem_Ack PrayItem(Player player, P_CS_PrayItem_Req request)
    {
        // An equipID of 0 means that the request points at a stored piece, which must pass the
        // same checks as an offering. Any other id is looked up in the tables.
        var equipment = request.equipID == 0
            ? NeedOffering(player, StoredAt(request.equipBagType, request.equipBagIndex, request.equipBagPos)).getInfo()
            : NeedTreeEquipment(request.equipID);
        var stone = player.InventoryInCamp().Take(StoredAt(request.itemBagType, request.itemBagIndex, request.itemBagPos), count: 1);
        Refusal.Unless(PrayControl.isStone(stone, PrayControl.getStoneType(equipment)));
        Pray(player, equipment.id);
        return new();
    }

    /// <summary>The tutorial's prayer is free, and only possible as a character's first.</summary>
    public static P_SC_PrayGuide_Ack PrayGuide(Player player, P_CS_PrayGuide_Req _)
    {
        // Pray adds an entry for each new item id, so a single earlier prayer of any kind rules
        // this out.
        Refusal.If(player.Section<Prayers>().counts.Count > 0);
        var rule = EquipGeneraterRuleReader.getInstance().getItem((uint)Settings.guide_pray_item_generate_id);
        Pray(player, (uint)(rule ?? throw new Refusal()).itemID);
        return new();
    }

    private static void Pray(Player player, uint itemID)
    {
        var counts = player.Section<Prayers>().counts;
        // The first prayer with an item adds its entry with a count of 0, which is raised below.
        var prayed = counts.FindOrAdd(entry => entry.itemID == itemID, () => new PrayData { itemID = itemID });
        Refusal.If(prayed.count >= PrayControl.MAX_PRAY_CNT);
        prayed.count++;
    }

    /// <summary>
    /// Accepts only places in the bag or the warehouse, so equipment that is being worn can't be
    /// named in a request.
    /// </summary>
    private static Slot StoredAt(byte bagType, uint bagIndex, uint pos) =>
        (BAG_TYPE)bagType is BAG_TYPE.BT_BAG or BAG_TYPE.BT_WAREHOUSE ? new Slot(bagType, (int)bagIndex, (int)pos) : throw new Refusal();

    /// <summary>
    /// Returns the item only if the handbook lists it as unlocked and it is bound, not locked and
    /// not too grown; otherwise the request is refused.
    /// </summary>
    private static Item NeedOffering(Player player, Slot slot)
    {
        var item = player.Inventory.Need(slot);
        Refusal.Unless(HandBookControl.filterItem(item) && HandBookControl.isItemUnlocked(player.User.Section<HandBook>().words, item.id));
        Refusal.If(item.isLock || !item.isBind || PrayControl.isTooGrown(item));
        return item;
    }

    private static ItemInfo NeedTreeEquipment(uint itemID) =>
        ItemReader.getInstance().getItem(itemID) is { } item && PrayControl.getTalentTree(item) != 0
        && HandBookInfoReader.getInstance().getHandBookInfoByItemID(itemID) != null
            ? item
            : throw new Refusal();
}

[Record]
public sealed partial class Prayers
{
    /// <summary>
    /// Holds one entry per item id. Earned replays each entry: a count of 3 stands for the prayers
    /// 1, 2 and 3, and getPool names the pool that each of them pays into.
    /// </summary>
    public List<PrayData> counts = [];

    /// <summary>Returns the points that the prayers have earned for a pool.</summary>
    public int Earned(int pool) =>
        counts.Sum(prayed => Enumerable.Range(1, prayed.count).Count(number => PrayControl.getPool(prayed.itemID, number) == pool));
}
