namespace brav.vrk.common.etc;

public sealed class ChipAttrInfoReader : LevelReader<ChipAttrInfoReader, ChipAttrInfo>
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

public sealed class ChipLevelInfoReader : LevelReader<ChipLevelInfoReader, ChipLevelInfo>
{
    /// <summary>Returns how many chips of a level merge into one of the next, or -1 at the highest level.</summary>
    public int getUpNeedCount(byte level) =>
        level >= getMaxLevel() ? -1 : getItem((byte)(level + 1))!.preLevelCount;
}
