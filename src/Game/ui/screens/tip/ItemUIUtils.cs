using brav.conf;
using brav.vrk.common;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>How items look on the screen.</summary>
public static partial class ItemUIUtils
{
    /// <summary>By <see cref="ITEM_QUALITY_TYPE"/>.</summary>
    private static readonly Color[] Q_ITEM_NAME_COLOR =
    [
        new(0.5f, 0.5f, 0.5f, 0),
        new(1, 1, 1),
        new(79 / 255f, 116 / 255f, 1),
        new(1, 234 / 255f, 73 / 255f),
        new(118 / 255f, 240 / 255f, 108 / 255f),
        new(1, 104 / 255f, 6 / 255f),
    ];

    public static Color getItemNameColor(byte quality) => Q_ITEM_NAME_COLOR[quality];

    /// <summary>What selling one of the item back brings.</summary>
    [Pending]
    public static EquipRecoverDetail? getRecoverDetail(Item item) => null;

    /// <summary>Returns the normal quality for no item.</summary>
    public static byte getQuality(Item? item) => item?.getQuality() ?? (byte)ITEM_QUALITY_TYPE.NORMAL;

    /// <param name="showAffix">Puts the name of the equipment's first affix in front.</param>
    public static string getItemName(Item? item, bool showAffix)
    {
        var name = item?.getInfo().name.getText() ?? "";
        if (item?.type != (byte)ITEM_TYPE.IT_EQUIP)
            return name;
        if (showAffix && item.body.equip.randomAffixList is [var affix, ..])
            name = $"{AffixConfigInfoReader.getInstance().getItem((uint)affix.affixID)?.name}  {name}";
        return item.body.equip.isFlash ? name + Config.FLASH_EQUIP : name;
    }

    /// <summary>Returns RRGGBBAA.</summary>
    public static string ColorToHex(Color color)
    {
        Rgba bytes = color;
        return $"{bytes.R:X2}{bytes.G:X2}{bytes.B:X2}{bytes.A:X2}";
    }

    public static void setIcon(Sprite sprite, string icon, UIATLAS_TYPE atlasType)
    {
        sprite.Atlas = UIRootManager.getInstance().atlasManager?.getAtlas(atlasType);
        sprite.SpriteName = icon;
    }
}
