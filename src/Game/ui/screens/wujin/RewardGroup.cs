using System.Numerics;
using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.wujin;

/// <summary>A row of reward previews. Rewards beyond its slots are left out.</summary>
public sealed class RewardGroup(Node root)
{
    private static readonly Vector2 TIP_OFFSET = new(-330, 300);

    private readonly RewardSlotList m_slots = new(root.Need("grid"), TIP_OFFSET);

    public void setRewards(List<int> rewardIDs) => m_slots.setData(rewardIDs.ConvertAll(static id => (uint)id));
}
