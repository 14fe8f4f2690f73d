namespace brav.vrk.common.etc;

public sealed class AffixLevelQualityReader : DataReader<AffixLevelQualityReader, AffixLevelQualityInfo>
{
    private readonly List<AffixLevelQualityInfo> m_map = [];

    /// <summary>The name of the band that an affix level lies in.</summary>
    public string getQualityNameByLevel(byte level) =>
        m_map.FindLast(row => row.minLevel <= level)?.name.getText() ?? "";

    protected override void onLoaded()
    {
        m_map.Clear();
        m_map.AddRange(getAllItem().Values);
        m_map.Sort(static (a, b) => a.minLevel.CompareTo(b.minLevel));
    }
}
