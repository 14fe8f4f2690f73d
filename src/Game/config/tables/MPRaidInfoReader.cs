/*
 * Finds a raid level by raid and position, counted from 0, or by searching all raids for a floor;
 * null means that there is none.
 */
namespace brav.vrk.mpraid.etc;

public sealed class MPRaidInfoReader : DataReader<MPRaidInfoReader, MPRaidInfo>
{
    public MPRaidLevelInfo? getLevelInfo(uint raidID, int level) => getItem(raidID)?.levels.ElementAtOrDefault(level);

    public MPRaidLevelInfo? getLevelInfoByFloor(uint floor)
    {
        foreach (var raid in getAllItem().Values)
            if (raid.levels.findFirst(floor, static (level, floor) => level.floor == floor) is { } found)
                return found;
        return null;
    }
}
