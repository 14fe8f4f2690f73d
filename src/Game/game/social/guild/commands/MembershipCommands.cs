using brav.vrk.guild.e;

namespace brav.vrk.guild.command;

public sealed class CreateGuildCommand(string name, string declaration, byte icon) : GuildCommand<P_SC_CreateGuild_Ack>
{
    protected override void send() => session.sendCreateGuild(name, declaration, icon);

    protected override void handle(P_SC_CreateGuild_Ack ack) => EventModule.raise<FinishCreateGuildEvent>(e => e.errCode = ack.code);
}

public sealed class DissolveGuildCommand : GuildCommand<P_SC_DissolveGuild_Ack>
{
    protected override void send() => session.sendDissolveGuild();

    protected override void handle(P_SC_DissolveGuild_Ack ack)
    {
        if (ack.code == 0)
            forgetGuild();
        EventModule.raise<FinishDissolveGuildEvent>(e => e.errCode = ack.code);
    }
}

public sealed class SerachGuildCommand(string guildName) : GuildCommand<P_SC_QueryGuild_Ack>
{
    protected override void send() => session.sendSerachGuildInfo(guildName);

    protected override void handle(P_SC_QueryGuild_Ack ack)
    {
        var data = ack.code == 0 ? ack.data : null;
        EventModule.raise<FinishSerachGuildEvent>(e => (e.errCode, e.data, e.serachName) = (ack.code, data, guildName));
    }
}

/// <summary>Applies to a guild.</summary>
public sealed class JoinGuildCommand(string guildName) : GuildCommand<P_SC_JoinGuild_Ack>
{
    public const int STILL_WAITING = 1;
    public const int ALREADY_APPLIED = 3;
    public const int LEVEL_TOO_LOW = 7;

    protected override void send() => session.sendJoinGuild(guildName);

    protected override void handle(P_SC_JoinGuild_Ack ack)
    {
        if (ack.code is 0 or ALREADY_APPLIED)
            guild?.addJoinList(guildName);
        EventModule.raise<FinishJoinGuildEvent>(e => (e.errCode, e.guildName) = (ack.code, guildName));
    }
}

public sealed class LeaveGuildCommand : GuildCommand<P_SC_LeaveGuild_Ack>
{
    protected override void send() => session.sendLeaveGuild();

    protected override void handle(P_SC_LeaveGuild_Ack ack)
    {
        if (ack.code == 0)
            forgetGuild();
        EventModule.raise<FinishLeaveGuildEvent>(e => e.errCode = ack.code);
    }
}

public sealed class GuildInvitationCommand(int userID) : GuildCommand<P_SC_GuildInvitation_Ack>
{
    protected override void send() => session.sendGuildInvitation(userID);

    protected override void handle(P_SC_GuildInvitation_Ack ack) =>
        EventModule.raise<FinishGuildInvitationEvent>(e => e.errorCode = ack.code);
}

/// <summary>Accepts an invitation.</summary>
public sealed class HandleGuildInvitationCommand(string guildName) : GuildCommand<P_SC_HandleGuildInvitation_Ack>
{
    protected override void send() => session.sendHandleGuildInvitation(guildName);

    protected override void handle(P_SC_HandleGuildInvitation_Ack ack)
    {
        account?.friendControl.removeGuildInvitation(guildName);
        EventModule.raise<FinishHandleGuildInvitationEvent>(e => e.errorCode = ack.code);
    }
}

/// <summary>Approves or rejects an applicant.</summary>
/// <param name="unLock">False if the screen waits for a further request.</param>
public sealed class HandleInitationList(GuidUserData data, bool approval, bool unLock) : GuildCommand<P_SC_HandleInitiationList_Ack>
{
    public const int HAS_GUILD = 2;
    public const int STILL_WAITING = 3;

    /// <summary>Whether an answer's code means that the application is closed.</summary>
    public static bool isSettled(int code) => code is 0 or HAS_GUILD or STILL_WAITING;

    public bool isAbout(GuidUserData applicant) => applicant.userID == data.userID;

    protected override bool expectsRefusal(int code) => isSettled(code);

    protected override void send() => session.sendHandleInitationList(data.userID, approval);

    protected override void handle(P_SC_HandleInitiationList_Ack ack)
    {
        if (isSettled(ack.code))
            guild?.initiationList.RemoveAll(isAbout);
        EventModule.raise<FinishHandleInitiationListEvent>(e => (e.errCode, e.approval, e.unLock) = (ack.code, approval, unLock));
    }
}
