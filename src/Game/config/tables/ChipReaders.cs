namespace brav.vrk.common.etc;

public sealed class ChipAttrInfoReader : DataReader<ChipAttrInfoReader, ChipAttrInfo>
{
    public int getAttrValue(uint level, int attrIndex) => getItem(level)?.attrList[attrIndex] ?? -1;
}

public sealed class ChipColorInfoReader : DataReader<ChipColorInfoReader, ChipColorInfo>
{
    public string getIconByColor(int color) => findFirst(color, static (row, color) => row.color == color)?.icon ?? "";

    public int getMaxColor()
    {
        var largest = 0;
        foreach (var row in getAllItem().Values)
            largest = Math.Max(largest, row.color);
        return largest;
    }
}

public sealed class ChipLevelInfoReader : DataReader<ChipLevelInfoReader, ChipLevelInfo>
{
    private int m_chipMaxLevel;

    /// <summary>Returns how many chips of a level merge into one of the next, or -1 at the highest level.</summary>
    public int getUpNeedCount(byte level) =>
        level == m_chipMaxLevel ? -1 : getItem((byte)(level + 1))!.preLevelCount;

    public int getMaxLevel() => m_chipMaxLevel;

    protected override void onLoaded() => m_chipMaxLevel = getAllItem().Count;
}
