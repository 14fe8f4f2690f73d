/*
 * Reports whether a floor has a row in this table; its columns are not consulted.
 */
namespace brav.vrk.mpraid.etc;

public sealed class RaidRankCheckInfoReader : DataReader<RaidRankCheckInfoReader, RaidRankCheckInfo>
{
    public bool checkRank(uint floorID) => getItem(floorID) != null;
}
