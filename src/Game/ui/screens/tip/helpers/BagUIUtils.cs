using System.Numerics;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.item;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Item helpers that all screens share: tips, slot selection, texts, costs and checks.</summary>
public static partial class BagUIUtils
{
    private const float SMALLEST_VISIBLE_SCALE = 0.0001f;

    private static TipUIData? tipScreen => TipInfoModule.getInstance().getUIData<TipUIData>();

    /// <summary>Shows one tip in place of all others.</summary>
    /// <param name="data">The panel's data; null only hides the current tip.</param>
    /// <param name="position">The middle of the tip's upper edge, in world space.</param>
    /// <param name="tipDesc">A hint at the end of an equipment tip.</param>
    public static void showTip(Tip type, object? data, Vector3 position, BattleUnit? unit = null, string? tipDesc = "") =>
        tipScreen?.showTip(type, data, position, unit, tipDesc);

    public static void showItemTip(Item item, Vector3 position, BattleUnit? unit = null, string? tipDesc = "")
    {
        if (item.isType(ITEM_TYPE.IT_EQUIP))
            showTip(Tip.Equip, item, position, unit, tipDesc);
        else
            showTip(Tip.Item, item.getInfo(), position, unit, tipDesc);
    }

    public static void hideTip() => tipScreen?.hideAllTips();

    public static Tip? getShownTip() => tipScreen?.shownTip;

    /// <summary>Whether the player's last touch was on a tip.</summary>
    public static bool isTipTouched() => tipScreen is { } screen && Touches.Selected?.IsBelow(screen.Node) == true;

    /// <summary>Shows or hides the share button of the tip that was just shown.</summary>
    public static void showTipShare(bool isShown) => tipScreen?.showShare(isShown);

    /// <summary>Offers to compare the tip's item with the one that the local unit wears in that slot.</summary>
    public static void showTipCompare(Item? item, BattleUnit? ownerUnit, BattleUnit? localUnit)
    {
        if (item?.isType(ITEM_TYPE.IT_EQUIP) != true)
            return;
        var isWornByLocalUnit = localUnit != null && ownerUnit?.handle == localUnit.handle && item.bagIndex == ItemPlaces.NOWHERE;
        if (isWornByLocalUnit)
            return;
        var worn = localUnit?.equip.getEquipSlotTypeList(item) is [var slot, ..] ? localUnit.equip.getEquip(slot) : null;
        tipScreen?.showCompare(worn, localUnit);
    }

    /// <param name="showTip">0 only selects, 1 also shows the item's tip, 2 adds the share button.</param>
    public static void selectSlot(IUISlot? slot, byte showTip, Item? item, Handle unitHandle) =>
        EventModule.raise<SelectSlotEvent>(e =>
            (e.context.selectedSlot, e.context.showTip, e.context.item, e.context.handle) = (slot, showTip, item, unitHandle));

    public static void ItemSlotDoubleClick(IUISlot slot, Handle unitHandle) =>
        EventModule.raise<BagItemSlotDoubleClickEvent>(e => (e.selectedSlot, e.handle) = (slot, unitHandle));

    public static void BagSlotDoubleClick(IUISlot slot, Handle unitHandle) =>
        EventModule.raise<BagSlotDoubleClickEvent>(e => (e.selectedSlot, e.handle) = (slot, unitHandle));

    /// <summary>Whether a widget can be seen: active, not transparent and not shrunk to nothing.</summary>
    public static bool checkWidget(Widget widget) =>
        widget.IsActiveAndEnabled && widget.Alpha > 0
        && Math.Max(widget.Node.LocalScale.X, widget.Node.LocalScale.Y) > SMALLEST_VISIBLE_SCALE;

    /// <summary>Shows the mark of an affix level; level 0 has none.</summary>
    public static void setAffixLevelSprite(Sprite sprite, byte level)
    {
        sprite.Enabled = level != 0;
        sprite.SpriteName = $"l_{level}";
    }

    public static void setAffixLevelSprite(Sprite sprite, Item? item) =>
        setAffixLevelSprite(sprite, item?.getAffix()?.level ?? 0);

    public static string? getCombineWeaponTypeSprite(WEAPON_COMBINED_TYPE type) => type switch
    {
        WEAPON_COMBINED_TYPE.WCT_TWOHAND_WP => "UI_W_scj",
        WEAPON_COMBINED_TYPE.WCT_SWORD_SHIELD => "UI_W_jd",
        WEAPON_COMBINED_TYPE.WCT_TWOHAND_HAMMER => "UI_W_ssc",
        WEAPON_COMBINED_TYPE.WCT_TWOHAND_AXE => "UI_W_ssf",
        WEAPON_COMBINED_TYPE.WCT_TWOHAND_SWORD => "UI_W_ssj",
        WEAPON_COMBINED_TYPE.WCT_SPEAR => "UI_W_cb",
        WEAPON_COMBINED_TYPE.WCT_BOW => "UI_W_g",
        WEAPON_COMBINED_TYPE.WCT_WAND => "UI_W_fz",
        WEAPON_COMBINED_TYPE.WCT_SCYTHE => "UI_W_ld",
        _ => null,
    };

    /// <summary>Whether the item can be held in a hand, shields included.</summary>
    public static bool isWeapon(Item? item) =>
        EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, item)
        || EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON, item);
}
