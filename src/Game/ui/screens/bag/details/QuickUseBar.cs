/*
 * Builds one widget per quick-use position and turns its gestures into bag commands or item
 * gestures. The gesture handlers don't write to a slot's data themselves: what a slot shows comes
 * from setupItemQuickUseGrid, which reads the hero's bag again. onChanged redraws that way and
 * then selects the slot concerned.
 */
using Engine;

namespace game.ui.uidata.bag;

/// <summary>The quick-use slots. A slot is emptied by a double tap, or by dragging its item onto nothing.</summary>
internal sealed class QuickUseBar
{
    private readonly BagUIData m_uiData;
    private readonly Node m_go;

    public QuickUseBar(BagUIData uiData, Node go)
    {
        m_uiData = uiData;
        m_go = go;
        // A slot's place in this array is also the number in its node's name and the index sent
        // with its commands, which lets onChanged find it by index.
        slots = [.. Enumerable.Range(0, BagControl.ITEMQUICKUSESLOT_CNT).Select(createSlot)];
    }

    public UIItemQuickUseSlot[] slots { get; }

    /// <summary>Returns false for an item that can't be used from a quick-use slot.</summary>
    public static bool tryEquip(Item? item, int slotIndex)
    {
        // A null item makes the call yield null, which is not true, so it's refused like an
        // unusable one.
        if (item?.canQuickUse() != true)
            return false;
        ItemGestures.putOnQuickUseBar(item, slotIndex);
        return true;
    }

    public void setActive(bool active) => m_go.Active = active;

    public void setupItemQuickUseGrid(BattleUnit hero)
    {
        foreach (var slot in slots)
            slot.setData(hero.asHero().bag.getItemQuickUseSlot(slot.getPos()));
    }

    public void update()
    {
        foreach (var slot in slots)
            slot.update();
    }

    public void onChanged(int slotIndex)
    {
        m_uiData.clearPendingOperation();
        // The ! only silences the compiler, so the screen must have a hero when this is called.
        setupItemQuickUseGrid(m_uiData.m_hero!);
        // An index outside the bar, such as -1, yields null: the grid is redrawn but nothing gets
        // selected.
        if (slots.ElementAtOrDefault(slotIndex) is { } slot)
            m_uiData.selectSlot(slot);
    }

    private UIItemQuickUseSlot createSlot(int index)
    {
        var slot = new UIItemQuickUseSlot(index, m_go.Need($"Grid/Slot ({index})"));
        slot.whenDroppedOn(source => onDragDropItemQuickUseSlot(index, source));
        slot.onDropOnEmpty = () => BagCommand.sendEquipSkillItemCommand(m_uiData.getCurrBagIndex(), index);
        slot.onClick = _ => m_uiData.selectSlot(slot);
        slot.onDoubleClick = _ => BagCommand.sendRemoveSkillItemCommand(m_uiData.m_battle, index);
        return slot;
    }

    private static void onDragDropItemQuickUseSlot(int target, DragDropItemData source)
    {
        // Dragging quick-use slot 2 onto slot 0 swaps them by sending 2 and 0. Sources of other
        // kinds are ignored.
        if (source is { type: DragDropItemDataType.BagItemSlot, item: { } item })
            ItemGestures.putOnQuickUseBar(item, target);
        else if (source.type == DragDropItemDataType.ItemQuickUseSlot)
            BagCommand.sendExchangeSkillItemCommand(source.index, target);
    }
}
