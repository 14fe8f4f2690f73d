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

    public static void setIcon(Sprite sprite, string icon, UIATLAS_TYPE atlasType)
    {
        sprite.Atlas = UIRootManager.getInstance().atlasManager?.getAtlas(atlasType);
        sprite.SpriteName = icon;
    }
}
