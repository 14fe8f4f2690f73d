using System.Globalization;
using brav.vrk.battle.logic.attribute;
using brav.vrk.battle.logic.replaceEquip.etc;

namespace game.ui.uidata.bag;

// The texts of attributes and their values.
public static partial class BagUIUtils
{
    /// <summary>The enhance rate that adds nothing, in percent.</summary>
    public const int PLAIN_RATE = 100;

    private const int NO_LIMIT = -1;

    /// <summary>Returns the amount that an enhance rate adds to a value.</summary>
    public static int getExtraValue(int value, int enhanceRate) =>
        enhanceRate == PLAIN_RATE ? 0 : value * enhanceRate / 100 - value;

    public static bool IsAttributePerCent(byte type) => findSortInfo(type) is { isPercent: 1 };

    /// <summary>Returns the display name, or the identifier of an attribute that has none.</summary>
    public static string getAttributeName(byte type) =>
        findSortInfo(type)?.CHN_name.getText() ?? ((BATTLE_ATTRIBUTE_TYPE)type).ToString();

    /// <summary>Returns a value as a number text. Attributes that have decimals are stored in thousandths.</summary>
    public static string getBattleAttributeString(byte type, int value)
    {
        var info = findSortInfo(type);
        var number = info is not { decimalNum: > 0 }
            ? value.ToString(CultureInfo.InvariantCulture)
            : Math.Round(value / 1000m, info.decimalNum, MidpointRounding.AwayFromZero)
                .ToString(info.isDecimal != 0 ? $"F{info.decimalNum}" : "G29", CultureInfo.InvariantCulture);
        return info is { isPercent: 1 } ? number + "%" : number;
    }

    /// <summary>Returns a line such as "Strength +15(12+3)" or "Fire damage +10~20".</summary>
    public static string getAttrDesc(byte type, int curValue, int extraCurValue, int maxValue, int extraMaxValue, bool hasMax)
    {
        var sign = curValue + extraCurValue >= 0 ? "+" : "";
        var line = getAttrPrefix(type, sign) + getEnhancedValue(type, curValue, extraCurValue);
        return hasMax ? $"{line}~{getEnhancedValue(type, maxValue, extraMaxValue)}" : line;
    }

    /// <summary>Returns a line such as "Strength +15".</summary>
    public static string getAttrDesc(byte type, int value) => getAttrDesc(type, value, 0, value, 0, hasMax: false);

    /// <summary>Returns the line of an equipment attribute. By default the attribute is shown as it is.</summary>
    /// <param name="equipLevel">Caps the values at the replacement limits of this level; 0 for no cap.</param>
    /// <param name="doubleAttrValue">Doubles those limits.</param>
    /// <param name="additionValue2">Added to the upper end of a range; 0 adds <paramref name="additionValue"/> there too.</param>
    public static string getItemAttrString(
        ItemAttr attr, int equipLevel = 0, bool doubleAttrValue = false, int additionValue = 0, int additionValue2 = 0,
        float rate = 1, int enhanceRate = PLAIN_RATE)
    {
        var isRange = attr.type == (byte)ITEM_ATTR_TYPE.IAT_DAMAGE;
        if (!isRange && attr.type != (byte)ITEM_ATTR_TYPE.IAT_ATTR)
            return "";
        var first = attr.subItemAttr[0];
        debuger.assert(!isRange || attr.subItemAttr.Count == 2, $"{first.type}");

        var low = measure(first, additionValue);
        var high = isRange ? measure(attr.subItemAttr[1], additionValue2 != 0 ? additionValue2 : additionValue) : default;
        var line = getAttrDesc(first.type, low.value, low.extra, high.value, high.extra, isRange);
        return low.isCapped || high.isCapped ? line + StringTable.getText("  [999999](已达上限)[-]") : line;

        (int value, int extra, bool isCapped) measure(SubItemAttr part, int addition)
        {
            var raised = (int)((part.value + addition) * rate);
            var limit = getAttrLimit(part.type, equipLevel, doubleAttrValue);
            var value = limit < 0 ? raised : Math.Min(raised, limit);
            return (scale(first.valueType, value), scale(first.valueType, getExtraValue(value, enhanceRate)), value < raised);
        }
    }

    /// <summary>Returns a range, such as "+3 ~ 5 Strength".</summary>
    public static string getAttrString(byte type, int min, int max)
    {
        var range = getValueRange(type, min, max, " ~ ");
        return IsAttributePerCent(type) ? getAttrPrefix(type, "") + range : $"+{range} {getAttributeName(type)}";
    }

    public static string getAttrString(AttributeGenerateInfo info) =>
        getAttrString(info.type, scale(info.valueType, info.minValue), scale(info.valueType, info.maxValue));

    private static AttributeSortInfo? findSortInfo(byte type) =>
        AttributeSortInfoReader.getInstance().getAttributInfo((BATTLE_ATTRIBUTE_TYPE)type);

    private static int scale(byte valueType, int value) => getAttributeValue((VALUE_TYPE)valueType, value);

    private static int getAttrLimit(byte type, int equipLevel, bool isDoubled) =>
        ReplaceEquipAttrLimitReader.getInstance().getItem((uint)equipLevel) is { } row
            ? row.attrLimitList[type] * (isDoubled ? 2 : 1)
            : NO_LIMIT;

    /// <summary>Returns the text before an attribute's value: its name and a sign, or a word for percentages.</summary>
    private static string getAttrPrefix(byte type, string sign) =>
        IsAttributePerCent(type) ? $"{getAttributeName(type)} {CommonStringTable.improve} " : $"{getAttributeName(type)} {sign}";

    private static string getValueRange(byte type, int min, int max, string separator) => min == max
        ? getBattleAttributeString(type, min)
        : getBattleAttributeString(type, min) + separator + getBattleAttributeString(type, max);

    private static string getEnhancedValue(byte type, int value, int extra) =>
        getSumWithParts(value, extra, number => getBattleAttributeString(type, number));

    /// <summary>Returns "15(12+3)", or only the value when there is no extra.</summary>
    private static string getSumWithParts(int value, int extra, Func<int, string> toText) => extra == 0
        ? toText(value)
        : $"{toText(value + extra)}({toText(value)}{(extra > 0 ? "+" : "")}{toText(extra)})";
}
