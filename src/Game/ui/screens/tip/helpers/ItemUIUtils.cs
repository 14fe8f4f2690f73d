using System.Text;
using brav.conf;
using brav.vrk.common;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Icons, names and colours of items.</summary>
public static partial class ItemUIUtils
{
    public static void setIcon(Sprite sprite, string icon, UIATLAS_TYPE atlasType)
    {
        sprite.Atlas = UIRootManager.getInstance().atlasManager?.getAtlas(atlasType);
        sprite.SpriteName = icon;
    }

    public static void showIcon(this Sprite sprite, ItemInfo info) => setIcon(sprite, info.icon, (UIATLAS_TYPE)info.atlasType);

    public static void showIcon(this Sprite sprite, RewardNameInfo info) =>
        setIcon(sprite, info.icon, (UIATLAS_TYPE)info.atlasType);

    /// <summary>Returns the normal quality for no item.</summary>
    public static byte getQuality(Item? item) => item?.getQuality() ?? (byte)ITEM_QUALITY_TYPE.NORMAL;

    public static byte getQuality(ItemInfo? info) => info?.quality ?? (byte)ITEM_QUALITY_TYPE.NORMAL;

    /// <summary>Returns null unless the id is that of equipment.</summary>
    public static ItemInfo? getEquipInfo(uint itemID) =>
        itemID != 0 && ItemReader.getInstance().getItem(itemID) is { type: (byte)ITEM_TYPE.IT_EQUIP } info ? info : null;

    /// <param name="showAffix">Puts the name of the equipment's first affix in front.</param>
    public static string getItemName(Item? item, bool showAffix)
    {
        var name = item?.getInfo().name.getText() ?? "";
        if (item?.type != (byte)ITEM_TYPE.IT_EQUIP)
            return name;
        if (showAffix && item.getAffix() is { } affix)
            name = $"{getAffixName(affix.affixID)}  {name}";
        return item.body.equip.isFlash ? name + Config.FLASH_EQUIP : name;
    }

    /// <summary>Returns the equipment's name, prefixed with its affix if it has exactly one.</summary>
    public static string getNameWithSingleAffix(Item item) => item.body.equip.randomAffixList is [var affix]
        ? $"{getAffixName(affix.affixID)} {getItemName(item, showAffix: false)}"
        : getItemName(item, showAffix: false);

    /// <summary>Returns null for an unknown affix.</summary>
    public static string? getAffixName(uint affixID) => AffixConfigInfoReader.getInstance().getItem(affixID)?.name;

    /// <summary>Appends a line for each curse entry. Until the equipment is purified, they are question marks.</summary>
    public static void getEquipCurseDesc(bool isPured, List<EquipEntry> entries, StringBuilder builder)
    {
        foreach (var entry in entries)
            builder.addLineUnlessEmpty(isPured ? BagUIUtils.getEquipEntryString(entry) : TipsStringTable.EquipTips_CurseAttr);
    }
}
