using brav.vrk.guild.e;

namespace brav.vrk.guild.command;

/// <param name="unlock">False if the screen waits for a further request.</param>
public sealed class ChangeGuildIcon(byte icon, bool unlock) : GuildCommand<P_SC_ChangeIcon_Ack>
{
    protected override void send() => session.sendChangeGuildIcon(icon);

    protected override void handle(P_SC_ChangeIcon_Ack ack) =>
        EventModule.raise<FinishChangeGuildIconEvent>(e => (e.errCode, e.icon, e.unlock) = (ack.code, icon, unlock));
}

/// <param name="unlock">False if the screen waits for a further request.</param>
public sealed class GuildDeclarationCommand(string content, bool unlock) : GuildCommand<P_SC_GuildDeclaration_Ack>
{
    protected override void send() => session.sendGuildDeclaration(content);

    protected override void handle(P_SC_GuildDeclaration_Ack ack) =>
        EventModule.raise<GuildDeclarationEvent>(e => (e.errCode, e.content, e.unlock) = (ack.code, content, unlock));
}

public sealed class GuildAnnoucementCommand(string content) : GuildCommand<P_SC_GuildNotice_Ack>
{
    protected override void send() => session.sendGuildNotice(content);

    protected override void handle(P_SC_GuildNotice_Ack ack) =>
        EventModule.raise<FinishGuildNoticeEvent>(e => (e.errCode, e.content) = (ack.code, content));
}

/// <summary>A president who hands over the presidency becomes an ordinary member.</summary>
public sealed class GuildChangePositionCommand(int userID, byte position) : GuildCommand<P_SC_GuildChangePosition_Ack>
{
    protected override void send() => session.sendGuildChangePosition(userID, position);

    protected override void handle(P_SC_GuildChangePosition_Ack ack)
    {
        if (ack.code == 0 && account != null)
        {
            account.guildControl.changePosition(position, userID, isMine: false);
            if (position == (byte)POSITION_TYPE.PT_PRESIDENT)
                account.guildControl.changePosition((byte)POSITION_TYPE.PT_ELITE, account.userID, isMine: true);
        }
        EventModule.raise<FinishGuildChangePositionEvent>(e => (e.errCode, e.userID, e.position) = (ack.code, userID, position));
    }
}

public sealed class GuildKickUserCommand(int userID) : GuildCommand<P_SC_GuildKickUser_Ack>
{
    protected override void send() => session.sendGuildKickUser(userID);

    protected override void handle(P_SC_GuildKickUser_Ack ack)
    {
        if (ack.code == 0)
            guild?.removeMember(userID);
        EventModule.raise<FinishGuildKickUserEvent>(e => (e.errCode, e.userID) = (ack.code, userID));
    }
}

/// <summary>Sets the player's display name in the guild's member list.</summary>
public sealed class ReMarkCommand(string name) : GuildCommand<P_SC_SetRemarks_Ack>
{
    protected override void send()
    {
        guild?.clearGuildRankList();
        session.sendReMark(name);
    }

    protected override void handle(P_SC_SetRemarks_Ack ack) =>
        EventModule.raise<FinishReMarkEvent>(e => (e.errCode, e.name) = (ack.code, name));
}
