using System.Numerics;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>A place in a ranking, with a medal for the first three.</summary>
public sealed class GuildPlace(Node row)
{
    private const int MEDAL_COUNT = 3;

    private readonly Label m_rank_lbl = row.Need<Label>("Rank");
    private readonly Sprite m_rank_sp = row.Need<Sprite>("Medal");

    public void show(int rank)
    {
        m_rank_lbl.Text = $"{rank}";
        m_rank_sp.Enabled = rank is >= 1 and <= MEDAL_COUNT;
        if (m_rank_sp.Enabled)
            m_rank_sp.SpriteName = $"ic_no{rank}";
    }

    public void showUnranked(string? text) => (m_rank_lbl.Text, m_rank_sp.Enabled) = (text ?? "", false);
}

/// <summary>The reward previews of a place.</summary>
public sealed class RankRewardItem(Node root)
{
    private static readonly Vector2 TIP_OFFSET = new(-320, 120);

    private readonly RewardSlotList m_rewardItemSlots = new(root, TIP_OFFSET);

    /// <param name="rewards">Reward groups, shown up to the first unknown one; null hides the previews.</param>
    public void setData(List<int>? rewards) => m_rewardItemSlots.setData(
        rewards?.Select(static id => (uint)id).TakeWhile(static id => RewardGroupReader.getInstance().getItem(id) != null).ToList());
}
