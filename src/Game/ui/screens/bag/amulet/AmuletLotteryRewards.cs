/*
 * Draws the markers of today's draw rewards along a bar and lets the player claim them. updateUI
 * places every marker and creates missing ones through addMarker, which also attaches the tap
 * handler. A marker, its slot in m_slots and its entry in rewardLotteryDatas share one index, so
 * the order of that list has to stay the same between updates.
 */
using brav.vrk.amulet;
using brav.vrk.amulet.command;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>The bar of today's draws, with a marker for each number's reward.</summary>
public sealed class CountRewardComponent(Node go)
{
    private readonly Sprite m_bar_sp = go.Need<Sprite>("Sprite/Lottery_Bar");
    private readonly Node m_markers = go.Need("Markers");
    private readonly List<PreRewardItemSlot> m_slots = [];

    public void updateUI(AmuletControl owned)
    {
        // A float, so that the divisions below keep their fraction: with a maximum of 5, 2 draws
        // fill 0.4 of the bar.
        float most = AmuletLotteryActivationInfoReader.getInstance().getMaxLotteryRewardCount();
        m_bar_sp.Node.Need<Slider>().Value = owned.getLotteryCount() / most;
        foreach (var (index, reward) in owned.rewardLotteryDatas.Index())
        {
            // Indices rise from 0, so at most one slot is missing here and one call is enough.
            if (index == m_slots.Count)
                addMarker(index);
            var marker = m_markers.Children[index];
            marker.LocalPosition = marker.LocalPosition with { X = m_bar_sp.Size.X * reward.id / most };
            marker.Need<Label>("Number").Text = $"{reward.id}";
            marker.Need("Reward/Shade").Active = !isClaimable(reward);
            marker.Need("Reward/HaveReward").Active = isClaimable(reward);
            marker.Need("Reward/TakenReward").Active = reward.isTakenReward;
            m_slots[index].setData(RewardGroupReader.getInstance().getServerRewardGroupLevelItem((uint)reward.rewardID).nameInfo);
        }
    }

    private static bool isClaimable(AmuletControl.RewardCountData reward) => reward.haveReward && !reward.isTakenReward;

    private void addMarker(int index)
    {
        // Uses up the layout's own children before it clones the first, so m_markers needs at
        // least one child.
        var marker = index < m_markers.Children.Count ? m_markers.Children[index] : m_markers.Children[0].Clone(m_markers);
        m_slots.Add(new PreRewardItemSlot(index, marker.Need("Reward")) { onClick = _ => onClickMarker(index) });
    }

    private void onClickMarker(int index)
    {
        // The reward is read again at the tap, so one that has been taken since the handler was
        // attached shows its tip.
        if (amulets?.rewardLotteryDatas.ElementAtOrDefault(index) is not { } reward)
            return;
        if (isClaimable(reward))
            request(new TakeAmuletCountRewardCommand(reward.id));
        else
            BagUIUtils.showTip(Tip.Reward, m_slots[index].getData(), m_slots[index].getPosition(), LocalPlayer.hero);
    }
}
