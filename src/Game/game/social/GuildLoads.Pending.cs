using brav.vrk.battle.logic.net.command;

namespace brav.vrk.guild.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class GetGuildScoreCommand(byte type, byte page) : CountedLoadCommand
{
    public byte type { get; } = type;

    public override void start()
    {
        session.sendGetGuildScore(page);
        onAnswer<P_SC_GetGuildScore_Ack>(ack => expect(ack.rankListCount));
        onAnswer<P_SC_GetGuildScore_Ntf>(notice => received(notice.rankList.Count));
    }
}

[Pending]
public sealed class GetPersonScoreCommand(byte type, byte page) : CountedLoadCommand
{
    public byte type { get; } = type;

    public override void start()
    {
        session.sendGetPersonScore(page);
        onAnswer<P_SC_GetPresonScore_Ack>(ack => expect(ack.rankListCount));
        onAnswer<P_SC_GetPresonScore_Ntf>(notice => received(notice.rankList.Count));
    }
}

[Pending]
public sealed class LoadSelfGuildDataCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadSelfGuildData();
        onAnswer<P_SC_GetSelfGuildData_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class LoadMyGuildInfoCommand(bool openTab) : Command
{
    public bool openTab { get; } = openTab;
}
