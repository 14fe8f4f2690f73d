using brav.vrk.battle.logic.reward.etc;
using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The bar of the guild's donations today, with a marker for each milestone.</summary>
public sealed class DonateRewardComponent(Node root, Action<bool> setLock) : GuildPane(root, setLock)
{
    private readonly Slider m_bar_sd = root.Need<Slider>("Bar/Fill");
    private readonly Sprite m_bar_sp = root.Need<Sprite>("Bar");
    private readonly Label m_totalCount_lbl = root.Need<Label>("Today/Value");
    private readonly Node m_markers = root.Need("Markers");
    private readonly Node m_tip = root.Need("Tip");
    private readonly List<SpecialRewardUI> m_specialUIList = [];

    public void updateUI()
    {
        var milestones = guild.rewardDonateDatas;
        var full = Math.Max(1f, milestones.LastOrDefault()?.data.id ?? 0);
        m_bar_sd.Value = mainInfo.data.dayContribution / full;
        m_totalCount_lbl.Text = $"{mainInfo.data.dayContribution}";
        addMarkers(milestones.Count);
        foreach (var (marker, milestone) in m_specialUIList.Zip(milestones))
            marker.updateUI(milestone, x: m_bar_sp.Width * (milestone.data.id / full), onTap);
    }

    private static RewardNameInfo? findPreview(GuildControl.RewardCountData milestone) =>
        milestone.data.rewards is [var first, ..] && RewardGroupReader.getInstance().getItem((uint)first) != null
            ? RewardGroupReader.getInstance().getServerRewardGroupLevelItem((uint)first).nameInfo
            : null;

    /// <summary>The template has one hidden marker, which is copied for each milestone.</summary>
    private void addMarkers(int count)
    {
        while (m_specialUIList.Count < count)
        {
            var node = m_markers.Children[0].Clone(m_markers);
            node.Name = $"Marker ({m_specialUIList.Count})";
            node.Active = true;
            m_specialUIList.Add(new(node));
        }
    }

    private void onTap(GuildControl.RewardCountData milestone)
    {
        if (milestone.isWaiting)
            request(new TakeDonateRewardCommand((int)milestone.data.id));
        else if (LocalPlayer.battle != null && findPreview(milestone) is { } preview)
            BagUIUtils.showTip(Tip.Reward, preview, m_tip.WorldPosition, LocalPlayer.hero);
    }

    private sealed class SpecialRewardUI(Node marker)
    {
        private readonly PreRewardItemSlot m_rewardItemSlot = new(0, marker.Need("Slot"));
        private readonly Node m_shade_go = marker.Need("Shade");
        private readonly Node m_takenReward_go = marker.Need("Taken");
        private readonly Node m_waiting_go = marker.Need("New");
        private readonly Label m_number_lbl = marker.Need<Label>("Number");

        public void updateUI(GuildControl.RewardCountData milestone, float x, Action<GuildControl.RewardCountData> onTap)
        {
            marker.LocalPosition = marker.LocalPosition with { X = x };
            m_number_lbl.Text = $"{milestone.data.id}";
            m_shade_go.Active = !milestone.isWaiting;
            m_waiting_go.Active = milestone.isWaiting;
            m_takenReward_go.Active = milestone.isTakenReward;
            m_rewardItemSlot.setData(findPreview(milestone));
            m_rewardItemSlot.onClick = _ => onTap(milestone);
        }
    }
}
