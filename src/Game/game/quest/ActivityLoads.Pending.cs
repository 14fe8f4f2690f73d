namespace brav.vrk.battle.logic.net.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadActivityLeTouCommand : CountedLoadCommand
{
    public override void start()
    {
        session.loadLeTouReq();
        onAnswer<P_SC_GetLeTouData_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_GetLeTouData_Ntf>(notice => received(notice.datas.Count));
    }
}

[Pending]
public sealed class LoadActivityCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadActivity();
        onAnswer<P_SC_LoadActivity_Ack>(ack =>
        {
            if (ack.code == 0)
                account?.activityControl.updateActivity(ack.activityList);
            finish(true);
        });
    }
}
