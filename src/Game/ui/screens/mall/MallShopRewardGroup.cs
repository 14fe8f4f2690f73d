using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mall;

/// <summary>A grid of slots that preview rewards. A tap on one shows its tip.</summary>
internal sealed class MallShopRewardGroup
{
    private readonly Grid m_grid;
    private readonly PreRewardItemSlot[] m_items;

    public MallShopRewardGroup(Node go, Node tipsPos)
    {
        m_grid = go.Need<Grid>();
        m_items = [.. go.Children.Select(static (slot, pos) => new PreRewardItemSlot(pos, slot))];
        foreach (var slot in m_items)
            slot.onClick = _ => BagUIUtils.showTip(Tip.Reward, slot.getData(), tipsPos.WorldPosition);
    }

    public int slotCount => m_items.Length;

    public void show(IEnumerable<uint> rewardIDs) =>
        show(rewardIDs.Select(static id => RewardGroupReader.getInstance().getServerRewardGroupLevelItem(id).nameInfo));

    /// <summary>Shows as many rewards as there are slots, and hides the spare slots.</summary>
    public void show(IEnumerable<RewardNameInfo> rewards, string? countFormat = null)
    {
        var shown = rewards.Take(slotCount).ToList();
        foreach (var slot in m_items)
        {
            slot.setData(shown.ElementAtOrDefault(slot.getPos()));
            slot.setActive(slot.getData() != null);
            if (countFormat != null)
                slot.showCount(countFormat);
        }
        m_grid.Reposition();
    }
}
