namespace brav.vrk.common.etc;

public sealed class AffixLevelReader : DataReader<AffixLevelReader, AffixLevelInfo>
{
    private static readonly int[] g_result = new int[2];

    public int getValue(uint affixID, Item item, int level) => getItem(affixID)?.getValue(item, level) ?? 0;

    public int getValue2(uint affixID, Item item, int level) => getItem(affixID)?.getValue2(item, level) ?? 0;

    /// <summary>Both values; the second one is 0 unless the item has the affix as an attribute.</summary>
    /// <returns>Returns a shared array: copy what you keep.</returns>
    public int[] getValues(uint affixID, Item item, int level)
    {
        g_result[0] = getValue(affixID, item, level);
        g_result[1] = 0;
        if (item.body.equip.randomAffixList is { } affixes)
            foreach (var affix in affixes)
                if (affix.affixID == affixID && affix.data.detailType == (byte)EQUIP_DETAIL_TYPE.EDT_ATTR)
                    g_result[1] = getValue2(affixID, item, level);
        return g_result;
    }
}
