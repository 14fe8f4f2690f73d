/*
 * Fills a row with a guild's place, name, emblem, reward and time in a raid ranking. GuildInfoUI
 * draws an entry from the ranking and keeps it for the member tip. MyRankComponent finds the
 * player's guild in the same list and hands the entry to that method, or, if the guild is absent,
 * calls the two protected helpers itself with the guild's own name and icon and an empty result.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.guild;
using static game.ui.uidata.rank.AllRankTuanBenComponent;

namespace game.ui.uidata.rank;

/// <summary>A guild's row in a raid ranking.</summary>
public class GuildInfoUI(Node row)
{
    private readonly RankPlace m_place = new(row.Need<Label>("No/Label"), row.Need<Sprite>("No"));
    private readonly Sprite m_icon_sp = row.Need<Sprite>("icon");
    private readonly Label m_name_lbl = row.Need<Label>("Name");
    private readonly Node m_reward_go = row.Need("ItemDb");
    private readonly Label m_reward_lbl = row.Need<Label>("ItemDb/Label");
    private readonly Label m_time_lbl = row.Need<Label>("time");
    private RaidRankData? m_data;

    public void setActive(bool active) => row.Active = active;

    public void setData(RaidRankData entry, RankType type, int rank)
    {
        m_data = entry;
        m_place.show(rank);
        showGuild(entry.guildRealName, entry.guildIcon);
        // For this type, both the reward and the time text are worked out by first pass, so the
        // two calls below must get the same flag.
        var isByFirstPass = type == RankType.kaihuang;
        showResult(RaidRankings.findReward(rank, isByFirstPass), RaidRankings.describeTime(entry, isByFirstPass));
    }

    public void showMemberTips()
    {
        // Before the first entry is set there is nothing to describe, so the call does nothing.
        if (m_data != null)
            BagUIUtils.showTip(Tip.GuildMpRank, m_data, row.WorldPosition);
    }

    protected void showGuild(string name, byte icon)
    {
        m_name_lbl.Text = GuildTexts.masked(name);
        m_icon_sp.showEmblem(icon);
    }

    /// <param name="contribution">Null if the place has no reward.</param>
    protected void showResult(uint? contribution, string timeText)
    {
        // Null also formats as an empty text, so the label holds no old number while its node is
        // hidden.
        m_reward_go.Active = contribution != null;
        m_reward_lbl.Text = $"{contribution}";
        m_time_lbl.Text = timeText;
    }
}

/// <summary>The row of the player's own guild.</summary>
public sealed class MyRankComponent(Node row) : GuildInfoUI(row)
{
    /// <summary>
    /// The same node that the base row draws the place on; hiding it keeps a place from an earlier
    /// list out of sight.
    /// </summary>
    private readonly Node m_rank_go = row.Need("No");
    private readonly Label m_noData_lbl = row.Need<Label>("NoData");

    public void setData(GuildData guild, List<RaidRankData> ranking, RankType type)
    {
        var index = ranking.FindIndex(entry => entry.guildRealName == guild.realName);
        m_rank_go.Active = index >= 0;
        m_noData_lbl.Text = index >= 0 ? "" : GuildStringTable.RankLess;
        if (index >= 0)
        {
            // The index counts from 0 and places from 1, so index 0 is shown as place 1.
            setData(ranking[index], type, index + 1);
            return;
        }
        showGuild(guild.realName, guild.icon);
        showResult(contribution: null, timeText: "");
    }
}
