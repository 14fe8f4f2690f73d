using brav.vrk.battle.logic.net.command;

namespace brav.vrk.amulet.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadChipDataCommand : CountedLoadCommand
{
    public override void start()
    {
        session.sendLoadChipData();
        onAnswer<P_SC_GetChipData_Ack>(ack => expect(ack.itemCount));
        onAnswer<P_SC_GetChipData_Ntf>(notice => received(notice.items.Count));
    }
}

[Pending]
public sealed class LoadAmuletDataCommand : CountedLoadCommand
{
    public override void start()
    {
        session.sendLoadAmuletData();
        onAnswer<P_SC_GetAmuletData_Ack>(ack => expect(ack.itemCount));
        onAnswer<P_SC_GetAmuletData_Ntf>(notice => received(notice.items.Count));
    }
}
