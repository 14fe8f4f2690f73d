using brav.vrk.chat.e;
using static ProtoC.CHAT_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Replaces a channel's messages with its history since a server time.</summary>
public sealed class LoadChatRecordCommand(CHAT_CHANNEL_TYPE channel, int startTime) : CountedLoadCommand
{
    public override void start()
    {
        session.loadChatRecord(new P_CS_LoadChatRecord_Req { type = (byte)channel, startTime = startTime });
        onAnswer<P_SC_LoadChatRecord_Ack>(ack =>
        {
            account?.chatControl.clearRecord(channel);
            expect(account == null ? 0 : ack.count);
        });
        onAnswer<P_SC_ChatRecordData_Ntf>(notice =>
        {
            foreach (var info in notice.infos.Where(checkChatInfo))
                account?.chatControl.addRecord(info);
            received(notice.infos.Count);
        });
    }

    private bool checkChatInfo(ChatInfo info) => channel switch
    {
        CCT_WORLD => (CHAT_CHANNEL_TYPE)info.type is CCT_WORLD or CCT_TEAM or CCT_MPRAID,
        CCT_PRIVATE or CCT_GUILD => info.type == (byte)channel,
        _ => true,
    };
}

public sealed class GetBlackListReqCommand : CountedLoadCommand
{
    public override void start()
    {
        session.getBlackList();
        onAnswer<P_SC_GetBlackList_Ack>(ack =>
        {
            account?.chatControl.getBlackList().Clear();
            expect(ack.count);
        });
        onAnswer<P_SC_BlackList_Ntf>(notice =>
        {
            account?.chatControl.loadBlackList(notice.blackList);
            received(notice.blackList.Count);
        });
    }
}

public sealed class AddBlackListReqCommand(ChatUser user) : SingleAnswerCommand<P_SC_AddBlackList_Ack>
{
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.addBlackList(new P_CS_AddBlackList_Req { data = user });

    protected override void handle(P_SC_AddBlackList_Ack ack)
    {
        if (ack.code == 0 && account?.chatControl is { } chat && !chat.inBlackList(user))
            chat.addBlackList(user);
    }
}

public sealed class RemoveBlackListReqCommand(ChatUser user) : SingleAnswerCommand<P_SC_RemoveBlackList_Ack>
{
    public bool isAbout(ChatUser other) => other.userID == user.userID;

    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.rmvBlackList(new P_CS_RemoveBlackList_Req { data = user });

    protected override void handle(P_SC_RemoveBlackList_Ack ack)
    {
        if (ack.code == 0 && account?.chatControl is { } chat && chat.findBlackList(user.userID) is >= 0 and var index)
            chat.rmvBlackList(index);
    }
}

/// <param name="chatTime">When the reported message was sent.</param>
/// <param name="reportMask">One bit for each reason.</param>
/// <param name="report">The player's comment.</param>
public sealed class ReportChatCommand(int chatTime, ChatUser user, string content, int reportMask, string report) : SessionCommand
{
    public override void start()
    {
        session.reportChatUser(
            new P_CS_ReportChat_Req { time = chatTime, speaker = user, content = content, reportMask = reportMask, report = report });
        onAnswer<P_SC_ReportChat_Ack>(ack =>
        {
            toast(ack.code == 0 ? CommonStringTable.ReportSuccess : CommonStringTable.ReportFail.format(ack.code));
            finish(true);
        });
    }
}

/// <summary>Silences a member in the guild channel.</summary>
public sealed class GuildForbidSpeakCommand(int userID) : SingleAnswerCommand<P_SC_GuildForbiddenSpeak_Ack>
{
    protected override void send() => session.sendGuildForbid(new P_CS_GuildForbiddenSpeak_Req { userID = userID });

    protected override void handle(P_SC_GuildForbiddenSpeak_Ack ack) => GuildForbidSpeakEvent.fireEvent(ack.code);
}
