using System.Numerics;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>
/// A row of reward previews that open their tips. Each child of its node, which has a grid, is a slot. More rewards than the
/// template has slots are shown smaller.
/// </summary>
public sealed class RewardSlotList
{
    private readonly Node m_go;
    private readonly Grid m_grid;
    private readonly GrowingRows<PreRewardItemSlot> m_rewardItemSlots;
    private readonly int m_room;
    private readonly Vector2 m_offset;

    /// <param name="offset">Where a tip opens, measured from its slot.</param>
    public RewardSlotList(Node go, Vector2 offset)
    {
        m_go = go;
        m_offset = offset;
        m_grid = go.Need<Grid>();
        m_room = go.ChildCount;
        m_rewardItemSlots = new GrowingRows<PreRewardItemSlot>(go, createSlot);
    }

    /// <param name="rewards">The ids of reward groups; null hides the row.</param>
    public void setData(IReadOnlyList<uint>? rewards)
    {
        m_go.Active = rewards != null;
        if (rewards == null)
            return;
        m_rewardItemSlots.show(rewards, static (slot, reward) =>
            slot.setData(RewardGroupReader.getInstance().getServerRewardGroupLevelItem(reward).nameInfo));
        m_grid.Reposition();
        m_go.LocalScale = new Vector3(Math.Min(1, (float)m_room / rewards.Count));
    }

    private PreRewardItemSlot createSlot(Node go, int index)
    {
        var slot = new PreRewardItemSlot(index, go);
        slot.onClick = node => BagUIUtils.showTip(Tip.Reward, slot.getData(), caculateOffsetPos(node));
        return slot;
    }

    private Vector3 caculateOffsetPos(Node slot) => m_go.ToWorld(slot.LocalPosition + new Vector3(m_offset, 0));
}
