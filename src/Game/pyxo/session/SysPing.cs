namespace lumo.pyxo;

/// <summary>Keeps idle connections alive: a side that receives nothing sends pings, and every ping is answered.</summary>
public static class SysPing
{
    private static readonly SysPingTime s_default = createDefault();

    /// <summary>The schedule that sessions start with.</summary>
    public static SysPingTime getDefault() => s_default;

    public static bool onSysPingReq(Session session, Message message)
    {
        session.sendMessage(Message.staticInstance.ID(Types.SYSPING_ACK));
        return true;
    }

    /// <summary>The answer's arrival is all that matters.</summary>
    public static bool onSysPingAck(Session session, Message message) => true;

    private static SysPingTime createDefault()
    {
        var times = new uint[Types.SYSPING_KEEPCNT + 1];
        for (int i = 0; i < times.Length; i++)
            times[i] = (uint)(Types.SYSPING_KEEPIDLE + i * Types.SYSPING_KEEPINTVL);
        return new SysPingTime(times);
    }
}

/// <summary>After how many milliseconds of silence each ping goes out; at the last time the link counts as dead.</summary>
public sealed class SysPingTime
{
    private uint[] times = [];

    public SysPingTime(params uint[] times) => init(times);

    /// <summary>An empty schedule changes nothing.</summary>
    public void init(uint[] times)
    {
        if (times.Length > 0)
            this.times = times;
    }

    public byte getMaxPingCount() => (byte)Math.Min(times.Length, byte.MaxValue);

    public uint getNextPingTime(int count) => times[count];
}
