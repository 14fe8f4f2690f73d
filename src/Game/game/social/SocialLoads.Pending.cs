namespace brav.vrk.battle.logic.net.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadFriendCommand : CountedLoadCommand
{
    public override void start()
    {
        session.loadFriend();
        onAnswer<P_SC_LoadFriend_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_LoadFriendData_Ntf>(notice => received(notice.friendList.Count));
    }
}

[Pending]
public sealed class GetMailCommand : CountedLoadCommand
{
    public override void start()
    {
        session.doGetAllMailListReq();
        onAnswer<P_SC_GetMailList_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_MailList_Ntf>(notice => received(notice.mailList.Count));
    }
}

[Pending]
public sealed class LoadChatRecordCommand(CHAT_CHANNEL_TYPE channel, int startTime) : CountedLoadCommand
{
    public override void start()
    {
        session.loadChatRecord(new P_CS_LoadChatRecord_Req { type = (byte)channel, startTime = startTime });
        onAnswer<P_SC_LoadChatRecord_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_ChatRecordData_Ntf>(notice => received(notice.infos.Count));
    }
}

[Pending]
public sealed class GetBlackListReqCommand : CountedLoadCommand
{
    public override void start()
    {
        session.getBlackList();
        onAnswer<P_SC_GetBlackList_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_BlackList_Ntf>(notice => received(notice.blackList.Count));
    }
}
