/*
 * Loads the account's daily, weekly, monthly and onely records, each with its own request and
 * answer type. A subclass sends the request and passes the answer's code and list, with the
 * control to fill, to the shared store method, which ends the command.
 */
using brav.vrk.account;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads one of the account's lists of usage counters.</summary>
public abstract class GetRecordCommand(string failure) : SessionCommand
{
    /// <summary>
    /// Without an account the control is null: the records are dropped, but the command still
    /// succeeds.
    /// </summary>
    protected void store(ushort code, RecordControl? control, List<DailyRecord> records)
    {
        if (code != 0)
        {
            // The control isn't touched on a refusal, so it keeps what it held before.
            fail(failure);
            return;
        }
        control?.initData(records);
        finish(true);
    }
}

public sealed class GetDailyRecordCommand() : GetRecordCommand("GetDailyRecord failed")
{
    public override void start()
    {
        session.doGetDailyRecord();
        // The lambda reads the account when the answer arrives, not when the request is sent.
        onAnswer<P_SC_LoadDailyData_Ack>(ack => store(ack.code, account?.dailyRecordControl, ack.dailyRecordList));
    }
}

public sealed class GetWeeklyRecordCommand() : GetRecordCommand("GetWeeklyRecord failed")
{
    public override void start()
    {
        session.doGetWeeklyRecord();
        onAnswer<P_SC_LoadWeeklyData_Ack>(ack => store(ack.code, account?.weeklyRecordControl, ack.weeklyRecordList));
    }
}

public sealed class GetMonthlyRecordCommand() : GetRecordCommand("GetMonthlyRecord failed")
{
    public override void start()
    {
        session.doGetMonthlyRecord();
        onAnswer<P_SC_LoadMonthlyData_Ack>(ack => store(ack.code, account?.monthlyRecordControl, ack.monthlyRecordList));
    }
}

public sealed class GetOnelyRecordCommand() : GetRecordCommand("GetOnelyRecord failed")
{
    public override void start()
    {
        session.doGetOnelyRecord();
        onAnswer<P_SC_LoadOnelyData_Ack>(ack => store(ack.code, account?.onelyRecordControl, ack.onelyRecordList));
    }
}
