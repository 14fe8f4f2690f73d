/*
 * Shows the season pass and turns claims into requests. The button for all rewards and a tap on a
 * single row both end in claim, which checks place, rows and lock before anything is sent. The
 * sent entries stay in m_taking until the answer arrives in onTakeMutilpleSeasonReward, which
 * releases the lock, pairs entries with results by position and reports the granted rewards.
 */
using Assets.Scripts.game.ui.uidata.achievement;
using brav.vrk.account.season;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.achievement;

/// <summary>The season pass: its dates, its levels, and claiming their rewards.</summary>
public sealed class BattlepassComponent
{
    private const string DATE_FORMAT = "yyyy.MM.dd";

    private readonly Node m_gameObject;
    private readonly BattlepassRewardList m_battlepassRewardList;
    private readonly Label m_seasonInfoLabel;
    private readonly Label m_seasonWeekInfoLabel;
    private readonly Action<List<RewardNameInfo>> m_onTakenReward;

    /// <summary>A second request for the same rewards would be refused, and a refusal empties the command queue.</summary>
    private readonly RequestLock m_claimLock = new();

    /// <summary>The entries of the last request, in its order.</summary>
    private List<(BattlepassRewardUIItemData row, byte card)> m_taking = [];

    public BattlepassComponent(Node node, Action<List<RewardNameInfo>> onTakenReward, Action<RewardNameInfo> showTip)
    {
        m_gameObject = node;
        m_onTakenReward = onTakenReward;
        m_battlepassRewardList = new(node.Need("RewardTable"), handleClickItem, showTip);
        m_seasonInfoLabel = node.Need<Label>("SeasonInfo");
        m_seasonWeekInfoLabel = node.Need<Label>("WeekInfo");
        node.OnClick("TakenAll", handleTakenAllRewards);
    }

    private static AccountSeasonControl season => AchievementUIData.season;

    public void show()
    {
        m_gameObject.Active = true;
        updateRewardList();
        updateSeasonTimeInfo();
    }

    public void hide() => m_gameObject.Active = false;

    public void updateRewardList() => m_battlepassRewardList.update();

    public void updateSeasonTimeInfo()
    {
        string dates = $"{time.toString(season.startTime, DATE_FORMAT)}-{time.toString(season.endTime, DATE_FORMAT)}";
        m_seasonInfoLabel.Text = AchievementUIStringTable.SeasonInfoFormat.format(season.seasonIndex, dates);
        m_seasonWeekInfoLabel.Text = AchievementUIStringTable.SeasonWeekInfoFormat.format(season.weekIndex);
    }

    public void onTakeMutilpleSeasonReward(TakeMultipleSeasonRewardCommand.FinishEvent e)
    {
        // Released whatever the result code, so that a failed claim can be tried again.
        m_claimLock.release();
        if (e.code == 0)
        {
            // Relies on results coming in the order of m_taking. Entries whose result lacks the
            // bit of their card were not granted and are left out.
            var granted = m_taking.Zip(e.resultList).Where(pair => hasValue(pair.Second, pair.First.card));
            m_onTakenReward([.. granted.SelectMany(pair => pair.First.row.getRewardsOf(pair.First.card))]);
        }
        m_battlepassRewardList.updateData();
    }

    /// <summary>
    /// A result has one bit per card: 6, binary 110, covers cards 1 and 2 but not 0.
    /// </summary>
    private static bool hasValue(byte result, byte card) => (result & (1 << card)) != 0;

    private void handleTakenAllRewards() => claim(m_battlepassRewardList.getCanTakeRewardList());

    /// <summary>
    /// A row that is not available becomes an empty list, so that claim answers with its toast for
    /// no rewards.
    /// </summary>
    private void handleClickItem(BattlepassRewardUIItemData row) => claim(row.avaliable ? [row] : []);

    /// <summary>
    /// The checks run from place to rows to lock. A tap while a request is under way is dropped
    /// without a message.
    /// </summary>
    private void claim(List<BattlepassRewardUIItemData> rows)
    {
        if (!LocalPlayer.isInLobby)
            Toast.middle(AchievementStringTables.Battlepass_GetRewardsOnlyHome);
        else if (rows.Count == 0)
            Toast.middle(AchievementStringTables.Battlepass_NotRewards);
        else if (!m_claimLock.isHeld)
            sendTakeSeasonRewardCommand(rows);
    }

    private void sendTakeSeasonRewardCommand(List<BattlepassRewardUIItemData> rows)
    {
        // A row gives one entry for each unclaimed card, so a level with two open cards takes up
        // two places in the request.
        var open = from row in rows from card in row.getUnclaimedCards(season) select (row, (byte)card);
        // Of 300 open entries the first 255 are sent; the other 45 stay unclaimed until a further
        // claim.
        m_taking = [.. open.Take(byte.MaxValue)]; // as many as fit into a request
        // Built from m_taking itself, which keeps both in the same order for pairing the results.
        var request = m_taking.ConvertAll(entry => new TakeSeasonRewardData { card = entry.card, level = entry.row.level });
        m_claimLock.send(new TakeMultipleSeasonRewardCommand(request));
    }
}
