using System.Numerics;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A row of reward previews that open their tips. Each child of its node, which has a grid, is a slot.</summary>
public sealed class RewardSlotList
{
    private readonly Node m_go;
    private readonly Grid m_grid;
    private readonly PreRewardItemSlot[] m_rewardItemSlots;
    private readonly Vector2 m_offset;

    /// <param name="offset">Where a tip opens, measured from its slot.</param>
    public RewardSlotList(Node go, Vector2 offset)
    {
        m_go = go;
        m_offset = offset;
        m_grid = go.Need<Grid>();
        m_rewardItemSlots = [.. go.Children.Select(static (child, index) => new PreRewardItemSlot(index, child))];
        foreach (var slot in m_rewardItemSlots)
            slot.onClick = node => BagUIUtils.showTip(Tip.Reward, slot.getData(), caculateOffsetPos(node));
    }

    /// <param name="rewards">The ids of reward groups; null hides the row.</param>
    public void setData(IReadOnlyList<uint>? rewards)
    {
        m_go.Active = rewards != null;
        if (rewards == null)
            return;
        foreach (var (index, slot) in m_rewardItemSlots.Index())
        {
            slot.setActive(index < rewards.Count);
            if (index < rewards.Count)
                slot.setData(RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewards[index]).nameInfo);
        }
        m_grid.Reposition();
    }

    private Vector3 caculateOffsetPos(Node slot) => m_go.ToWorld(slot.LocalPosition + new Vector3(m_offset, 0));
}
