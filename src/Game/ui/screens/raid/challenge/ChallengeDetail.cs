using Assets.Scripts.game.ui.uidata.raid.challenge;
using brav.vrk.battle.logic.room;
using brav.vrk.rank;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.raid.challenge;

/// <summary>A challenge with its five fastest passes.</summary>
public sealed class ChallengeDetail(Node go) : BaseRaidDetail(go)
{
    private const int RANK_CNT = 5;

    private readonly ChallengeRank[] m_ranks =
        go.numbered("RankGroup/Rank", RANK_CNT, (node, i) => new ChallengeRank(node, place: i + 1));

    private readonly Node m_empty = go.Need("RankGroup/Empty");
    private int m_checkPoint;

    /// <summary>Ignores a late answer for a challenge that was shown earlier.</summary>
    public void onRankingLoaded(int checkPoint, List<LevelRankData> ranking)
    {
        if (checkPoint == m_checkPoint)
            showRanking(ranking);
    }

    protected override void showImp(RaidDetailData raid)
    {
        m_checkPoint = (int)raid.raidID;
        showRanking([]);
        LevelRankBank.getLevelRank(m_checkPoint);
    }

    private void showRanking(List<LevelRankData> ranking)
    {
        foreach (var (index, row) in m_ranks.Index())
            row.show(ranking.ElementAtOrDefault(index));
        m_empty.Active = ranking.Count == 0;
    }

    private sealed class ChallengeRank(Node row, int place)
    {
        private readonly Label m_num = row.Need<Label>("Num");
        private readonly Label m_name = row.Need<Label>("Name");
        private readonly Label m_time = row.Need<Label>("Time");

        /// <param name="pass">Null hides the row.</param>
        public void show(LevelRankData? pass)
        {
            row.Active = pass != null;
            if (pass == null)
                return;
            m_num.Text = $"{place}";
            m_name.Text = pass.nickname;
            m_time.Text = $"{ChallengeStringTable.CustomsClearanceTime}{RaidUtils.getTimeBySeconds(pass.usedTime)}";
        }
    }
}
