using Engine;
using Engine.Widgets;

namespace game.ui.uidata.achievement;

/// <summary>The rewards of a list row, and the season experience that comes with them.</summary>
public sealed class AchRewardItem(Node node, Action<RewardNameInfo> onPressReward)
{
    private readonly Node m_expGo = node.Need("Reward_Achi_exp");
    private readonly Label m_expLabel = node.Need<Label>("Reward_Achi_exp/Label");
    private readonly Grid? m_grid = node.Get<Grid>();
    private readonly CommonRewardItem m_commonRewardItem = new(node) { onClickRewardNameInfoHandle = onPressReward };

    public void setActive(bool isActive) => m_commonRewardItem.setActive(isActive);

    /// <param name="exp">0 hides the experience.</param>
    public void setRewardItem(List<RewardNameInfo> rewards, int exp)
    {
        m_commonRewardItem.setRewards(rewards);
        m_expGo.Active = exp > 0;
        m_expLabel.Text = $"{exp}";
        m_grid?.Reposition();
    }
}
