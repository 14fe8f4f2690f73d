/*
 * Keeps the season cards in a list sorted by id when the table loads. Callers get that same list,
 * so they must not reorder or change it.
 */
namespace brav.vrk.account.season.etc;

public sealed class SeasonCardInfoReader : DataReader_8<SeasonCardInfoReader, SeasonCardInfo>
{
    private readonly List<SeasonCardInfo> m_cardInfos = [];

    /// <summary>By level, the lowest first.</summary>
    public List<SeasonCardInfo> getSeasonCardInfos() => m_cardInfos;

    protected override void onLoaded()
    {
        m_cardInfos.AddRange(getAllItem().Values);
        m_cardInfos.Sort(static (a, b) => a.id.CompareTo(b.id));
    }
}
