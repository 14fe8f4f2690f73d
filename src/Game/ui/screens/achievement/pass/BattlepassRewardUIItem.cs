/*
 * Draws one season level as a column of four reward cells, and turns taps into a claim for the
 * level it shows at that moment. setData copies the state from a data row into the label, the mark
 * and the cells; refill repeats this with the same row. Each cell decides by itself whether a
 * press claims the level or opens the reward's tip.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.achievement;

/// <summary>A column of the season pass. Tapping it, or pressing a reward that is ready, claims its level.</summary>
public sealed class BattlepassRewardUIItem
{
    /// <summary>
    /// The order must match the lanes of BattlepassRewardUIItemData, because setData reads rewards
    /// and hasClaimed by the same index.
    /// </summary>
    private static readonly string[] s_lanePaths = ["normal/Reward", "twilight/Reward_1", "twilight/Reward_2", "ghost/Reward"];

    private readonly Label m_levelLabel;
    private readonly Node m_claimable;
    private readonly BattlepassRewardUIDetail[] m_lanes;
    private BattlepassRewardUIItemData? m_data;

    public BattlepassRewardUIItem(Node node, Action<BattlepassRewardUIItemData> onClick, Action<RewardNameInfo> showTip)
    {
        m_levelLabel = node.Need<Label>("Label");
        m_claimable = node.Need("Claimable");
        m_lanes = [.. s_lanePaths.Select(path => new BattlepassRewardUIDetail(node.Need(path), claim, showTip))];
        node.OnClick("", claim);

        // Reads m_data when tapped, not when built, so a reused column claims its current level.
        // setData must have run before the first tap.
        void claim() => onClick(m_data!);
    }

    public void setData(BattlepassRewardUIItemData data)
    {
        m_data = data;
        m_levelLabel.Text = $"{data.level}";
        m_claimable.Active = data.avaliable;
        // identity is a number of open lanes: with 3, lanes 0 to 2 can be lit and lane 3 stays
        // dim. A level not reached yet dims all four.
        foreach (var (index, lane) in m_lanes.Index())
            lane.show(data.rewards[index], couldClaim: data.levelAvaliable && index < data.identity, data.hasClaimed[index]);
    }

    /// <summary>Shows the same level again after its state has changed.</summary>
    public void refill()
    {
        if (m_data != null)
            setData(m_data);
    }

    /// <summary>The cell of one lane.</summary>
    private sealed class BattlepassRewardUIDetail
    {
        private readonly CommonRewardItem m_commonRewardItem;
        private readonly Node m_claimed;
        /// <summary>
        /// Kept by show for the press handler, which is bound once and has to follow later changes
        /// of state.
        /// </summary>
        private bool m_isReadyForClaim;

        public BattlepassRewardUIDetail(Node node, Action claim, Action<RewardNameInfo> showTip)
        {
            m_claimed = node.Need("claimed");
            m_commonRewardItem = new(node);
            m_commonRewardItem.onClickRewardNameInfoHandle = reward =>
            {
                if (m_isReadyForClaim)
                    claim();
                else
                    showTip(reward);
            };
        }

        public void show(RewardNameInfo? reward, bool couldClaim, bool isClaimed)
        {
            m_commonRewardItem.setActive(reward != null);
            if (reward == null)
                return;
            m_commonRewardItem.setRewardInfo(reward);
            m_commonRewardItem.setBrightness(couldClaim ? CommonRewardItem.BRIGHTNESS.HIGH : CommonRewardItem.BRIGHTNESS.LOW);
            m_claimed.Active = couldClaim && isClaimed;
            m_isReadyForClaim = couldClaim && !isClaimed;
        }
    }
}
