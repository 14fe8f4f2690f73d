namespace LocalServer.Game;

/// <summary>
/// A character's bags and equipment, and its user's warehouse, amulets and chips. Every change raises the item
/// version and reaches the client twice: as a notice for the account and as an action for the hero.
/// </summary>
public sealed partial class Inventory(Player player)
{
    /// <inheritdoc cref="GameServer.IsPlain"/>
    internal bool IsPlain => player.Game.IsPlain;

    /// <summary>The <c>itemVersion</c> for an answer. Read it after the last change.</summary>
    public int Version => player.Detail.itemVersion;

    /// <summary>Returns the stored item or null. After changing it, <see cref="Put"/> it back to tell the client.</summary>
    public Item? Find(Slot slot) => Entries(slot.Type).Find(entry => IsAt(entry, slot))?.item;

    /// <summary>Returns the item in a slot. Refuses the request if it is empty or the item's uuid differs.</summary>
    public Item Need(Slot slot, string? uuid = null, int code = Refusal.Failed) =>
        Find(slot) is { } item && (uuid == null || item.getUuid() == uuid) ? item : throw new Refusal(code);

    /// <summary>Returns the items in one kind of container, ordered by slot.</summary>
    public List<Item> In(BAG_TYPE type) =>
    [
        .. Entries(type).Where(entry => entry.bagType == (byte)type).Select(entry => entry.item)
            .OrderBy(item => item.bagIndex).ThenBy(item => item.pos),
    ];

    /// <summary>Replaces the slot's content with a copy of the item. Null or a count of 0 empties the slot.</summary>
    public void Put(Slot slot, Item? item)
    {
        var stored = Store(slot, item);
        var (type, version) = ((byte)slot.Type, ++player.Detail.itemVersion);
        player.Send(stored == null
            ? new P_SC_DeleteItem_Ntf { bagType = type, bagIndex = slot.BagIndex, pos = slot.Pos, itemVersion = version }
            : new P_SC_UpdateItem_Ntf { bagType = type, item = stored, itemVersion = version });
        player.Act(ActionType.AT_SERVER_UPDATE_UNIT_ITEM, new ProtoC.Action.BODY.ServerUpdateUnitItem
        {
            bagType = type,
            item = stored ?? MovedTo(slot, Item.EmptyItem),
            itemVersion = version,
        });
        if (stored != null && slot.Type == BAG_TYPE.BT_BAG)
            player.Game.Raise(new ItemPlaced(player, stored));
    }

    public void Remove(Slot slot) => Put(slot, null);

    /// <summary>Removes part of a stack and returns it. Refuses the request if the stack is too small.</summary>
    public Item Take(Slot slot, int count, int code = Refusal.Failed)
    {
        var stack = Need(slot, code: code);
        Refusal.Unless(count > 0 && count <= stack.count, code);
        var taken = ProtoTypeClone(stack);
        taken.count = (uint)count;
        stack.count -= (uint)count;
        Put(slot, stack);
        return taken;
    }

    /// <summary>Like <see cref="Put"/>, but without notifying the client. Returns the stored copy.</summary>
    internal Item? Store(Slot slot, Item? item)
    {
        var entries = Entries(slot.Type);
        entries.RemoveAll(entry => IsAt(entry, slot));
        if (item is not { count: > 0 })
            return null;

        var stored = MovedTo(slot, ProtoTypeClone(item));
        if (stored.getUuid() == "")
            stored.uuid = ItemFactory.NewUuid();
        entries.Add(new StoredItems.Entry { bagType = (byte)slot.Type, item = stored });
        return stored;
    }

    private static bool IsAt(StoredItems.Entry entry, Slot slot) => new Slot(entry.bagType, entry.item.bagIndex, entry.item.pos) == slot;

    private static Item MovedTo(Slot slot, Item item)
    {
        (item.bagIndex, item.pos) = (slot.BagIndex, slot.Pos);
        return item;
    }

    private List<StoredItems.Entry> Entries(BAG_TYPE type) => type is BAG_TYPE.BT_BAG or BAG_TYPE.BT_EQUIP or BAG_TYPE.BT_BAGLIST
        ? player.Section<StoredItems>().entries
        : player.User.Section<StoredItems>().entries;
}
