/*
 * Requests the prayer count, the prayer list and the talents. The prayer count's load ends with
 * its single answer, whatever that holds. The two lists take a total from the answer and count the
 * entries of each notice towards it, without storing them.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.talent.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadPrayCountCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadPrayCount();
        onAnswer<P_SC_GetPrayPoint_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class LoadPrayCommand : CountedLoadCommand
{
    public override void start()
    {
        session.doLoadPray();
        onAnswer<P_SC_GetPrayList_Ack>(ack => expect(ack.count));
        // A notice may carry part of the list, so its size is added rather than taken as the end.
        onAnswer<P_SC_GetPrayList_Ntf>(notice => received(notice.datas.Count));
    }
}

[Pending]
public sealed class LoadTalentCommand : CountedLoadCommand
{
    public override void start()
    {
        session.doLoadTalent();
        onAnswer<P_SC_GetTalentData_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_GetTalentData_Ntf>(notice => received(notice.datas.Count));
    }
}
