using brav.vrk.account;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.wujin;

/// <summary>The week's best result and its reward, which can be claimed once the week is over.</summary>
public sealed class BottomTips(Node root, Action onClickReward)
{
    private readonly Label m_bestTitle = root.Need<Label>("BestTitle/Label");
    private readonly Label m_rewardTitle = root.Need<Label>("RewardTitle/Label");
    private readonly Label m_bestLevel = root.Need<Label>("BestLevel");
    private readonly RewardGroup m_rewards = new(root.Need("RewardGroupBg"));
    private readonly Node m_claimButton = root.OnClick("GetRewardButton", onClickReward);

    public void updateRewardInfo(AccountWuJinControl records)
    {
        var isWaiting = records.checkTokenReward();
        m_bestTitle.Text = isWaiting ? WuJinUIStringTable.BEST_LEVEL_LAST_WEEK : WuJinUIStringTable.BEST_LEVEL_THIS_WEEK;
        m_rewardTitle.Text = isWaiting ? WuJinUIStringTable.BEST_REWARD_LAST_WEEK : WuJinUIStringTable.BEST_REWARD_THIS_WEEK;

        var progress = records.getEndlessData()!;
        if (EndlessInfoReader.getInstance().findLastPassed(isWaiting ? progress.weekData : progress.currentData) is not var (level, subItem))
        {
            m_bestLevel.Text = WuJinUIStringTable.LEVEL_ZERO;
            m_rewards.setRewards([]);
            m_claimButton.Active = false;
            return;
        }
        m_bestLevel.Text = WuJinUIStringTable.getLevelCombinedName(level, subItem);
        m_rewards.setRewards(level.subItems[subItem - 1].weekRewards);
        m_claimButton.Active = isWaiting;
    }
}
