/*
 * Four loads of one shape: each sends its request and finishes with success when its own type of
 * answer arrives. The content is ignored, so finish(true) means only that an answer came, not that
 * the server reported success.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.pay;

// Loads of the sign-in. They wait for their answers, but nothing keeps the data yet.
[Pending]
public sealed class LoadRealMonthCardCommand(bool openUI) : SessionCommand
{
    /// <summary>
    /// Only carried along for readers of the command; start does the same for both values.
    /// </summary>
    public bool openUI { get; } = openUI;

    public override void start()
    {
        session.sendLoadRealMonthCardReq();
        onAnswer<P_SC_LoadRealMonthCardData_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class LoadActivityPayRecordCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadActivityRechargeRecordReq();
        onAnswer<P_SC_LoadActivityRechargeData_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class LoadTotoalAmountCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadTotoalAmountReq();
        onAnswer<P_SC_LoadRechargeCount_Ack>(_ => finish(true));
    }
}

[Pending]
public sealed class LoadPayRecordCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadRechargeRecordReq();
        onAnswer<P_SC_LoadRechargeData_Ack>(_ => finish(true));
    }
}
