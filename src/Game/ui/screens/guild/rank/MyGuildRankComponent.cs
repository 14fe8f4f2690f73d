/*
 * Shows the ranking of all guilds, with the player's own guild in a separate row. Selecting the
 * page only sends the request and locks the screen; updateUI has to run once GuildControl holds
 * the answer, and fills the own row and then the list. Both are drawn by RankUI, so a change there
 * affects both.
 */
using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.rank;

namespace game.ui.uidata.guild;

/// <summary>The page of the ranking of all guilds, which is loaded each time it is selected.</summary>
public sealed class MyGuildRankComponent : GuildPage
{
    private readonly GuildList<GuildRankData> m_ranking;
    private readonly RankUI m_myRankItem;

    public MyGuildRankComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_ranking = new(root.Need("List"), static row => new RankUI(row));
        m_myRankItem = new(root.Need("Own"));
        root.OnClick("RaidRank", static () => UIModule.getInstance().openOverlay(UIPaths.GUILD_RAID_RANK));
    }

    public override void show() => request(new LoadGuildRankListCommand());

    public void updateUI()
    {
        var own = mainInfo.data;
        // Carries just the values that RankUI.show reads from an entry. Rank and guild name stay
        // unset here, because show takes them as separate arguments.
        GuildRankData entry = new()
        {
            contribution = own.contribution,
            ownerName = own.ownerName,
            level = own.level,
            icon = own.icon,
        };
        m_myRankItem.show(guild.myRank, own.realName, entry);
        m_ranking.setData(guild.guildRankList);
    }

    private sealed class RankUI(Node row) : IGuildRow<GuildRankData>
    {
        private readonly RankPlace m_place = new(row);
        private readonly Sprite m_icon_spr = row.Need<Sprite>("Icon");
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_level_lbl = row.Need<Label>("Level");
        private readonly Label m_contribute_lbl = row.Need<Label>("Contribution");
        private readonly Label m_host_lbl = row.Need<Label>("President");
        private readonly RankRewardItem m_rewardItem = new(row.Need("Rewards"));
        private readonly Node m_selected_go = row.Need("Selected");

        /// <summary>
        /// Takes the place from the entry and not from the index, so the number shown does not
        /// depend on the order of the list.
        /// </summary>
        public void setUI(GuildRankData entry, int index) => show(entry.rank, GuildTexts.masked(entry.guildName), entry);

        public void show(int rank, string name, GuildRankData entry)
        {
            if (rank == GuildControl.UNRANKED)
                m_place.showUnranked(GuildStringTable.RankLess);
            else
                m_place.show(rank);
            m_icon_spr.showEmblem(entry.icon);
            m_name_lbl.Text = name;
            m_host_lbl.Text = entry.ownerName;
            m_level_lbl.Text = $"{entry.level}";
            m_contribute_lbl.Text = $"{entry.contribution}";
            // Rewards are looked up only for places from 1 upwards; null hides the previews.
            m_rewardItem.setData(rank > 0 ? GuildRankInfoReader.getInstance().getRewardsList(rank) : null);
            // Compares places, not guilds: if myRank is 7, the row of place 7 is marked. The own
            // row is drawn with myRank itself and so is marked too.
            m_selected_go.Active = rank == guild.myRank;
        }
    }
}
