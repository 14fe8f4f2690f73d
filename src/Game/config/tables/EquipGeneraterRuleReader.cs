namespace brav.vrk.common.etc;

public sealed class EquipGeneraterRuleReader : DataReader<EquipGeneraterRuleReader, EquipGenerateRuleInfo>
{
    private const uint DEFAULT_RULE = 1;

    private readonly Dictionary<uint, List<uint>> m_generaterRuleMap = [];

    /// <summary>The rule that makes an item at its lowest level.</summary>
    public uint getMinLevelRuleID(uint itemID) =>
        m_generaterRuleMap.TryGetValue(itemID, out var rules) ? rules[0] : DEFAULT_RULE;

    public uint getMaxLevelRuleID(uint itemID) =>
        m_generaterRuleMap.TryGetValue(itemID, out var rules) ? rules[^1] : DEFAULT_RULE;

    protected override void onLoaded()
    {
        foreach (var rule in getAllItem().Values)
        {
            if (!m_generaterRuleMap.TryGetValue(rule.itemID, out var rules))
                m_generaterRuleMap[rule.itemID] = rules = [];
            if (!rules.Contains(rule.id))
                rules.Add(rule.id);
        }
        foreach (var rules in m_generaterRuleMap.Values)
            rules.Sort((a, b) => getItem(a)!.level.CompareTo(getItem(b)!.level));
    }
}
