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
        m_baseColor = m_sprites.FirstOrDefault()?.Color ?? Color.White;
        var container = go.Need<VRKUIDragDropContainer>();
        container.onDragDropItem = (_, dragged) => onDiscardItem(itemOf(dragged));
        container.onDragHoverItem = (_, dragged, isHover) => onBinHoverItem(itemOf(dragged), isHover);
    }

    public void setActive(bool active)
    {
        if (active && !m_go.Active)
            setBrightness(1);
        m_go.Active = active;
    }

    public void hideCountPicker() => m_countPicker.hide();

    private static Item? itemOf(VRKUIDragDropItem dragged) =>
        DragDropItemData.of(dragged) is { type: DragDropItemDataType.EquipSlot or DragDropItemDataType.BagItemSlot } source
            ? source.item
            : null;

    private void onBinHoverItem(Item? item, bool isHover)
    {
        if (item != null)
            setBrightness(isHover ? HOVER_BRIGHTNESS : 1);
    }

    private void setBrightness(float ratio)
    {
        foreach (var sprite in m_sprites)
            sprite.Color = UISpriteUtils.setBrightness(m_baseColor, ratio);
    }

    private void onDiscardItem(Item? item)
    {
        if (item == null || LocalPlayer.hero is not { } hero || !checkDiscard(hero, item))
            return;
        var asked = ProtoTypeClone(item);
        if (item.isBind)
            confirm(asked);
        else if (item.count > 1)
            m_countPicker.show(asked, count => drop(asked, count));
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
        var takeOff = isWorn(item) ? hero.equip.checkTakeOffEquip((EQUIP_SLOT_TYPE)item.pos) : EquipControl.WearErrorCode.OK;
        if (takeOff == EquipControl.WearErrorCode.OK)
            return BagUIUtils.checkItemAbandon(item, ItemAbandonType.Drop);
        BagUIUtils.toast(takeOff);
        return false;
    }

    private static void confirm(Item item) => CommitTip.confirm(
        isWorn(item) ? BagStringTable.BagUIData_ConfirmDiscardBindEquip : BagStringTable.BagUIData_ConfirmDiscardBindItem,
        () => drop(item, item.count));

    /// <summary>Does nothing if the position got another item while the dialog was open.</summary>
    private static void drop(Item asked, uint count)
    {
        if (LocalPlayer.hero is not { } hero)
            return;
        var item = isWorn(asked)
            ? hero.equip.getEquip((EQUIP_SLOT_TYPE)asked.pos)
            : hero.asHero().bag.findItem(asked.bagIndex, asked.pos);
        if (item?.id == asked.id && item.getUuid() == asked.getUuid())
            ItemGestures.dropItem(hero, item, Math.Min(count, item.count));
    }

    private static bool isWorn(Item item) => item.bagIndex < 0;
}
