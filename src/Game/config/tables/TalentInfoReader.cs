/*
 * Reads talent levels from the rows of the talent table.
 */
namespace brav.vrk.common.etc;

public sealed class TalentInfoReader : DataReader<TalentInfoReader, TalentInfo>
{
    public LevelInfo? getLevelInfo(uint talentID, byte level) => getItem(talentID)?.getInfoByLevel(level);

    /// <summary>
    /// Scans the whole list, so levels 1, 3, 2 give 3; an unknown talent gives 0.
    /// </summary>
    public byte getMaxLevel(uint talentID)
    {
        byte largest = 0;
        if (getItem(talentID) is { } talent)
            foreach (var info in talent.levelList)
                largest = Math.Max(largest, info.level);
        return largest;
    }
}
