/*
 * Shows the bag slots and the items of one bag, and turns gestures on them into item gestures and
 * the public callbacks. After init and open, setUpData or setupBagGrid draws everything, while
 * setupItemGrid switches the bag and redraws only its items; update then follows later changes.
 * m_unit is set by open and cleared by close, and without it the handlers for presses, double taps
 * and drops do nothing. m_currBagIndex survives close, so the selected bag is remembered for the
 * next opening.
 */
using System.Numerics;
using brav.audio;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>The hero's five bags and the items of the selected one. Include <c>@UI/VRK/Bag</c>, whose root carries it.</summary>
public sealed class BagItem : Component
{
    public const int BAG_LST_CNT = 5;
    /// <summary>
    /// The number of item widgets, not the size of a bag: setupItemGrid hides those whose position
    /// the bag doesn't have.
    /// </summary>
    public const int ITEM_LST_CNT = 24;

    public Action? onItemDragStart;
    public Action<Vector3>? onItemDragEnd;
    public Action? onClickBagSlot;
    public Action? onDoubleClickItemSlot;

    /// <summary>Called when a slot no longer shows the item that it showed before.</summary>
    public Action<BagItemSlot>? onItemGone;

    /// <summary>Whether an item's tip offers to share it in the chat.</summary>
    public bool Share;

    private BagSlot[] m_bagSlots = [];
    private BagItemSlot[] m_bagItemSlots = [];
    private BattleUnit? m_unit;
    private int m_currBagIndex;

    public bool isInited() => m_bagSlots.Length > 0;

    public void init(Node go)
    {
        m_bagSlots = go.numbered("Bag_Bg/Bag_Grid/Bag", BAG_LST_CNT, createBagSlot);
        m_bagItemSlots = go.numbered("Bag_Bg/Grid/Item", ITEM_LST_CNT, createItemSlot);
    }

    public void open(BattleUnit unit, bool draggable)
    {
        m_unit = unit;
        // The slots drop what they showed in an earlier opening, perhaps for another unit, before
        // anything new is drawn.
        foreach (var slot in m_bagItemSlots)
            slot.forget();
        setDraggable(draggable);
        unit.asHero().bag.refreshNewItems();
    }

    /// <summary>The grid ignores touches until it is opened again.</summary>
    public void close() => m_unit = null;

    public void setDraggable(bool draggable)
    {
        foreach (var slot in m_bagSlots)
            slot.setDraggable(draggable);
        foreach (var slot in m_bagItemSlots)
            slot.setDraggable(draggable);
    }

    /// <summary>
    /// Valid from 0 to 23 and only after init; before that the array is empty and any index throws.
    /// </summary>
    public BagItemSlot getItemSlot(int index) => m_bagItemSlots[index];

    public BagSlot getBagSlot(int index) => m_bagSlots[index];

    public int getCurrBagIndex() => m_currBagIndex;

    /// <summary>Selects a bag and redraws everything.</summary>
    public void setUpData(int bagIndex)
    {
        // An index out of range keeps the selection: with bag 2 selected, -1 and 5 leave it at 2,
        // while 4 selects bag 4.
        m_currBagIndex = bagIndex is >= 0 and < BAG_LST_CNT ? bagIndex : m_currBagIndex;
        setupBagGrid();
    }

    public void setupBagGrid()
    {
        if (m_unit?.asHero().bag is not { } bags)
            return;
        foreach (var slot in m_bagSlots)
        {
            // A place without a bag gives null, which empties the slot.
            slot.setData(bags.getBagByIndex(slot.getPos())?.fromItem);
            slot.setIsNew(bags.hasNewItem(slot.getPos()));
        }
        setupItemGrid(m_currBagIndex);
    }

    /// <summary>Shows the items of a bag; does nothing when the hero has no bag there.</summary>
    public void setupItemGrid(int bagIndex)
    {
        if (m_unit?.asHero().bag.getBagByIndex(bagIndex) is not { } bag)
            return;
        // The old slot is found through m_currBagIndex, so its light must go out before the index
        // is overwritten. If the same bag is chosen again, its slot goes off and on and ends up
        // lit.
        m_bagSlots[m_currBagIndex].highLight(false);
        m_currBagIndex = bagIndex;
        m_bagSlots[bagIndex].highLight(true);
        foreach (var slot in m_bagItemSlots)
        {
            // If the bag has positions 0 to 15, slots 16 to 23 are hidden. Hidden slots get no new
            // data, and update skips them too.
            slot.setActive(bag.hasPos(slot.getPos()));
            if (slot.activeSelf())
                slot.setData(bag.getItem(slot.getPos()));
        }
    }

    /// <summary>
    /// Shows what has changed without an event: a skill uses its item up only when it takes effect, and loot can come at any time.
    /// </summary>
    public void update()
    {
        if (m_unit?.asHero().bag is not { } bags || bags.getBagByIndex(m_currBagIndex) is not { } bag)
            return;
        // The list of new items has to be brought up to date before the loop asks for it, or the
        // marks would miss loot that has just arrived.
        bags.refreshNewItems();
        foreach (var slot in m_bagSlots)
            slot.setIsNew(bags.hasNewItem(slot.getPos()));
        foreach (var slot in m_bagItemSlots)
            if (slot.activeSelf())
                slot.follow(bag.getItem(slot.getPos()));
    }

    private BagSlot createBagSlot(Node go, int index)
    {
        var slot = index == 0 ? new NormalBagSlot(index, go) : new BagSlot(index, go);
        slot.whenDroppedOn(source => onDropOnBag(index, source));
        // When the drag moves on, the selected bag has to stay lit: with bag 1 selected, leaving
        // bag 3 turns its light off, leaving bag 1 doesn't.
        slot.onHoverItem = (_, _, isHover) => slot.highLight(isHover || index == m_currBagIndex);
        slot.onClick = _ => onClickBag(index);
        slot.onDoubleClick = _ =>
        {
            if (m_unit != null)
                BagUIUtils.BagSlotDoubleClick(slot, m_unit.handle);
        };
        return slot;
    }

    private BagItemSlot createItemSlot(Node go, int pos)
    {
        var slot = new BagItemSlot(pos, go);
        slot.whenDroppedOn(source => onDropOnItem(pos, source));
        slot.lightUpOnHover();
        slot.whenPressed(() => onPressItem(slot));
        slot.whenDoubleTapped(() => onDoubleClickItem(slot));
        // The callbacks are looked up when the gesture happens, so the owner can set or replace
        // them after init.
        slot.onDragStart = () => onItemDragStart?.Invoke();
        slot.onDragEnd = position => onItemDragEnd?.Invoke(position);
        slot.onItemGone = () => onItemGone?.Invoke(slot);
        return slot;
    }

    private void onClickBag(int index)
    {
        if (m_unit == null)
            return;
        UISfxModule.getInstance().playByName("pressBagItem");
        // If the hero has no bag there, the grid stays as it is, but the callback below still
        // runs.
        setupItemGrid(index);
        onClickBagSlot?.Invoke();
    }

    private void onPressItem(BagItemSlot slot)
    {
        if (m_unit == null)
            return;
        if (slot.getData() is { isNew: true } seen)
        {
            // Taking the item off the list of new ones can change the mark on its bag as well, so
            // the whole grid is redrawn and not just this slot.
            LocalPlayer.character?.newItemCtrl.pull(seen);
            setupBagGrid();
        }
        BagUIUtils.selectSlot(slot, SlotTipMode.of(Share), slot.getData(), m_unit.handle);
    }

    private void onDoubleClickItem(BagItemSlot slot)
    {
        if (m_unit == null)
            return;
        BagUIUtils.ItemSlotDoubleClick(slot, m_unit.handle);
        // Runs after the double tap has been handled, and for an empty slot too.
        onDoubleClickItemSlot?.Invoke();
    }

    /// <summary>
    /// toPos counts within the bag that is shown at the moment of the drop, so it's passed on
    /// together with m_currBagIndex.
    /// </summary>
    private void onDropOnItem(int toPos, DragDropItemData source)
    {
        if (m_unit == null)
            return;
        m_bagItemSlots[toPos].highLight(false);
        if (source.item is not { } item)
            return;
        switch (source.type)
        {
            case DragDropItemDataType.EquipSlot:
                ItemGestures.takeOff(m_unit, item, m_currBagIndex, toPos);
                break;
            // Outside the lobby no case matches a warehouse item, and the drop does nothing.
            case DragDropItemDataType.WareHouseItemSlot when m_unit.isInLobby():
                ItemGestures.takeFromWarehouse(item, m_currBagIndex, toPos);
                break;
            case DragDropItemDataType.BagItemSlot:
                ItemGestures.moveInsideBag(m_unit, item, m_currBagIndex, toPos);
                break;
        }
    }

    private void onDropOnBag(int index, DragDropItemData source)
    {
        if (m_unit == null)
            return;
        // Goes back to the state without hovering, by the same rule as onHoverItem: only the
        // selected bag stays lit.
        m_bagSlots[index].highLight(index == m_currBagIndex);
        if (source.item is not { } item)
            return;
        // Dragging a bag slot here exchanges the bags. Otherwise only items from the bag grid
        // count, and one with bagIndex 2 dropped on bag 2 stays where it is. Dropped on bag 3, it
        // moves there, unless it is a bag itself: then it's equipped at place 3 and not stored
        // inside.
        if (source.type == DragDropItemDataType.BagSlot)
            ItemGestures.exchangeBags(m_unit, item, index);
        else if (source.type != DragDropItemDataType.BagItemSlot || item.bagIndex == index)
            return;
        else if (item.isType(ITEM_TYPE.IT_BAG))
            ItemGestures.equipBag(m_unit, item, () => index);
        else
            ItemGestures.moveToBag(m_unit, item, index);
    }
}
