/*
 * Shows what the unit given to open wears, and turns presses, double taps and drops into tips,
 * events and item gestures. init must create the slots first; open only stores the unit and the
 * drag setting, so setupEquipSlotGrid has to follow for anything to be drawn. m_unit is also the
 * switch for input: while it's null, a drop does no more than clear the highlight.
 */
using brav.vrk.battle.logic.bags.e;
using brav.vrk.item;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>The ten worn pieces as a compact grid. Include <c>@UI/VRK/BagEquip</c>, whose root carries it.</summary>
public sealed class BagEquip : Component
{
    public const int EQUIP_LST_CNT = 10;

    /// <summary>Whether an item's tip offers to share it in the chat.</summary>
    public bool Share;

    /// <summary>
    /// Empty until init has run, which is what isInited tests; loops over it do nothing until then.
    /// </summary>
    private EquipSlot[] m_equipSlots = [];
    private BattleUnit? m_unit;

    public bool isInited() => m_equipSlots.Length > 0;

    public void init(Node go) =>
        m_equipSlots = go.numbered("Grid/EquipmentSlot", EQUIP_LST_CNT, createSlot);

    public void open(BattleUnit unit, bool draggable)
    {
        m_unit = unit;
        setDraggable(draggable);
    }

    /// <summary>The grid ignores touches until it is opened again.</summary>
    public void close() => m_unit = null;

    public void setDraggable(bool draggable)
    {
        foreach (var slot in m_equipSlots)
            slot.setDraggable(draggable);
    }

    /// <param name="isFirst">Also clears the highlights.</param>
    public void setupEquipSlotGrid(bool isFirst)
    {
        // A closed grid isn't cleared and keeps what it showed last.
        if (m_unit == null)
            return;
        foreach (var slot in m_equipSlots)
        {
            slot.showWornBy(m_unit);
            if (isFirst)
                slot.highLight(false);
        }
    }

    private EquipSlot createSlot(Node go, int pos)
    {
        var slot = new EquipSlot(pos, go);
        slot.whenDroppedOn(source => onDrop(slot, source));
        slot.lightUpOnHover();
        slot.whenPressed(() =>
        {
            // The unit is read when the press happens, not when the slot is created, so the same
            // slots serve whichever unit was opened last.
            if (m_unit != null)
                BagUIUtils.selectSlot(slot, SlotTipMode.of(Share), slot.getData(), m_unit.handle);
        });
        slot.onDragStart = BagUIUtils.hideTip;
        slot.onDoubleClick = _ => onDoubleClick(slot);
        return slot;
    }

    private void onDoubleClick(EquipSlot slot)
    {
        if (m_unit is not { } unit)
            return;
        // The handle goes along with the slot to tell listeners whose equipment was tapped.
        EventModule.raise<BagEquipSlotDoubleClickEvent>(e => (e.selectedSlot, e.handle) = (slot, unit.handle));
        // Redrawn once the event has been raised; highlights stay because isFirst is false.
        setupEquipSlotGrid(isFirst: false);
    }

    private void onDrop(EquipSlot slot, DragDropItemData source)
    {
        // Done before the checks, so the light goes out even if the grid is closed or the unit is
        // dead.
        slot.highLight(false);
        if (m_unit == null || m_unit.isDead() || source.item is not { } item)
            return;
        switch (source.type)
        {
            case DragDropItemDataType.EquipSlot:
                ItemGestures.exchangeEquip(m_unit, item, slot.getPos());
                break;
            case DragDropItemDataType.WareHouseItemSlot:
                // BagItem passes a bag index here; a worn slot lies in no bag, so NOWHERE takes
                // that place.
                ItemGestures.takeFromWarehouse(item, ItemPlaces.NOWHERE, slot.getPos());
                break;
            case DragDropItemDataType.BagItemSlot:
                ItemGestures.wear(m_unit, item, slot.getEquipSlotType);
                break;
        }
    }
}
