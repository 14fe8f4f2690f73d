/*
 * Shows up to a hundred ranking entries, for either the overall list or a weapon type. Both public
 * methods go through fill, which copies the entries into prepared data rows, notes which layout is
 * wanted and passes the count to the base list. drawRow then puts a data row into one of the fewer
 * or equally many visible items, with the layout last chosen. The click callback gets the data
 * row, not the entry received.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <summary>The list of an endless mode ranking. Entries beyond <see cref="RANKING_MAX_COUNT"/> are left out.</summary>
public sealed class RankingComponent(Node root, Action<RankingItemData> onClickRankingItem) : RankList(root)
{
    public const int RANKING_MAX_COUNT = 100;

    /// <summary>
    /// Created once with the fixed places 1 to 100 and overwritten by later lists, so an object
    /// kept from a click may change its contents.
    /// </summary>
    private readonly RankingItemData[] m_data_list =
        [.. Enumerable.Range(1, RANKING_MAX_COUNT).Select(place => new RankingItemData(place))];
    private readonly RankingItem[] m_ui_list =
        [.. root.Need(ROWS).Children.Select(row => new RankingItem(row, onClickRankingItem))];
    /// <summary>
    /// Decides which texts drawRow shows, so fill sets it before showRows.
    /// </summary>
    private bool m_showTotal;

    public void show(List<HistoryRankData> ranking) => fill(ranking, showTotal: true, static (row, entry) => row.parse(entry));

    public void showWeaponRank(List<LevelRankData> ranking) =>
        fill(ranking, showTotal: false, static (row, entry) => row.parse(entry));

    protected override void drawRow(int viewIndex, int dataIndex)
    {
        if (m_showTotal)
            m_ui_list[viewIndex].setData(m_data_list[dataIndex]);
        else
            m_ui_list[viewIndex].setWeaponData(m_data_list[dataIndex]);
    }

    /// <summary>
    /// The entry types differ, so the caller passes the matching parse overload; the rest of the
    /// work is common to both.
    /// </summary>
    private void fill<T>(List<T> ranking, bool showTotal, Action<RankingItemData, T> parse)
    {
        m_showTotal = showTotal;
        // With 130 entries 100 are shown, with 40 only 40. In the second case rows 41 to 100 keep
        // their old data, but lie beyond the count given to showRows.
        var count = Math.Min(ranking.Count, RANKING_MAX_COUNT);
        for (var i = 0; i < count; i++)
            parse(m_data_list[i], ranking[i]);
        showRows(count);
    }
}

public class RankingItem : RankRow
{
    private readonly Label m_lblLevel;
    private readonly Label m_lblTime;
    private readonly Node m_weaponRank_go;
    private readonly Label m_weaponLevel_lbl;
    private readonly Label m_weaponDate_lbl;
    private RankingItemData m_data;

    public RankingItem(Node row, Action<RankingItemData>? onClick) : base(row)
    {
        m_lblLevel = row.Need<Label>("LevelName");
        m_lblTime = row.Need<Label>("Time");
        m_weaponRank_go = row.Need("WeaponRank_bg");
        m_weaponLevel_lbl = m_weaponRank_go.Need<Label>("LevelNum");
        m_weaponDate_lbl = m_weaponRank_go.Need<Label>("Time");
        // Reads the field on the click, because scrolling can give the row other data. Without a
        // callback the row gets no click handler.
        if (onClick != null)
            row.OnClick("", () => onClick(m_data!));
    }

    /// <summary>Shows the furthest checkpoint and the time that it took.</summary>
    public void setData(RankingItemData data)
    {
        show(data, isWeaponRow: false);
        m_lblLevel.Text = data.levelName;
        m_lblTime.Text = data.usedTime;
    }

    /// <summary>Shows the number of checkpoints passed and the date.</summary>
    public void setWeaponData(RankingItemData data)
    {
        show(data, isWeaponRow: true);
        // A row without a place has no count to show, so a fixed text replaces it.
        if (data.ranking == RankPlace.UNRANKED)
            m_weaponLevel_lbl.Text = NO_VALUE;
        else
            m_weaponLevel_lbl.setFormat("{0}{1}", RankStringTable.CheckPointCount.getText(), data.checkPoint);
        m_weaponDate_lbl.Text = data.passTimeStr;
    }

    private void show(RankingItemData data, bool isWeaponRow)
    {
        m_data = data;
        m_weaponRank_go.Active = isWeaponRow;
        // The two layouts share the row, so one is hidden whenever the other is shown; otherwise a
        // reused row would show both.
        m_lblLevel.Node.Active = m_lblTime.Node.Active = !isWeaponRow;
        showPlayer(data.ranking, data.name, data.card);
    }
}
