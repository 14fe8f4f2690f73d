using Engine;

namespace game.ui.uidata.rank;

/// <summary>This server's guilds by their contribution.</summary>
public class AllRankGuildComponent(Node go) : AllRankTab(go)
{
    private readonly EntryList<GuildRankData> m_list = new(go, bindRow);
    private readonly GuildRankItem m_myRankItem = new(go.Need("MyRankInfo"));
    private readonly Node m_NoGuild = go.Need("NoGuild");
    private List<GuildRankData> m_ranking = [];

    /// <summary>Takes a copy of the ranking that the account has loaded, which the next load empties.</summary>
    public void updateRankData()
    {
        if (LocalPlayer.account?.guildControl is { } guilds)
            m_ranking = [.. guilds.guildRankList];
    }

    public override void show()
    {
        if (LocalPlayer.account?.guildControl is not { } guilds)
            return;
        base.show();
        m_list.setData(m_ranking);

        var hasGuild = guilds.checkHaveMyGuild();
        m_NoGuild.Active = !hasGuild;
        m_myRankItem.setActive(hasGuild);
        if (hasGuild)
            m_myRankItem.setUI(m_ranking.Find(entry => guilds.isMyGuild(entry.guildName)) ?? describeUnranked(guilds.selfInfo.mainInfo.data));
    }

    private static Action<int, GuildRankData> bindRow(Node row)
    {
        var item = new GuildRankItem(row);
        return (_, entry) => item.setUI(entry);
    }

    /// <summary>Only complete once the player has opened the guild's window, unlike the entries of the ranking.</summary>
    private static GuildRankData describeUnranked(GuildData guild) => new()
    {
        guildName = guild.realName,
        contribution = guild.contribution,
        ownerName = guild.ownerName,
        level = guild.level,
        icon = guild.icon,
    };
}

/// <summary>No message carries the guild ranking of all servers, so this list is never filled.</summary>
public sealed class AllRankGuildServerComponenet(Node go) : AllRankGuildComponent(go);
