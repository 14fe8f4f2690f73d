using Engine.Graphics;

namespace game.ui.uidata.bag;

public static partial class ItemUIUtils
{
    // By quality. The frames of the two lowest qualities are invisible.
    private static readonly Color[] Q_ITEM_NAME_COLOR =
        parse("808080FF", "FFFFFFFF", "4F74FFFF", "FFEA49FF", "76F06CFF", "FF6806FF");
    private static readonly Color[] Q_ITEM_QUALITY_COLOR =
        parse("80808000", "FFFFFF00", "2E2EA4CC", "F4E049FF", "5AF061FF", "FFA401FF");

    // By the number of gems.
    private static readonly Color[] Q_TAOISM_ABILITY_COLOR = parse("808080FF", "FFFFFFFF", "FFFFFFFF", "F4E049FF", "FFA401FF");

    private static readonly Color[] Q_ENHANCE_COLOR = parse("76E684FF", "F38484FF", "FFFF0FFF", "B2B20FFF");
    private static readonly Color CURSE_COLOR = hexToColor("C800F4FF");

    public static Color getItemNameColor(byte quality) => Q_ITEM_NAME_COLOR[quality];

    public static Color getItemNameColor(ITEM_QUALITY_TYPE quality) => getItemNameColor((byte)quality);

    /// <summary>Returns the colour of the normal quality for no item.</summary>
    public static Color getItemNameColor(Item? item) => getItemNameColor(getQuality(item));

    public static Color getItemQualityColor(byte quality) => Q_ITEM_QUALITY_COLOR[quality];

    public static Color getTaoismAbilityColor(int gemCount) => Q_TAOISM_ABILITY_COLOR[gemCount];

    /// <summary>The colour changes at +5, +10 and +12.</summary>
    public static Color getEquipEnhanceColor(uint level) =>
        Q_ENHANCE_COLOR[level switch { < 5 => 0, < 10 => 1, < 12 => 2, _ => 3 }];

    public static Color getCurseColor() => CURSE_COLOR;

    /// <summary>Parses RRGGBBAA; anything else gives white.</summary>
    public static Color hexToColor(string hex) => Color.TryParse($"#{hex}", out var color) ? color : Color.White;

    /// <summary>Returns RRGGBBAA.</summary>
    public static string ColorToHex(Color color)
    {
        Rgba bytes = color;
        return $"{bytes.R:X2}{bytes.G:X2}{bytes.B:X2}{bytes.A:X2}";
    }

    private static Color[] parse(params string[] codes) => Array.ConvertAll(codes, hexToColor);
}
