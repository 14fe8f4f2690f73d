/*
 * Queues moves into, out of and between the equipment slots, along with the take-offs that a
 * change forces on other slots. The entry points build a Move with check, which returns null
 * without a message when the basic rules forbid it; the equipment rules come next, and in
 * addWearing and addTakingOff a refusal shows a toast. Take-offs go into the batch ahead of the
 * move that needs them. All of this only appends to the shared list m_moveItemDataList, so it
 * belongs inside the callback given to send, which clears the list first.
 */
using brav.audio;
using static ProtoC.BAG_TYPE;
using static ProtoC.EquipControl;

namespace game.ui.uidata.bag;

// Moves to and from the equipment slots, and the take-offs that they make necessary.
public static partial class MoveItemCommandUtils
{
    public static void bagToEquip(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        addWearing(hero, check(hero, new(BT_BAG, fromBagIndex, fromPos), new(BT_EQUIP, toBagIndex, toPos)), toBagIndex);

    /// <summary>
    /// The bag index for the wear check comes in separately as currentBagIndex, since toBagIndex
    /// describes only the target place.
    /// </summary>
    public static void warehouseToEquip(
        BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos, int currentBagIndex) =>
        addWearing(
            hero, check(hero, new(BT_WAREHOUSE, fromBagIndex, fromPos), new(BT_EQUIP, toBagIndex, toPos)), currentBagIndex);

    public static void equipToEquip(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos)
    {
        if (hero.equip.checkExchangeEquipSlotsEnable((EQUIP_SLOT_TYPE)fromPos, (EQUIP_SLOT_TYPE)toPos))
            add(check(hero, new(BT_EQUIP, fromBagIndex, fromPos), new(BT_EQUIP, toBagIndex, toPos)));
    }

    public static void equipToBag(BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos) =>
        addTakingOff(hero, check(hero, new(BT_EQUIP, fromBagIndex, fromPos), new(BT_BAG, toBagIndex, toPos)), toBagIndex);

    public static void equipToWarehouse(
        BattleUnit hero, int fromBagIndex, int fromPos, int toBagIndex, int toPos, int curBagIndex) =>
        addTakingOff(hero, check(hero, new(BT_EQUIP, fromBagIndex, fromPos), new(BT_WAREHOUSE, toBagIndex, toPos)), curBagIndex);

    private static void addWearing(BattleUnit hero, Move? move, int currentBagIndex)
    {
        if (move == null)
            return;
        // The check takes the slot by reference and may change it, so the move queued at the end
        // uses this variable and not the original move.to.pos.
        var slot = (EQUIP_SLOT_TYPE)move.to.pos;
        List<EQUIP_SLOT_TYPE> takeOffSlotList = [];
        var code = hero.equip.checkWearEquip(ref slot, takeOffSlotList, move.item, currentBagIndex);
        if (code != WearErrorCode.OK)
        {
            UISfxModule.getInstance().playByName("denyEquip");
            BagUIUtils.toast(code);
            return;
        }
        UISfxModule.getInstance().playByName("changeEquip");
        // The source position becomes free only if it is in a bag and no worn item travels back to
        // it. A move from the warehouse frees no bag position.
        var vacatesBagPosition = move.from.type == BT_BAG && move.displaced == null;
        addTakeOffs(hero, takeOffSlotList, slot, vacatesBagPosition ? move.from : null);
        add(move.from, move.to with { pos = (int)slot });
    }

    private static void addTakingOff(BattleUnit hero, Move? move, int currentBagIndex)
    {
        if (move == null)
            return;
        var slot = (EQUIP_SLOT_TYPE)move.from.pos;
        List<EQUIP_SLOT_TYPE> takeOffSlotList = [];
        // An item at the target would be put on in exchange, so it must pass the wear rules before
        // the worn one is tested for removal. With a free target only the removal is tested.
        var code = move.displaced == null
            ? WearErrorCode.OK
            : checkSwapIn(hero.equip, slot, takeOffSlotList, move.displaced, currentBagIndex);
        if (code == WearErrorCode.OK)
            code = hero.equip.checkTakeOffEquip(slot);
        if (code != WearErrorCode.OK)
        {
            BagUIUtils.toast(code);
            return;
        }
        addTakeOffs(hero, takeOffSlotList, slot, replacement: null);
        add(move);
    }

    /// <summary>
    /// The exchange puts the item in exactly this slot, so it must fit there. A different slot
    /// chosen by checkWearEquip stays in the local parameter and doesn't reach the caller.
    /// </summary>
    private static WearErrorCode checkSwapIn(
        EquipControl equip, EQUIP_SLOT_TYPE slot, List<EQUIP_SLOT_TYPE> takeOffSlotList, Item item, int bagIndex) =>
        equip.checkVaildSlot(slot, item)
            ? equip.checkWearEquip(ref slot, takeOffSlotList, item, bagIndex)
            : WearErrorCode.ErrorSlot;

    /// <summary>Sends what is worn in the other affected slots to the bags, each piece to a position of its own.</summary>
    /// <param name="replacement">The position for the first piece; the others get free ones.</param>
    private static void addTakeOffs(
        BattleUnit hero, List<EQUIP_SLOT_TYPE> takeOffSlotList, EQUIP_SLOT_TYPE wornSlot, Place? replacement)
    {
        // The move itself deals with wornSlot, and an empty slot has nothing to send.
        var slots = takeOffSlotList.Where(slot => slot != wornSlot && hero.equip.getEquip(slot) != null);
        var places = freePlaces(hero.asHero().bag);
        // With slots 4 and 5 to clear, a replacement at position 3 and the first free position at
        // 7, slot 4 goes to 3 and slot 5 to 7. The replacement is still occupied now, so
        // freePlaces doesn't offer it a second time.
        foreach (var (slot, place) in slots.Zip(replacement is { } first ? places.Prepend(first) : places))
            add(new Place(BT_EQUIP, NOWHERE, (int)slot), place);
    }

    private static IEnumerable<Place> freePlaces(BagControl bags) =>
        from bagIndex in Enumerable.Range(0, BagControl.BAG_CNT)
        from pos in Enumerable.Range(0, bags.getBagByIndex(bagIndex)?.getMaxCount() ?? 0)
        where bags.findItem(bagIndex, pos) == null
        select new Place(BT_BAG, bagIndex, pos);
}
