/*
 * Converts handbook experience into a level and finds the upper limits by scanning the whole
 * table, so no result depends on the order of the rows.
 */
namespace brav.vrk.common.etc;

public sealed class HandBookLevelReader : DataReader<HandBookLevelReader, HandBookLevelInfo>
{
    public uint getMaxLevel()
    {
        var largest = 0u;
        foreach (var row in getAllItem().Values)
            largest = Math.Max(largest, row.id);
        return largest;
    }

    public uint getMaxExp()
    {
        var largest = 0u;
        foreach (var row in getAllItem().Values)
            largest = Math.Max(largest, row.needExp);
        return largest;
    }

    public bool checkIsMax(uint exp) => exp >= getMaxExp();

    /// <summary>A level is reached when the level below it is complete.</summary>
    public uint getLevelByExp(uint exp)
    {
        var maxLevel = getMaxLevel();
        foreach (var row in getAllItem().Values)
        {
            // If level 1 needs 100 and level 2 needs 250, then 99 gives level 1 and 100 gives
            // level 2. From 250 on, the last level is returned, as nothing lies above it. A
            // missing row below makes the comparison false.
            var isReached = row.id == 1 || exp >= getItem(row.id - 1)?.needExp;
            if (exp < row.needExp ? isReached : row.id == maxLevel)
                return row.id;
        }
        return 0;
    }
}
