using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.guild;

namespace game.ui.uidata.rank;

/// <summary>A row of the guild ranking, with the rewards of its place.</summary>
public sealed class GuildRankItem(Node row)
{
    private static readonly Vector2 TIP_OFFSET = new(-330, 200);

    private readonly RankPlace m_place = new(row.Need<Label>("RankNum"), row.Need<Sprite>("Medal"));
    private readonly Sprite m_icon_spr = row.Need<Sprite>("guildIcon");
    private readonly Label m_name_lbl = row.Need<Label>("guildName");
    private readonly Label m_level_lbl = row.Need<Label>("guildLevel");
    private readonly Label m_contribute_lbl = row.Need<Label>("contribute");
    private readonly RewardSlotList m_rewardItem = new(row.Need("guildReward"), TIP_OFFSET);

    public void setActive(bool active) => row.Active = active;

    /// <param name="guild">Its rank is 0 if it is not in the ranking.</param>
    public void setUI(GuildRankData guild)
    {
        m_place.show(guild.rank);
        m_icon_spr.showEmblem(guild.icon);
        m_name_lbl.Text = GuildTexts.masked(guild.guildName);
        m_level_lbl.setNumber(guild.level);
        m_contribute_lbl.setNumber(guild.contribution);
        m_rewardItem.setData(GuildRankInfoReader.getInstance().getRewardsList(guild.rank)?.ConvertAll(static id => (uint)id));
    }
}
