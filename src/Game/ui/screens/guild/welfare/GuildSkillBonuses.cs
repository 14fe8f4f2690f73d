/*
 * Turns guild skill levels into lines of text. The static describe passes each level to add, which
 * sorts its bonuses into three collections, and the instance describe then formats these into one
 * finished list. Each call works on a new object, so no sums carry over.
 */
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>Sums up what the guild's skills give at their levels.</summary>
public sealed class GuildSkillBonuses
{
    private readonly SortedDictionary<uint, int> m_described = [];
    private readonly List<ItemGenerateAttrDetail> m_specials = [];
    private readonly SortedDictionary<byte, (int lower, int upper)> m_attributes = [];

    /// <summary>Returns one line for each bonus: described ones first, then special ones, then the summed attributes.</summary>
    public static IEnumerable<string> describe(IEnumerable<GuildSkillLevelItem> levels)
    {
        var bonuses = new GuildSkillBonuses();
        foreach (var level in levels)
            bonuses.add(level);
        return bonuses.describe();
    }

    /// <summary>
    /// With 10 and 15 a range is shown. A single value of 10 leaves upper at 0, so 10 is passed for
    /// both ends and hasMax is false.
    /// </summary>
    private static string describeAttribute(byte type, int lower, int upper) =>
        BagUIUtils.getAttrDesc(type, lower, 0, Math.Max(lower, upper), 0, hasMax: upper > lower);

    /// <summary>
    /// A description ID without a row gives null, which OfType drops. Reverse puts the highest
    /// attribute type first.
    /// </summary>
    private IEnumerable<string> describe() =>
    [
        .. m_described
            .Select(static bonus => HandBookAttrDescReader.getInstance().getItem(bonus.Key)?.desc.format(bonus.Value))
            .OfType<string>(),
        .. m_specials
            .OrderByDescending(static detail => detail.detailType)
            .Select(static detail => BagUIUtils.getRandomAttrString(detail)),
        .. m_attributes.Reverse().Select(static sum => describeAttribute(sum.Key, sum.Value.lower, sum.Value.upper)),
    ];

    private void add(GuildSkillLevelItem level)
    {
        // A description stands in for the level's attributes, which are then not read. Its values
        // are not summed: 5 and then 8 under one ID leave 8.
        if (level.descID != 0)
        {
            m_described[level.descID] = level.value;
            return;
        }

        foreach (var detail in level.attributes.SelectMany(static id => BagUIUtils.getAttrDetailList(id) ?? []))
        {
            if (detail.detailType != 0)
                m_specials.Add(detail);
            else
                addAttribute(detail.body.attribute.infoList);
        }
    }

    /// <summary>The first value names the attribute; any further ones are the upper end of its range.</summary>
    private void addAttribute(List<AttributeGenerateInfo> values)
    {
        if (values.Count == 0)
            return;
        var amounts = values.ConvertAll(static value =>
            BagUIUtils.getAttributeValue((VALUE_TYPE)value.valueType, value.minValue));
        // A new type starts at (0, 0). The values 10 and 15, followed by 3 and 4 for the same
        // type, add up to (13, 19).
        var (lower, upper) = m_attributes.GetValueOrDefault(values[0].type);
        m_attributes[values[0].type] = (lower + amounts[0], upper + amounts.Skip(1).Sum());
    }
}
