/*
 * Lays out the worn equipment in two columns and handles drags itself, but leaves presses and
 * double taps to the callbacks of the latest show call. These stay set after hide, so a detail has
 * to call show when it opens, or the slots would still react for the other one. setupEquipSlotGrid
 * redraws the slots and switches dragging off for a fiend.
 */
using Assets.Scripts.game;
using Engine;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>The ten equipment slots on both sides of the hero, which the normal detail and the soul altar share.</summary>
internal sealed class WornSlots
{
    private const int SLOTS_PER_SIDE = 5;

    private readonly BagUIData m_uiData;
    private readonly Node m_go;
    private readonly Node m_tipsAnchor;
    private readonly EquipSlot[] m_equipSlots;
    private Action<Item?>? m_onPress;
    private Action<Item>? m_onDoubleClick;

    public WornSlots(BagUIData uiData)
    {
        m_uiData = uiData;
        m_go = uiData.Node.Need("Normal");
        m_tipsAnchor = m_go.Need("Tips/Tips");
        m_equipSlots = [.. Enumerable.Range(0, BagEquip.EQUIP_LST_CNT).Select(createSlot)];
        var autoWearArea = m_go.Need<VRKUIDragDropContainer>("AutoWearEquipArea");
        autoWearArea.onDragDropItem = (_, dragged) => onAutoWearEquip(DragDropItemData.of(dragged));
    }

    public void show(BattleUnit hero, Action<Item?> onPress, Action<Item> onDoubleClick)
    {
        m_onPress = onPress;
        m_onDoubleClick = onDoubleClick;
        m_go.Active = true;
        // The slots are shared, so marks and highlights from the previous use are cleared here and
        // below.
        markSlotsFor(null);
        setupEquipSlotGrid(hero);
        foreach (var slot in m_equipSlots)
            slot.highLight(false);
    }

    public void hide() => m_go.Active = false;

    public void setupEquipSlotGrid(BattleUnit hero)
    {
        var isFiend = BattleUIUtils.isFiend(hero);
        foreach (var slot in m_equipSlots)
        {
            slot.setDraggable(!isFiend);
            slot.showWornBy(hero);
        }
    }

    /// <summary>Marks the slots that the item fits; null clears the marks.</summary>
    public void markSlotsFor(Item? item)
    {
        foreach (var slot in m_equipSlots)
            slot.setEffectActive(EquipControl.fitsSlot(slot.getEquipSlotType(), item));
    }

    /// <summary>
    /// The tip opens at a fixed anchor and not at the pressed slot. A null description becomes an
    /// empty text.
    /// </summary>
    public void showTip(Tip type, object? data, string? tipDesc) =>
        BagUIUtils.showTip(type, data, m_tipsAnchor.WorldPosition, m_uiData.m_hero, tipDesc ?? "");

    private EquipSlot createSlot(int pos)
    {
        // Positions 0 to 4 are on the left, the rest on the right, and node numbers restart on
        // each side: 7 gives "R" and 7 % 5 = 2, while the slot itself keeps position 7.
        var side = pos < SLOTS_PER_SIDE ? "L" : "R";
        var slot = new EquipSlot(pos, m_go.Need($"Equipment_Item_{side}/Grid/EquipmentSlot ({pos % SLOTS_PER_SIDE})"));
        slot.whenPressed(() =>
        {
            m_uiData.selectSlot(slot);
            // An empty slot passes null on, so the callback must accept it. The double tap below
            // calls its callback only with an item.
            m_onPress?.Invoke(slot.getData());
        });
        slot.onDoubleClick = _ =>
        {
            if (slot.getData() is { } item)
                m_onDoubleClick?.Invoke(item);
            m_uiData.setTutorialDirty();
        };
        slot.onHoverItem = (_, dragged, isHover) => onDragHoverEquip(slot, DragDropItemData.of(dragged), isHover);
        slot.whenDroppedOn(source => onDragDropEquipSlot(slot, source));
        slot.onDragEnd = _ => m_uiData.setTutorialDirty();
        return slot;
    }

    private void onDragHoverEquip(EquipSlot slot, DragDropItemData? source, bool isHover)
    {
        // A slot doesn't light up for its own item. Without drag data the left side is null, which
        // differs from the slot, so the highlight still follows isHover.
        if (source?.slot != slot && !BattleUIUtils.isFiend(m_uiData.m_hero))
            slot.highLight(isHover);
    }

    private void onDragDropEquipSlot(EquipSlot slot, DragDropItemData source)
    {
        if (m_uiData.m_hero is not { } hero || BattleUIUtils.isFiend(hero))
            return;
        // Cleared before the item is checked, so the light from hovering goes out even if the drop
        // changes nothing. A fiend's slots aren't lit on hover, so the return above can skip this.
        slot.highLight(false);
        if (source.item is not { } item)
            return;
        if (source.type == DragDropItemDataType.EquipSlot)
            ItemGestures.exchangeEquip(hero, item, slot.getPos());
        if (source.type != DragDropItemDataType.BagItemSlot)
            return;
        // An exchange goes by exact position, wearing by slot type. The method itself is passed,
        // not its result, so wear can ask for the type when it needs it.
        ItemGestures.wear(hero, item, slot.getEquipSlotType);
        if (hero.isInLobby())
            reportGuideWearWeapon();
    }

    private void onAutoWearEquip(DragDropItemData? source)
    {
        // A drop on this area names no slot, so autoWearEquip gets just the item.
        if (source is { type: DragDropItemDataType.BagItemSlot, item: { } item })
            m_uiData.autoWearEquip(item);
    }

    private static void reportGuideWearWeapon()
    {
        if (LocalPlayer.nerverEnterHole)
            ReportUtils.ReportInfo("Lobby wear default weapon");
    }
}
