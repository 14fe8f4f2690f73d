using brav.vrk.account;
using static ProtoC.BAG_TYPE;

namespace brav.vrk.item;

/// <summary>
/// An item that the player has chosen. It can move before the request for it is sent: the bags are arranged, or an earlier
/// request is still under way. So create this at the first touch, and ask for the place only when it is needed.
/// </summary>
public sealed class ChosenItem
{
    private static readonly BAG_TYPE[] ANYWHERE = [BT_EQUIP, BT_BAG, BT_WAREHOUSE, BT_AMULET, BT_CHIP, BT_BAGLIST, BT_WAREHOUSEBAG];

    /// <summary>The item as it was. The hero's item objects are reused when items move or change.</summary>
    private readonly Item m_copy;

    private readonly BAG_TYPE[] m_containers;

    /// <param name="containers">Where the item has to be. It counts as gone anywhere else; by default it may be anywhere.</param>
    public ChosenItem(Item item, params BAG_TYPE[] containers) : this(containers) => m_copy = ProtoTypeClone(item);

    /// <inheritdoc cref="ChosenItem(Item, BAG_TYPE[])"/>
    public ChosenItem(string uuid, params BAG_TYPE[] containers) : this(containers) => m_copy = new Item { uuid = uuid };

    private ChosenItem(BAG_TYPE[] containers) => m_containers = containers.Length > 0 ? containers : ANYWHERE;

    public string uuid => m_copy.getUuid();

    /// <summary>A copy of the item as <see cref="locate"/> has found it.</summary>
    public Item found { get; private set; }

    public byte bagType { get; private set; }
    public int bagIndex => found.bagIndex;
    public int pos => found.pos;

    /// <summary>Returns the item as it is now, or null if the player no longer has it.</summary>
    public Item? find() => search().item;

    /// <summary>Finds out where the item is. Returns false if the player no longer has it.</summary>
    public bool locate()
    {
        if (search() is not (var type, { } item))
            return false;
        (bagType, found) = ((byte)type, ProtoTypeClone(item));
        return true;
    }

    private static IEnumerable<Item> itemsIn(BAG_TYPE type, BattleUnit hero, Account account) => type switch
    {
        BT_BAG => hero.asHero().bag.bags.present().SelectMany(static bag => bag.itemList.present()),
        BT_BAGLIST => hero.asHero().bag.bags.present().Select(static bag => bag.fromItem),
        BT_EQUIP => hero.equip.equips.present(),
        BT_WAREHOUSE => account.warehouseControl.items.present(),
        BT_WAREHOUSEBAG => account.warehouseControl.bags.present(),
        BT_AMULET => account.amuletControl.allAmulets(),
        BT_CHIP => account.amuletControl.allChips(),
        _ => [],
    };

    private (BAG_TYPE type, Item? item) search()
    {
        if (Cmd_Item.getLocalHero() is not { } hero || GameDataCenter.getInstance().currentAccount is not { } account)
            return default;
        foreach (var type in m_containers)
            if (itemsIn(type, hero, account).Where(isSame).MaxBy(likeness) is { } item)
                return (type, item);
        return default;
    }

    private bool isSame(Item item) => item.getUuid() == uuid && (uuid != "" || isEqual(item));

    /// <summary>
    /// What was found on this floor has no uuid yet. It is the same if it holds the same, and hasn't both moved and changed
    /// its count.
    /// </summary>
    private bool isEqual(Item item)
    {
        if (item.id != m_copy.id || likeness(item) == 0)
            return false;
        var other = ProtoTypeClone(item);
        (other.bagIndex, other.pos, other.count) = (m_copy.bagIndex, m_copy.pos, m_copy.count);
        return ProtoTypeEquals(other, m_copy);
    }

    /// <summary>Part of a stack that was dropped and picked up again can have the uuid of the rest.</summary>
    private int likeness(Item item) =>
        (item.count == m_copy.count ? 2 : 0) + ((item.bagIndex, item.pos) == (m_copy.bagIndex, m_copy.pos) ? 1 : 0);
}
