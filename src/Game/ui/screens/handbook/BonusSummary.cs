using game.ui.uidata.bag;

namespace game.ui.uidata.handbook;

/// <summary>Adds up what handbook levels, talents or guild skills give: one line for each description, ability or attribute.</summary>
/// <param name="joinsRanges">Further values of an attribute detail are the upper end of its first, whatever their own type.</param>
public sealed class BonusSummary(bool joinsRanges)
{
    private readonly OrderedDictionary<uint, int> m_described = [];
    private readonly List<(byte detailType, string abilityDesc)> m_abilities = [];
    private readonly SortedDictionary<byte, (int minValue, int maxValue)> m_attributes = [];

    /// <summary>Returns null for an unknown description.</summary>
    public static string? describe(uint descID, int value) =>
        HandBookAttrDescReader.getInstance().getItem(descID)?.desc.format(value);

    public static int getAmount(AttributeGenerateInfo part) =>
        BagUIUtils.getAttributeValue((VALUE_TYPE)part.valueType, part.minValue);

    public static IEnumerable<ItemGenerateAttrDetail> getDetails(IEnumerable<uint> attributeIDs) =>
        attributeIDs.Where(static id => id != 0).SelectMany(static id => BagUIUtils.getAttrDetailList(id) ?? []);

    /// <summary>Adds a level. Its description, if it has one, stands for its attributes and replaces an earlier value.</summary>
    public void add(uint descID, int value, List<uint> attributeIDs)
    {
        if (descID != 0)
            m_described[descID] = value;
        else
            addAttributes(attributeIDs);
    }

    public void addAttributes(List<uint> attributeIDs)
    {
        foreach (ItemGenerateAttrDetail detail in getDetails(attributeIDs))
            if (detail.detailType == (byte)EQUIP_DETAIL_TYPE.EDT_ATTR)
                addValues(detail.body.attribute.infoList);
            else
                m_abilities.Add((detail.detailType, BagUIUtils.getRandomAttrString(detail)));
    }

    /// <summary>Descriptions come first, then abilities and attributes, each by descending type.</summary>
    public List<string> getLines() =>
    [
        .. m_described.Select(static entry => describe(entry.Key, entry.Value)).OfType<string>(),
        .. m_abilities.OrderByDescending(static ability => ability.detailType).Select(static ability => ability.abilityDesc),
        .. m_attributes.Reverse().Select(static entry => describeSum(entry.Key, entry.Value.minValue, entry.Value.maxValue)),
    ];

    private static string describeSum(byte type, int low, int high) =>
        BagUIUtils.getAttrDesc(type, low, 0, Math.Max(low, high), 0, hasMax: high > low);

    private void addValues(IReadOnlyList<AttributeGenerateInfo> parts)
    {
        for (var i = 0; i < parts.Count; i++)
        {
            byte type = parts[joinsRanges ? 0 : i].type;
            bool isKnown = m_attributes.TryGetValue(type, out var sum);
            if (i > 0 && isKnown)
                sum.maxValue += getAmount(parts[i]);
            else
                sum.minValue += getAmount(parts[i]);
            m_attributes[type] = sum;
        }
    }
}
