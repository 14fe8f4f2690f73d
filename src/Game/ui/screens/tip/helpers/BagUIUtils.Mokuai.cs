using brav.vrk.mokuai.etc;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace game.ui.uidata.bag;

// The texts of a magic block's attributes.
public static partial class BagUIUtils
{
    public const string VALID_COLOR = "FFFFFFFF";
    public const string INVALID_COLOR = "818181FF";

    private static readonly BATTLE_ATTRIBUTE_TYPE[] TOTALPIERCE =
        [FLAME_PIERCE, FREEZE_PIERCE, FLASH_PIERCE, LIGHT_PIERCE, DARK_PIERCE];
    private static readonly BATTLE_ATTRIBUTE_TYPE[] TOTALRESIST =
        [FLAME_RESIST, FREEZE_RESIST, LIGHT_RESIST, DARK_RESIST, FLASH_RESIST];

    /// <summary>Returns the lines of a magic block's attributes at a level, grouped by the row that generated them.</summary>
    /// <param name="useBBCode">Greys out the inactive ones.</param>
    /// <param name="generateID">Limits the lines to one generation row; 0 for all.</param>
    public static string getMokuaiAttr(List<MokuaiAttr> attrs, byte level, bool useBBCode, uint generateID = 0) =>
        string.Join('\n',
            from attr in attrs
            where generateID == 0 || attr.generateID == generateID
            group attr by attr.generateID into sameRow
            select getFilteredMokuaiAttr([.. sameRow], level, useBBCode));

    /// <summary>Returns the lines of one group. Equal pierce or resistance values of all five elements share one line.</summary>
    public static string getFilteredMokuaiAttr(List<MokuaiAttr> attrs, byte level, bool useBBCode)
    {
        var pierces = findMergeable(attrs, TOTALPIERCE);
        var resists = findMergeable(attrs, TOTALRESIST);
        return string.Join('\n', attrs.Where(attr => pierces.IndexOf(attr) <= 0 && resists.IndexOf(attr) <= 0).Select(getLine));

        string getLine(MokuaiAttr attr)
        {
            var text = getText(attr);
            var (color, suffix) = attr.active != 0 ? (VALID_COLOR, "") : (INVALID_COLOR, getInactiveSuffix(attr, level));
            return useBBCode ? $"[{color}]{text}{suffix}[-]" : text + suffix;
        }

        string getText(MokuaiAttr attr)
        {
            if (pierces.Contains(attr))
                return getMokuaiAttrMergeStr(attr, level, CommonStringTable.AllPierce);
            if (resists.Contains(attr))
                return getMokuaiAttrMergeStr(attr, level, CommonStringTable.AllResist);
            return getMokuaiAttrNormalStr(attr, level);
        }
    }

    /// <summary>Returns the entries of the given types if all types are present with equal values; otherwise an empty list.</summary>
    private static List<MokuaiAttr> findMergeable(List<MokuaiAttr> attrs, BATTLE_ATTRIBUTE_TYPE[] types)
    {
        var members = attrs.FindAll(attr => findSingleAttr(attr) is { } part && types.Contains((BATTLE_ATTRIBUTE_TYPE)part.type));
        var parts = members.ConvertAll(static attr => findSingleAttr(attr)!);
        var isComplete = parts.DistinctBy(static part => part.type).Count() == types.Length;
        return isComplete && parts.TrueForAll(part => part.value == parts[0].value) ? members : [];
    }

    private static SubItemAttr? findSingleAttr(MokuaiAttr attr)
    {
        if (attr.attr.detailType != (byte)EQUIP_DETAIL_TYPE.EDT_ATTR)
            return null;
        return attr.attr.body.attribute.attr is { type: (byte)ITEM_ATTR_TYPE.IAT_ATTR } single ? single.subItemAttr[0] : null;
    }

    private static int getGrowth(MokuaiAttr attr, byte level) => (int)attr.grow * (level - 1);

    private static string getMokuaiAttrMergeStr(MokuaiAttr attr, byte level, LangText name)
    {
        var part = findSingleAttr(attr)!;
        return $"+{name} {scale(part.valueType, part.value + getGrowth(attr, level))}";
    }

    private static string getMokuaiAttrNormalStr(MokuaiAttr attr, byte level) => (EQUIP_DETAIL_TYPE)attr.attr.detailType switch
    {
        EQUIP_DETAIL_TYPE.EDT_ATTR => getItemAttrString(attr.attr.body.attribute.attr, additionValue: getGrowth(attr, level)),
        EQUIP_DETAIL_TYPE.EDT_BUFF or EQUIP_DETAIL_TYPE.EDT_ABILITY => getEquipEntryString(attr.attr),
        _ => "",
    };

    private static string? getInactiveSuffix(MokuaiAttr attr, byte level) =>
        MokuaiGenerateReader.getInstance().getItem(attr.generateID) is { } row && level < row.level
            ? CommonStringTable.LockString.format(row.level)
            : CommonStringTable.InActiveString;
}
