using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>Lists what a lottery can give, each with its chance. Its template is the part <c>@RewardPool</c>.</summary>
public sealed class RewardPoolComponent
{
    /// <summary>Told when the panel opens or closes.</summary>
    public Action<bool>? activeAction;

    private readonly Node thisObj;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly ActivityLotteryItem[][] m_groupList;
    private List<RewardChance> m_rewards = [];

    public RewardPoolComponent(Node go)
    {
        thisObj = go;
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("List");
        m_wrapScrollList.onWrapItemInitialize = fillRow;
        m_groupList = [.. m_wrapScrollList.grid.Node.Children.Select(bindRow)];
        go.OnClick("Window/Close", closeUI);
    }

    private int itemsPerRow => m_groupList[0].Length;

    /// <inheritdoc cref="RewardChances.of"/>
    public void setSingleData(List<uint> groupIDs)
    {
        m_rewards = RewardChances.of(groupIDs);
        m_wrapScrollList.resetSize(m_rewards.Count.dividedRoundingUp(itemsPerRow));
    }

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
    private ActivityLotteryItem[] bindRow(Node row) =>
    [
        .. row.Children.Select((cell, column) =>
            new ActivityLotteryItem(cell, thisObj.Need(column < row.Children.Count / 2 ? "TipsRight" : "TipsLeft"))),
    ];

    private void fillRow(int wrapIndex, int realIndex)
    {
        foreach (var (column, item) in m_groupList[wrapIndex].Index())
        {
            var index = (realIndex * itemsPerRow) + column;
            item.show(index < m_rewards.Count ? m_rewards[index] : null);
        }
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
