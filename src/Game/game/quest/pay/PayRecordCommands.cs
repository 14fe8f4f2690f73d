/*
 * Loads the purchase records, the activity purchase records and the total amount from the server.
 * Each command sends one request, stores the answer in the account's PayControl and then raises
 * its own FinishEvent, so listeners find the new data in place. Without an account nothing is
 * stored, but FinishEvent is still raised.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.pay;

public sealed class LoadPayRecordCommand : SingleAnswerCommand<P_SC_LoadRechargeData_Ack>
{
    protected override void send() => session.sendLoadRechargeRecordReq();

    protected override void handle(P_SC_LoadRechargeData_Ack ack)
    {
        account?.paycontrol.loadPayRecord(ack.datas);
        EventModule.raise<FinishEvent>();
    }

    public sealed class FinishEvent : EventBase;
}

public sealed class LoadActivityPayRecordCommand : SingleAnswerCommand<P_SC_LoadActivityRechargeData_Ack>
{
    /// <summary>
    /// Accepts every refusal code as expected; the other two commands don't override this.
    /// </summary>
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.sendLoadActivityRechargeRecordReq();

    protected override void handle(P_SC_LoadActivityRechargeData_Ack ack)
    {
        account?.paycontrol.loadActivityPayRecord(ack.datas);
        EventModule.raise<FinishEvent>();
    }

    public sealed class FinishEvent : EventBase;
}

public sealed class LoadTotoalAmountCommand : SingleAnswerCommand<P_SC_LoadRechargeCount_Ack>
{
    protected override void send() => session.sendLoadTotoalAmountReq();

    protected override void handle(P_SC_LoadRechargeCount_Ack ack)
    {
        account?.paycontrol.loadTotoalAmount(ack.totalRechargeCount);
        EventModule.raise<FinishEvent>();
    }

    public sealed class FinishEvent : EventBase;
}
