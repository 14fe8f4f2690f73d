using brav.vrk.guild.e;

namespace brav.vrk.guild.command;

/// <summary>Loads the player's membership: position, guild name, coins and taken milestones.</summary>
public sealed class LoadSelfGuildDataCommand : GuildCommand<P_SC_GetSelfGuildData_Ack>
{
    /// <summary>True, because a player without a guild may get any code. The answer is complete in either case.</summary>
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.sendLoadSelfGuildData();

    protected override void handle(P_SC_GetSelfGuildData_Ack ack)
    {
        if (guild == null)
            return;
        var self = guild.selfInfo;
        self.setPosition(ack.position);
        self.mainInfo.setGuildName(ack.guildName);
        self.mainInfo.setRealGuildName(ack.realName);
        (self.icon, guild.leaveGuildTime, guild.guildCash) = (ack.icon, ack.leaveGuildTime, ack.guildCash);
        guild.setDevelopmentListInfo(ack.development);
        guild.loadDonateTakenList(ack.donateRewards);
    }
}

/// <summary>Loads the details and members of the player's guild. The server refuses a player who has none.</summary>
public sealed class LoadMyGuildInfoCommand(bool openTab) : GuildLoadCommand
{
    public override void start()
    {
        session.sendLoadMyGuildInfo();
        onAnswer<P_SC_GetGuildDetailData_Ack>(onDetail);
        onPage(static (P_SC_GetGuildDetailData_Ntf page) => page.members, static (guild, members) => guild.addMembersInfo(members));
    }

    protected override void onLoaded()
    {
        guild?.clearInitiationList();
        announce(0);
    }

    private void onDetail(P_SC_GetGuildDetailData_Ack ack)
    {
        guild?.clearMemberInfoList();
        if (ack.code == 0)
            guild?.loadMyGuildInfo(ack.detailData);
        else
            announce(ack.code);

        if (ack is { code: 0, detailData.data.members: > 0 and var count })
            expect(count);
        else
            finish(true);
    }

    private void announce(ushort code) => EventModule.raise<FinishLoadGuildEvent>(e => (e.errCode, e.openTab) = (code, openTab));
}

/// <summary>Sends no request; notifies the guild screen that the loads queued before it are done.</summary>
public sealed class OpenMyGuildCommand : Command
{
    public override void start()
    {
        EventModule.raise<OpenMyGuildEvent>();
        finish(true);
    }
}

/// <summary>Loads the list of guilds. A refusal counts as an empty list, because the player can still search or found one.</summary>
public sealed class LoadGuildListCommand : GuildLoadCommand
{
    public override void start()
    {
        session.sendGetGuildList();
        onAnswer<P_SC_GetGuildList_Ack>(ack =>
        {
            guild?.clearGuildList();
            expect(ack.code == 0 ? ack.count : 0);
        });
        onPage(static (P_SC_GetGuildList_Ntf page) => page.datas, static (guild, guilds) => guild.loadGuildDatas(guilds));
    }

    protected override void onLoaded() => EventModule.raise<FinishLoadGuildListEvent>();
}

public sealed class LoadGuildNewsCommand : GuildLoadCommand
{
    public override void start()
    {
        session.sendLoadGuildNews();
        onAnswer<P_SC_GetDynamicData_Ack>(ack =>
        {
            guild?.clearNewsList();
            expect(ack.code, ack.count);
        });
        onPage(static (P_SC_GetDynamicData_Ntf page) => page.dataList, static (guild, news) => guild.loadNewsList(news));
    }

    protected override void onLoaded() => EventModule.raise<FinishLoadGuildNewsEvent>();
}

public sealed class LoadInitiationListCommand : GuildLoadCommand
{
    public override void start()
    {
        session.sendLoadInitiationList();
        onAnswer<P_SC_GetInitiationList_Ack>(ack =>
        {
            guild?.clearInitiationList();
            expect(ack.code, ack.count);
        });
        onPage(static (P_SC_GetInitiationList_Ntf page) => page.dataList, static (guild, users) => guild.loadInitiationList(users));
    }

    protected override void onLoaded() => EventModule.raise<FinishLoasInitiationEvent>();
}
