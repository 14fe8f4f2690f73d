using brav.vrk.battle.logic.warehouse;
using brav.vrk.item;
using brav.vrk.item.command;
using static ProtoC.BAG_TYPE;

namespace game.ui.uidata.bag;

/// <summary>
/// Builds the batch of moves for one gesture in the camp. <see cref="send"/> has it built just before it is sent. Each of the
/// other methods checks one move against the client's inventory and adds it if it passes. Outside the bags, the bag index
/// is -1.
/// </summary>
public static partial class MoveItemCommandUtils
{
    private const int NOWHERE = ItemPlaces.NOWHERE;

    private static readonly List<MoveItemData> m_moveItemDataList = [];

    public static void bagToBag(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        add(check(hero, new(BT_BAG, fromBagIndex, fromPos), new(BT_BAG, toBagIndex, toPos)));

    public static void bagToBagList(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos)
    {
        if (check(hero, new(BT_BAG, fromBagIndex, fromPos), new(BT_BAGLIST, toBagIndex, toPos)) is not { } move)
            return;
        var code = hero.asHero().bag.checkEquipBag(move.item, toPos);
        if (code == BagControl.BagErrorCode.OK)
            add(move);
        else
            BagUIUtils.toast(code);
    }

    public static void bagListToBagList(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        add(check(hero, new(BT_BAGLIST, fromBagIndex, fromPos), new(BT_BAGLIST, toBagIndex, toPos)));

    public static void bagToWarehouse(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        add(check(hero, new(BT_BAG, fromBagIndex, fromPos), new(BT_WAREHOUSE, toBagIndex, toPos)));

    public static void warehouseToWarehouse(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        add(check(hero, new(BT_WAREHOUSE, fromBagIndex, fromPos), new(BT_WAREHOUSE, toBagIndex, toPos)));

    public static void warehouseToBag(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos)
    {
        if (check(hero, new(BT_WAREHOUSE, fromBagIndex, fromPos), new(BT_BAG, toBagIndex, toPos)) is not { } move)
            return;
        if (canCarry(hero, move))
            add(move);
        else
            BagUIUtils.toast(BagControl.BagErrorCode.ErrorOverCarryCount);
    }

    public static void bagToWarehouseBag(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        addWarehouseBag(check(hero, new(BT_BAG, fromBagIndex, fromPos), new(BT_WAREHOUSEBAG, toBagIndex, toPos)));

    public static void warehouseToWarehouseBag(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        addWarehouseBag(check(hero, new(BT_WAREHOUSE, fromBagIndex, fromPos), new(BT_WAREHOUSEBAG, toBagIndex, toPos)));

    public static void amuletMove(BattleUnit hero, int fromPos, int toPos) =>
        add(check(hero, new(BT_AMULET, NOWHERE, fromPos), new(BT_AMULET, NOWHERE, toPos)));

    public static void chipMove(BattleUnit hero, int fromPos, int toPos) =>
        add(check(hero, new(BT_CHIP, NOWHERE, fromPos), new(BT_CHIP, NOWHERE, toPos)));

    /// <summary>Queues a batch. If the item has left its container by the time that it can be sent, nothing happens.</summary>
    /// <param name="addMoves">Adds the moves; the item's place is known then.</param>
    public static void send(ChosenItem item, Action<BattleUnit> addMoves) => Requests.send(new StartMoveMultiItemCommand(
        hero =>
        {
            m_moveItemDataList.Clear();
            addMoves(hero);
            return [.. m_moveItemDataList];
        },
        item));

    private static void addWarehouseBag(Move? move)
    {
        if (move == null || LocalPlayer.account is not { } account)
            return;
        var code = account.warehouseControl.checkEquipBag(move.item, move.to.pos);
        if (code == WareHouseErrorCode.OK)
            add(move);
        else
            BagUIUtils.toast(code);
    }

    private static void add(Move? move)
    {
        if (move != null)
            add(move.from, move.to);
    }

    private static void add(Place from, Place to) =>
        m_moveItemDataList.Add(new MoveItemData((byte)from.type, from.bagIndex, from.pos, (byte)to.type, to.bagIndex, to.pos));

    /// <summary>
    /// Returns null when the source is empty or the target itself, or when either item may not go where the move would take it.
    /// </summary>
    private static Move? check(BattleUnit hero, Place from, Place to)
    {
        if (from == to || getItem(hero, from) is not { } item || !mayEnter(item, to.type))
            return null;
        to = resolve(hero.asHero().bag, to);
        var displaced = getItem(hero, to);
        return isBottle(item) || displaced == null || mayEnter(displaced, from.type) ? new Move(from, to, item, displaced) : null;
    }

    /// <summary>Whether the hero may carry what the move brings into its bags. The server refuses any more.</summary>
    private static bool canCarry(BattleUnit hero, Move move)
    {
        var (item, info) = (move.item, move.item.getInfo());
        if (info.isPile == 0 || info.carryCount < 0)
            return true;
        var count = item.count;
        if (ItemStacks.canPile(item, move.displaced) && move.displaced!.count < info.pileCount)
            count = Math.Min(count, info.pileCount - move.displaced.count);
        return hero.asHero().bag.getItemSum(item.id) + count <= info.carryCount;
    }

    /// <summary>Replaces a bag index or position of -1 with the first free one.</summary>
    private static Place resolve(BagControl bags, Place place)
    {
        if (place.type != BT_BAG)
            return place;
        if (place.bagIndex != NOWHERE)
            return place.pos == NOWHERE
                ? place with { pos = bags.getBagByIndex(place.bagIndex)?.findEmptyPos() ?? NOWHERE }
                : place;
        bags.getSparePos(out var bagIndex, out var pos);
        return new Place(BT_BAG, bagIndex, pos);
    }

    private static bool mayEnter(Item item, BAG_TYPE type)
    {
        if (type == BT_WAREHOUSE && !item.isBind)
            return false;
        return isBottle(item) ? type == BT_BAG : !item.isSelected;
    }

    private static bool isBottle(Item item) => (ITEM_TYPE)item.type is ITEM_TYPE.IT_MAGICBOTTLE or ITEM_TYPE.IT_CURSEBOTTLE;

    private static Item? getItem(BattleUnit hero, Place place) => place.pos == NOWHERE ? null : place.type switch
    {
        BT_BAG => hero.asHero().bag.findItem(place.bagIndex, place.pos),
        BT_EQUIP => hero.equip.getEquip((EQUIP_SLOT_TYPE)place.pos),
        BT_BAGLIST => hero.asHero().bag.getBagByIndex(place.pos)?.fromItem,
        BT_WAREHOUSE => LocalPlayer.account?.warehouseControl.findItemByPos(place.pos),
        BT_WAREHOUSEBAG => LocalPlayer.account?.warehouseControl.findBagByPos(place.pos),
        BT_AMULET => LocalPlayer.account?.amuletControl.findAmuletItemByPos(place.pos),
        BT_CHIP => LocalPlayer.account?.amuletControl.findChipItemByPos(place.pos),
        _ => throw new ArgumentOutOfRangeException(nameof(place)),
    };

    private readonly record struct Place(BAG_TYPE type, int bagIndex, int pos);

    /// <param name="displaced">The item at the target, which travels to the source.</param>
    private sealed record Move(Place from, Place to, Item item, Item? displaced);
}
