using brav.vrk.guild;
using Engine;

namespace game.ui.uidata.rank;

/// <summary>This server's guilds by their contribution.</summary>
public class AllRankGuildComponent(Node go) : AllRankTab(go)
{
    private readonly EntryList<GuildRankData> m_list = new(go, bindRow);
    private readonly GuildRankItem m_myRankItem = new(go.Need("MyRankInfo"));
    private readonly Node m_NoGuild = go.Need("NoGuild");
    private List<GuildRankData> m_ranking = [];
    private int m_myRank = GuildControl.UNRANKED;

    /// <summary>Takes a copy of the ranking that the account has loaded, which the next load empties.</summary>
    public void updateRankData()
    {
        if (LocalPlayer.account?.guildControl is { } guilds)
            (m_ranking, m_myRank) = ([.. guilds.guildRankList], guilds.myRank);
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
            showOwn(guilds.selfInfo.mainInfo.data);
    }

    private static Action<int, GuildRankData> bindRow(Node row)
    {
        var item = new GuildRankItem(row);
        return (_, entry) => item.setUI(entry);
    }

    private void showOwn(GuildData guild) => m_myRankItem.setUI(new GuildRankData
    {
        rank = (ushort)Math.Max(m_myRank, 0),
        guildName = guild.realName,
        contribution = guild.contribution,
        ownerName = guild.ownerName,
        level = guild.level,
        icon = guild.icon,
    });
}

/// <summary>No message carries the guild ranking of all servers, so this list is never filled.</summary>
public sealed class AllRankGuildServerComponenet(Node go) : AllRankGuildComponent(go);
