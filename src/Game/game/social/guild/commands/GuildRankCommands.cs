using brav.vrk.guild.e;

namespace brav.vrk.guild.command;

/// <summary>Loads the ranking of all guilds. A refusal counts as an empty ranking.</summary>
public sealed class LoadGuildRankListCommand : GuildLoadCommand
{
    public override void start()
    {
        guild?.clearGuildRankList();
        session.sendLoadGuildRankList();
        onAnswer<P_SC_GetGuildRankData_Ack>(ack => expect(ack.code == 0 ? ack.count : 0));
        onPage(static (P_SC_GetGuildRankData_Ntf page) => page.rankList, static (guild, ranks) => guild.addGuildRankList(ranks));
    }

    protected override void onLoaded()
    {
        guild?.updateMyRank();
        EventModule.raise<FinishLoadGuildRankListEvent>();
    }
}

/// <param name="type">0 ranks by the date of the first pass, 1 by the time needed.</param>
/// <param name="raidID">The raid's floor.</param>
public sealed class LoadGuildRaidRankCommand(byte type, int raidID) : GuildCommand<P_SC_GetGuildRaidRank_Ack>
{
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.sendLoadGuildRaidRankInfo(type, raidID);

    protected override void handle(P_SC_GetGuildRaidRank_Ack ack)
    {
        if (guild == null)
            return;
        guild.copyGuildRaidRankInfo(ack.datas);
        EventModule.raise<FinishLoadGuildRaidRankEvent>();
    }
}

/// <summary>Loads the guilds' scores in the guild battle.</summary>
/// <param name="type">Only passed on to the event.</param>
/// <param name="page">0 for this week, 1 for the last.</param>
public sealed class GetGuildScoreCommand(int type, byte page) : GuildLoadCommand
{
    public override void start()
    {
        guild?.guildBattleServerDataList.Clear();
        session.sendGetGuildScore(page);
        onAnswer<P_SC_GetGuildScore_Ack>(ack =>
        {
            if (ack.code == 0 && guild != null)
                (guild.guildGuildBattleScore, guild.guildBattleRewardTaken[page]) = (ack.score, ack.isTake || ack.score == 0);
            expect(ack.code, ack.rankListCount);
        });
        onPage(static (P_SC_GetGuildScore_Ntf page) => page.rankList, static (guild, scores) => guild.guildBattleServerDataList.AddRange(scores));
    }

    protected override void onLoaded() => EventModule.raise<FinishGetScoreEvent>(e => (e.rankType, e.weekType) = (type, page));
}

/// <summary>Loads the players' scores in the guild battle.</summary>
/// <inheritdoc cref="GetGuildScoreCommand"/>
public sealed class GetPersonScoreCommand(int type, byte page) : GuildLoadCommand
{
    public override void start()
    {
        guild?.guildBattlePersonServerDataList.Clear();
        session.sendGetPersonScore(page);
        onAnswer<P_SC_GetPresonScore_Ack>(ack =>
        {
            if (ack.code == 0 && guild != null)
                (guild.personGuildBattleScore, guild.guildBattlePersonRewardTaken[page]) = (ack.score, ack.isTake || ack.score == 0);
            expect(ack.code, ack.rankListCount);
        });
        onPage(
            static (P_SC_GetPresonScore_Ntf page) => page.rankList,
            static (guild, scores) => guild.guildBattlePersonServerDataList.AddRange(scores));
    }

    protected override void onLoaded() => EventModule.raise<FinishGetScoreEvent>(e => (e.rankType, e.weekType) = (type, page));
}
