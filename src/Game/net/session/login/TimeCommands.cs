using brav.vrk.battle.logic.net.command;

/// <summary>Takes over the server's time and time zone.</summary>
public class CorrectTimeCommand : SessionCommand
{
    public override void start()
    {
        session.sendGetTimeReq();
        onAnswer<P_SC_GetTimeZone_Ack>(ack =>
        {
            time.reset(ack.nowTime, ack.timeZone);
            finish(true);
        });
    }
}

/// <summary>The round trip that measures a server's latency. It waits for one second at most.</summary>
public sealed class PingCorrectTimeCommand : CorrectTimeCommand
{
    private Countdown m_timeOut = new(1_000);

    public override bool needRoutine => true;

    public override void routine()
    {
        if (m_timeOut.tick())
            finish(true);
    }
}
