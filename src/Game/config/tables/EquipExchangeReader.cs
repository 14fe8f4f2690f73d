namespace brav.vrk.common.etc;

public sealed class EquipExchangeReader : LevelReader<EquipExchangeReader, EquipExchangeInfo>
{
    /// <summary>The gold that equipment made by a rule brings, whatever else it does.</summary>
    public int getCash(EquipGenerateRuleInfo rule) => getItem((uint)rule.level)?.gcashList[rule.quality] ?? 0;
}
