using System.Numerics;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.leTou;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>A cell of the grid lottery.</summary>
/// <param name="colors">Background and number of an open cell, then those of a closed one.</param>
internal sealed class LeTouCell(Node go, ColorsComponent colors)
{
    private const int OPEN_COLORS = 0;
    private const int CLOSED_COLORS = 2;

    private readonly Sprite m_bg_sp = go.Need<Sprite>();
    private readonly Label m_number_lbl = go.Need<Label>("Number");
    private readonly Tween m_tweenScale = go.Need<TweenScale>();

    public void place(Vector2 position) => go.LocalPosition = new Vector3(position, 0);

    public void show(int number, bool isOpen)
    {
        m_number_lbl.setNumber(number);
        setColors(isOpen);
    }

    public void open()
    {
        setColors(isOpen: true);
        playEffect();
        m_tweenScale.replay();
    }

    public void playEffect() => UIParticle.playParticle(go, UIParticle.Type.ACTIVE);

    private void setColors(bool isOpen)
    {
        var first = isOpen ? OPEN_COLORS : CLOSED_COLORS;
        m_bg_sp.Color = colors.getColor(first);
        m_number_lbl.Color = colors.getColor(first + 1);
    }
}

/// <summary>A reward of the grid lottery. A tap takes it if it can be taken, and otherwise shows its tip.</summary>
internal sealed class LeTouRewardSlot
{
    private readonly Node m_go;
    private readonly PreRewardItemSlot m_rewardItemSlot;

    public LeTouRewardSlot(Node go, ActivityUIData screen, Action? take)
    {
        m_go = go;
        m_rewardItemSlot = new PreRewardItemSlot(0, go.Need("Reward"));
        m_rewardItemSlot.onClick = _ =>
        {
            if (canTake)
                take?.Invoke();
            else
                screen.onClickRewardNameInfo(m_rewardItemSlot.getData());
        };
    }

    /// <summary>As last shown, which is how the reveal finds the lines that a draw has completed.</summary>
    public bool canTake { get; private set; }

    /// <summary>Moves the reward of a line, and draws the stroke through its cells.</summary>
    public void place(Vector2 position, Vector2 first, Vector2 last)
    {
        const float OVERHANG = 76;
        var (way, stroke) = (last - first, m_go.Need<Widget>("Line"));
        m_go.LocalPosition = new Vector3(position, 0);
        stroke.Width = way.Length() + (2 * OVERHANG);
        stroke.Node.LocalPosition = new Vector3(((first + last) / 2) - position, 0);
        stroke.Node.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    /// <param name="reward">Null hides the slot.</param>
    public void show(LeTouControl.BoardReward? reward)
    {
        m_go.Active = reward != null;
        canTake = reward?.canTake == true;
        if (reward == null)
            return;
        showPreview(reward.rewardID, reward.isTakenReward);
        m_go.Need("Reward/Shade").Active = !canTake;
        m_go.Need("Reward/HaveReward").Active = canTake;
        m_go.Find("Line")?.Active = reward.haveReward;
    }

    public void showPreview(uint rewardID, bool isTaken)
    {
        m_rewardItemSlot.setData(RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardID).nameInfo);
        m_go.Need("Reward/TakenReward").Active = isTaken;
    }
}

/// <summary>The bar of draws made, turned upright, with a marker for each number's reward.</summary>
internal sealed class LeTouCountBar(Node go, ActivityUIData screen, Action<int> take)
{
    private readonly Slider m_bar_sd = go.Need<Slider>("Bar/Fill");
    private readonly Sprite m_bar_sp = go.Need<Sprite>("Bar");
    private readonly Label m_totalCount_lbl = go.Need<Label>("Total");
    private readonly Node m_markers = go.Need("Markers");
    private readonly List<LeTouRewardSlot> m_specialUIList = [];

    public void setBarReward(List<CountRewardData> rewards)
    {
        foreach (var marker in m_markers.Children)
            marker.Active = false;
        foreach (var (index, reward) in rewards.Index())
        {
            var marker = index < m_markers.Children.Count ? m_markers.Children[index] : m_markers.Children[0].Clone(m_markers);
            if (index == m_specialUIList.Count)
                m_specialUIList.Add(new LeTouRewardSlot(marker, screen, () => take(index)));
            marker.Name = $"Marker ({index})";
            marker.LocalPosition = marker.LocalPosition with { Y = m_bar_sp.Size.X * reward.count / rewards[^1].count };
            marker.Need<Label>("Number").setNumber(reward.count);
        }
    }

    public void updateUI(LeTouControl boards, ushort activityID)
    {
        foreach (var (id, marker) in m_specialUIList.Index())
            marker.show(boards.getRewardCountData(activityID, id));
        var total = boards.getCurRewardCount(activityID);
        var most = boards.getMaxRewardCount(activityID);
        m_bar_sd.Value = most == 0 ? 0 : Math.Min(1, (float)total / most);
        m_totalCount_lbl.setNumber(total);
    }
}
