using System.Numerics;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The reward previews of a place.</summary>
public sealed class RankRewardItem(Node root)
{
    private static readonly Vector2 TIP_OFFSET = new(-320, 120);

    private readonly RewardSlotList m_rewardItemSlots = new(root, TIP_OFFSET);

    /// <param name="rewards">Reward groups, shown up to the first unknown one; null hides the previews.</param>
    public void setData(List<int>? rewards) => m_rewardItemSlots.setData(
        rewards?.Select(static id => (uint)id)
            .TakeWhile(static id => RewardGroupReader.getInstance().getItem(id) != null)
            .ToList());
}
