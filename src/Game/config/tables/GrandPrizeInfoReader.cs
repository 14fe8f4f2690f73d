/*
 * Gathers the grandPrize id of each row when the table loads, so isGrand searches that list and
 * not the rows.
 */
namespace brav.vrk.common.etc;

public sealed class GrandPrizeInfoReader : DataReader<GrandPrizeInfoReader, GrandPrizeInfo>
{
    private readonly List<uint> m_grandPriseItemIDList = [];

    public bool isGrand(uint itemID) => m_grandPriseItemIDList.Contains(itemID);

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            m_grandPriseItemIDList.Add(row.grandPrize);
    }
}
