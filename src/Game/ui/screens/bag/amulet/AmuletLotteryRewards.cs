using brav.vrk.amulet;
using brav.vrk.amulet.command;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;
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
        float most = AmuletLotteryActivationInfoReader.getInstance().getMaxLotteryRewardCount();
        m_bar_sp.Node.Need<Slider>().Value = owned.getLotteryCount() / most;
        foreach (var (index, reward) in owned.rewardLotteryDatas.Index())
        {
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
        var marker = index < m_markers.Children.Count ? m_markers.Children[index] : m_markers.Children[0].Clone(m_markers);
        m_slots.Add(new PreRewardItemSlot(index, marker.Need("Reward")) { onClick = _ => onClickMarker(index) });
    }

    private void onClickMarker(int index)
    {
        if (amulets?.rewardLotteryDatas.ElementAtOrDefault(index) is not { } reward)
            return;
        if (isClaimable(reward))
            request(new TakeAmuletCountRewardCommand(reward.id));
        else
            BagUIUtils.showTip(Tip.Reward, m_slots[index].getData(), m_slots[index].getPosition(), LocalPlayer.hero, "");
    }
}

/// <summary>What a draw can give, each with its chance.</summary>
public sealed class AmuletRewardPool
{
    private const float RATE_PER_PERCENT = 100;

    private readonly Node m_go;
    private readonly PreRewardItemSlot[] m_slots;

    public AmuletRewardPool(Node go)
    {
        m_go = go;
        m_slots = [.. go.Need("Window/Grid").Children.Select((cell, index) => new PreRewardItemSlot(index, cell))];
        foreach (var slot in m_slots)
            slot.onClick = cell => BagUIUtils.showTip(Tip.Reward, slot.getData(), cell.WorldPosition, LocalPlayer.hero, "");
        go.OnClick("Window/Close", onClickClose);
    }

    public void show(uint groupID)
    {
        m_go.Active = true;
        var rewards = RewardGroupReader.getInstance().getServerRewardGroupLevelItem(groupID).rewards;
        foreach (var (index, slot) in m_slots.Index())
        {
            slot.setActive(index < rewards.Count);
            if (index >= rewards.Count)
                continue;
            slot.setData(RewardBagReader.getInstance().getItem(rewards[index].items[0])?.nameInfo);
            slot.getGo().Need<Label>("Rate").Text = $"{rewards[index].rate / RATE_PER_PERCENT:0.##}%";
        }
    }

    public void hide() => m_go.Active = false;

    private void onClickClose()
    {
        BagUIUtils.hideTip();
        hide();
    }
}
