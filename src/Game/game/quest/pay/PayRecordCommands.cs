using brav.vrk.battle.logic.net.command;

namespace brav.vrk.pay;

public sealed class LoadPayRecordCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadRechargeRecordReq();
        onAnswer<P_SC_LoadRechargeData_Ack>(ack =>
        {
            account?.paycontrol.loadPayRecord(ack.datas);
            EventModule.raise<FinishEvent>();
            finish(true);
        });
    }

    public sealed class FinishEvent : EventBase;
}

public sealed class LoadActivityPayRecordCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadActivityRechargeRecordReq();
        onAnswer<P_SC_LoadActivityRechargeData_Ack>(ack =>
        {
            account?.paycontrol.loadActivityPayRecord(ack.datas);
            EventModule.raise<FinishEvent>();
            finish(true);
        });
    }

    public sealed class FinishEvent : EventBase;
}

public sealed class LoadTotoalAmountCommand : SessionCommand
{
    public override void start()
    {
        session.sendLoadTotoalAmountReq();
        onAnswer<P_SC_LoadRechargeCount_Ack>(ack =>
        {
            account?.paycontrol.loadTotoalAmount(ack.totalRechargeCount);
            EventModule.raise<FinishEvent>();
            finish(true);
        });
    }

    public sealed class FinishEvent : EventBase;
}
