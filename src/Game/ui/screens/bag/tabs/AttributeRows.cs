using Engine.Graphics;
using Engine.Widgets;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace game.ui.uidata.bag;

/// <summary>A line of the attribute tab. It is drawn only when its values have changed.</summary>
/// <param name="secondType">The other attribute of a row that shows two; otherwise the same as <paramref name="type"/>.</param>
internal abstract class AttributeRow(BATTLE_ATTRIBUTE_TYPE type, BATTLE_ATTRIBUTE_TYPE secondType, Label label)
{
    protected static readonly Rgba Color_Green = new(62, 248, 140);
    protected static readonly Rgba Color_Red = new(184, 58, 58);
    protected static readonly Rgba Color_White = new(206, 206, 206);

    protected readonly Label m_label = label;
    protected (long first, long second) m_start;
    private (long first, long second, int level) m_last;

    public void recordStart(AttributeControl attributes) => m_start = read(attributes);

    /// <summary>Returns whether the row was redrawn.</summary>
    public bool redraw(AttributeControl attributes, bool isForced)
    {
        var (first, second) = read(attributes);
        var values = (first, second, level: attributes.getLevel()); // the expected reduction depends on the level
        if (values == m_last && !isForced)
            return false;
        m_last = values;
        draw(first, second, values.level);
        return true;
    }

    protected abstract void draw(long value, long secondValue, int level);

    /// <param name="trend">Positive for a value above its start, negative for one below.</param>
    protected static Rgba colorOf(int trend) => trend switch { > 0 => Color_Green, < 0 => Color_Red, _ => Color_White };

    protected static string arrowOf(int trend) => trend switch { > 0 => "↑", < 0 => "↓", _ => "" };

    private (long first, long second) read(AttributeControl attributes) =>
        (attributes.getRunAttribute(type), attributes.getRunAttribute(secondType));
}

/// <summary>Strength, agility, intellect or physique: just the number.</summary>
internal sealed class BaseAttributeRow(BATTLE_ATTRIBUTE_TYPE type, Label label) : AttributeRow(type, type, label)
{
    protected override void draw(long value, long secondValue, int level)
    {
        m_label.setNumber(value);
        m_label.Color = colorOf(value.CompareTo(m_start.first));
    }
}

/// <summary>A name and a value; hidden while the value is 0.</summary>
internal class ValueRow(AttributeSortInfo info, Label label, BATTLE_ATTRIBUTE_TYPE? secondType = null)
    : AttributeRow((BATTLE_ATTRIBUTE_TYPE)info.attributeName, secondType ?? (BATTLE_ATTRIBUTE_TYPE)info.attributeName, label)
{
    protected string? name => info.CHN_name.getText();

    protected override void draw(long value, long secondValue, int level)
    {
        m_label.Node.Active = value != 0;
        if (value == 0)
            return;
        var trend = value.CompareTo(m_start.first);
        var unit = info.isPercent == 1 ? "%" : "";
        m_label.Text = $"{name} : {format(value)}{unit}{arrowOf(trend)}{describeReduction(value, level)}";
        m_label.Color = colorOf(trend);
    }

    /// <summary>Attributes with decimals are stored in thousandths.</summary>
    private string format(long value) =>
        info.decimalNum == 0
            ? $"{value}"
            : toFixed(value / 1000m, info.isDecimal == 0 && value % 1000 == 0 ? 0 : info.decimalNum);

    private static string toFixed(decimal value, int decimals) =>
        Math.Round(value, decimals, MidpointRounding.AwayFromZero).ToString($"f{decimals}");

    /// <summary>Returns a second line for armour and the resistances, and nothing for other attributes.</summary>
    private string describeReduction(long value, int level)
    {
        var type = (BATTLE_ATTRIBUTE_TYPE)info.attributeName;
        if (getReductionText(type) is not { } text)
            return "";
        var config = GlobalConfigReader.getInstance();
        var total = value + (type == ARMOR
            ? config.hero_armor_dmgdecrease_threshold + (level * config.hero_armor_dmgdecrease_threshold_levelup)
            : config.hero_resist_dmgdecrease_threshold + (level * config.hero_resist_dmgdecrease_threshold_levelup));
        // A curse can push the value so far below zero that the formula has no result.
        return total <= 0 ? "" : "\n" + text.format(toFixed(value * 100m / total, 2));
    }

    private static LangText? getReductionText(BATTLE_ATTRIBUTE_TYPE type) => type switch
    {
        ARMOR => StringTable.getText("预期物理减伤：{0}%"),
        FLAME_RESIST => StringTable.getText("预期火焰减伤：{0}%"),
        FREEZE_RESIST => StringTable.getText("预期冰冻减伤：{0}%"),
        LIGHT_RESIST => StringTable.getText("预期圣光减伤：{0}%"),
        DARK_RESIST => StringTable.getText("预期暗影减伤：{0}%"),
        FLASH_RESIST => StringTable.getText("预期闪电减伤：{0}%"),
        _ => null,
    };
}

/// <summary>A range of damage; the maximum is the attribute that follows the minimum.</summary>
internal sealed class DamageRow(AttributeSortInfo minimum, Label label)
    : ValueRow(minimum, label, (BATTLE_ATTRIBUTE_TYPE)(minimum.attributeName + 1))
{
    public static bool isMinimum(BATTLE_ATTRIBUTE_TYPE type) =>
        type is PHYSICAL_MIN_DMG or FLAME_MIN_DMG or FREEZE_MIN_DMG or FLASH_MIN_DMG or LIGHT_MIN_DMG or DARK_MIN_DMG;

    protected override void draw(long min, long max, int level)
    {
        if (max == 0)
        {
            base.draw(min, max, level);
            return;
        }
        m_label.Node.Active = true;
        var minTrend = min.CompareTo(m_start.first);
        var maxTrend = max.CompareTo(m_start.second);
        if (minTrend * maxTrend < 0)
        {
            m_label.Text = tint($"{name} : ", 0) + tint($"{min}{arrowOf(minTrend)}", minTrend)
                + tint("~ ", 0) + tint($"{max}{arrowOf(maxTrend)}", maxTrend);
            m_label.Color = Color.White;
            return;
        }
        m_label.Text = $"{name} : {min}~{max} {arrowOf(minTrend + maxTrend)}";
        m_label.Color = colorOf(minTrend + maxTrend);
    }

    private static string tint(string text, int trend) => $"[{ItemUIUtils.ColorToHex(colorOf(trend))}]{text}[-]";
}
