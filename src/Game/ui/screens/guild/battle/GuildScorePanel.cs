using brav.vrk.guild;
using Engine;
using Engine.Widgets;
using game.ui.uidata.rank;
using static brav.vrk.guild.GuildControl;

namespace game.ui.uidata.guild;

/// <summary>A ranking of the guild battle above the player's own line. It lists 100 places, whether they are taken or not.</summary>
public sealed class GuildScorePanel(Node root)
{
    private const int PLACES = 100;

    private readonly GuildList<Line> m_ranking = new(root.Need("List"), static row => new RankUI(row));
    private readonly RankUI m_myRank = new(root.Need("Own"));

    public void hide() => root.Active = false;

    public void showGuilds(GuildControl guild)
    {
        var own = guild.getGuildBattleSelfGuildServerData();
        show(guild.guildBattleServerDataList, own?.rank, own?.data, (rank, entry) =>
        {
            var bracket = guild.getGuildBattleReaderDataByRank(rank);
            return new Line(rank, bracket, entry?.guildName.ToString(), entry?.score) { icon = entry?.icon };
        });
    }

    public void showPlayers(GuildControl guild)
    {
        var own = guild.getGuildBattleSelfServerData();
        show(guild.guildBattlePersonServerDataList, own?.rank, own?.data, (rank, entry) =>
        {
            var bracket = guild.getGuildBattlePersonReaderDataByRank(rank);
            return new Line(rank, bracket, entry?.guildName.ToString(), entry?.score) { nickname = entry?.nickname.ToString() };
        });
    }

    private void show<T>(List<T> entries, int? ownRank, T? own, Func<int, T?, Line> toLine) where T : class
    {
        root.Active = true;
        m_ranking.setData(Enumerable.Range(1, PLACES).Select(rank => toLine(rank, entries.ElementAtOrDefault(rank - 1))));
        m_myRank.setUI(toLine(ownRank ?? UNRANKED, own), 0);
    }

    private sealed record Line(int rank, GuildBattleReaderData? bracket, string? guildName, int? score)
    {
        public byte? icon { get; init; }

        public string? nickname { get; init; }
    }

    /// <summary>The guilds' rows have an icon, the players' a nickname.</summary>
    private sealed class RankUI(Node row) : IGuildRow<Line>
    {
        private readonly RankPlace m_place = new(row);
        private readonly Sprite? m_icon_sp = row.Find<Sprite>("Icon");
        private readonly Label? m_nickName_lbl = row.Find<Label>("Nickname");
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_point_lbl = row.Need<Label>("Score");
        private readonly RankRewardItem m_rewardItem = new(row.Need("Rewards"));

        public void setUI(Line line, int index)
        {
            if (line.bracket == null)
                m_place.showUnranked(GuildTexts.NO_VALUE);
            else
                m_place.show(line.rank);
            m_icon_sp?.SpriteName = line.icon is { } icon ? GuildIcons.spriteOf(icon) : "";
            m_nickName_lbl?.Text = line.nickname ?? GuildTexts.NO_VALUE;
            m_name_lbl.Text = line.guildName == null ? GuildTexts.NO_VALUE : GuildTexts.masked(line.guildName);
            m_point_lbl.Text = line.score is { } score ? $"{score}" : GuildTexts.NO_VALUE;
            m_rewardItem.setData(line.bracket?.rewards);
        }
    }
}
