using brav.vrk.battle.logic.net.command;

namespace brav.vrk.handbook.command;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadHandBookCommand : SessionCommand
{
    public override void start()
    {
        session.doLoadHandBook();
        onAnswer<P_SC_GetHandBookData_Ack>(_ => finish(true));
    }
}
