using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>Lists what a lottery can give, each with its chance. Its template is the part <c>@RewardPool</c>.</summary>
public sealed class RewardPoolComponent
{
    /// <summary>Told when the panel opens or closes.</summary>
    public Action<bool>? activeAction;

    private readonly Node thisObj;
    private readonly RecycledGrid<RewardChance?> m_rewards;

    public RewardPoolComponent(Node go)
    {
        thisObj = go;
        m_rewards = new(go.Need<VRKUIWrapScrollList>("List"), bindCell);
        go.OnClick("Window/Close", closeUI);
    }

    /// <inheritdoc cref="RewardChances.of"/>
    public void setSingleData(List<uint> groupIDs) => m_rewards.setData([.. RewardChances.of(groupIDs)]);

    public void setActive(bool isActive)
    {
        activeAction?.Invoke(isActive);
        thisObj.Active = isActive;
    }

    public void closeUI()
    {
        BagUIUtils.hideTip();
        setActive(false);
    }

    /// <summary>A tip opens on the side that its item isn't on.</summary>
    private Action<RewardChance?> bindCell(Node cell)
    {
        var isOnLeft = cell.SiblingIndex < cell.Parent!.ChildCount / 2;
        return new ActivityLotteryItem(cell, thisObj.Need(isOnLeft ? "TipsRight" : "TipsLeft")).show;
    }

    private sealed class ActivityLotteryItem
    {
        private readonly PreRewardItemSlot m_slot;
        private readonly Label m_labelRate;
        private readonly Label m_count_lbl;

        public ActivityLotteryItem(Node go, Node tipsPos)
        {
            m_slot = new PreRewardItemSlot(0, go);
            m_slot.onClick = _ => BagUIUtils.showTip(Tip.Reward, m_slot.getData(), tipsPos.WorldPosition);
            m_labelRate = go.Need<Label>("Rate");
            m_count_lbl = go.Need<Label>("Count");
        }

        /// <param name="chance">Null hides the item.</param>
        public void show(RewardChance? chance)
        {
            m_slot.setActive(chance != null);
            if (chance is not var (bagID, rate))
                return;
            var bag = RewardBagReader.getInstance().getItem(bagID)!;
            m_slot.setData(bag.nameInfo);
            m_count_lbl.Text = bag.items[0].count.min > 1 ? $"x{bag.items[0].count.min}" : "";
            m_labelRate.Text = RewardChances.format(rate);
        }
    }
}
