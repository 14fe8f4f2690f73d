/*
 * Keeps one data row for each season level and a smaller or equal concern, the columns that
 * display them, in two separate lists. The scroll list links both: whenever it initializes a
 * column, it names the row to put there. Both update methods first recompute the rows from the
 * season and only then redraw, since columns copy what they show from the rows.
 */
using brav.vrk.account.season.etc;
using Engine;

namespace game.ui.uidata.achievement;

/// <summary>The levels of the season pass, side by side in a scrolling list.</summary>
public sealed class BattlepassRewardList
{
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly List<BattlepassRewardUIItem> m_passRewardList;
    private readonly List<BattlepassRewardUIItemData> m_passRewardDataList =
        [.. SeasonLevelInfoReader.getInstance().getAllItem().Values.Select(info => new BattlepassRewardUIItemData(info))];

    public BattlepassRewardList(Node node, Action<BattlepassRewardUIItemData> onClickItem, Action<RewardNameInfo> showTip)
    {
        m_wrapScrollList = node.Get<VRKUIWrapScrollList>()!;
        m_passRewardList =
            [.. node.Need("ScrollView/Grid").Children.Select(column => new BattlepassRewardUIItem(column, onClickItem, showTip))];
        // The first argument picks a child of the grid, the second a level, so the same column can
        // show different levels as the list wraps.
        m_wrapScrollList.onWrapItemInitialize = (column, index) => m_passRewardList[column].setData(m_passRewardDataList[index]);
    }

    public List<BattlepassRewardUIItemData> getCanTakeRewardList() => m_passRewardDataList.FindAll(row => row.avaliable);

    /// <summary>Shows the current state and scrolls to the first level with something to claim, reached or not.</summary>
    public void update()
    {
        updateDataList();
        m_wrapScrollList.resetSize(m_passRewardDataList.Count);
        focus(m_passRewardDataList.Find(row => row.hasClaimableReward)?.level ?? AchievementUIData.season.level);
    }

    /// <summary>Shows the current state without scrolling.</summary>
    public void updateData()
    {
        updateDataList();
        m_passRewardList.ForEach(column => column.refill());
    }

    private void updateDataList() => m_passRewardDataList.ForEach(row => row.update(AchievementUIData.season));

    private void focus(int level)
    {
        // Only whole columns count: a width of 1000 with a row size of 300 gives 3.
        int visible = (int)m_wrapScrollList.scrollView.Panel!.Width / m_wrapScrollList.wrapContent.RowSize;
        int first = Math.Min(level, m_passRewardDataList.Count - visible);
        // One column is left before the target: level 10 of 30, with 5 visible, moves by 9 rows.
        // The lower bound of 0 covers level 0 and lists shorter than the view.
        m_wrapScrollList.Move(rows: Math.Max(first - 1, 0));
    }
}
