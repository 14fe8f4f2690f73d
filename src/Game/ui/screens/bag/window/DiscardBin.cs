/*
 * Turns an item dragged onto the bin into a discard. The drop handler accepts only equipment and
 * bag slots, checkDiscard can refuse the item, and drop then runs at once or from a dialog's
 * callback. A ChosenItem carries the choice across the dialog, and drop looks the item up again
 * before acting. Hovering and setActive both set the sprites' brightness.
 */
using brav.vrk.item;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>Discards the carried or worn item that is dropped on it.</summary>
internal sealed class DiscardBin
{
    private const float HOVER_BRIGHTNESS = 1.67f;

    private readonly Node m_go;
    private readonly List<Sprite> m_sprites = [];
    private readonly Color m_baseColor;
    private readonly DivideTips m_countPicker;

    public DiscardBin(Node go, DivideTips countPicker)
    {
        m_go = go;
        m_countPicker = countPicker;
        go.GetAllBelow(m_sprites);
        // Each brightness is worked out from this colour, not from the current one, so repeated
        // hovers don't add up. All sprites get the first one's colour, or white if there are none.
        m_baseColor = m_sprites.FirstOrDefault()?.Color ?? Color.White;
        var container = go.Need<VRKUIDragDropContainer>();
        container.onDragDropItem = (_, dragged) =>
        {
            if (takes(dragged))
                onDiscardItem(DragDropItemData.of(dragged)?.item);
        };
        container.onDragHoverItem = (_, dragged, isHover) =>
        {
            if (takes(dragged))
                setBrightness(isHover ? HOVER_BRIGHTNESS : 1);
        };
    }

    public void setActive(bool active)
    {
        // A repeated call on a visible bin leaves its hover highlight alone.
        if (active && !m_go.Active)
            setBrightness(1);
        m_go.Active = active;
    }

    public void hideCountPicker() => m_countPicker.hide();

    private static bool takes(VRKUIDragDropItem dragged) =>
        DragDropItemData.of(dragged) is { type: DragDropItemDataType.EquipSlot or DragDropItemDataType.BagItemSlot };

    private void setBrightness(float ratio)
    {
        foreach (var sprite in m_sprites)
            sprite.Color = UISpriteUtils.setBrightness(m_baseColor, ratio);
    }

    private void onDiscardItem(Item? item)
    {
        if (item == null || LocalPlayer.hero is not { } hero || !checkDiscard(hero, item))
            return;
        ChosenItem asked = new(item, isWorn(item) ? BAG_TYPE.BT_EQUIP : BAG_TYPE.BT_BAG);
        var all = item.count;
        // A bound stack is confirmed and goes whole: 20 bound pieces skip the count picker, 20
        // unbound ones open it, and a single unbound piece goes without a question.
        if (item.isBind)
            CommitTip.confirm(
                isWorn(item) ? BagStringTable.BagUIData_ConfirmDiscardBindEquip : BagStringTable.BagUIData_ConfirmDiscardBindItem,
                () => drop(asked, all));
        else if (all > 1)
            m_countPicker.show(ProtoTypeClone(item), count => drop(asked, count));
        else
            drop(asked, 1);
    }

    private static bool checkDiscard(BattleUnit hero, Item item)
    {
        if (hero.isNoviceWithout(TUTORIAL_FLAG.TF_NOVICE))
        {
            Toast.low(BagStringTable.BagUIData_NewPlayerGuidanceStageCanNotDiscard);
            return false;
        }
        // Only a worn item's pos is read as an equipment slot, so a carried item skips the
        // take-off check.
        var takeOff = isWorn(item) ? hero.equip.checkTakeOffEquip((EQUIP_SLOT_TYPE)item.pos) : EquipControl.WearErrorCode.OK;
        if (takeOff == EquipControl.WearErrorCode.OK)
            return BagUIUtils.checkItemAbandon(item, ItemAbandonType.Drop);
        BagUIUtils.toast(takeOff);
        return false;
    }

    /// <summary>Does nothing if the item is gone since the dialog was opened.</summary>
    private static void drop(ChosenItem asked, uint count)
    {
        // The stack may have shrunk behind the dialog: 5 chosen with 3 left drops 3.
        if (LocalPlayer.hero is { } hero && asked.find() is { } item)
            ItemGestures.dropItem(hero, item, Math.Min(count, item.count));
    }

    private static bool isWorn(Item item) => item.bagIndex < 0;
}
