using brav.debug.profile;

namespace brav.vrk.battle.logic.net;

/// <summary>Carries a battle's frames over UDP as well, so that a lost TCP segment doesn't stall it.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class UDPControl : BattleControlBase
{
    /// <summary>By this frame a player who is alone has switched to local frames, and needs no channel.</summary>
    private const uint LAST_FRAME_WITHOUT_UDP = 100;

    private const byte CONNECT_TIMEOUT = 5;

    /// <summary>The conversation that the server announced, for the statistics overlay.</summary>
    public int serverConv;

    private BattleUSession? m_session;
    private bool m_init;

    /// <summary>Null until the channel is needed, and after the battle.</summary>
    public BattleUSession? getSession() => m_session;

    public uint getSessionConv() => m_session?.getConv() ?? 0;

    /// <summary>Sends a message that is not scrambled yet. Does nothing until the server has accepted the channel.</summary>
    public void sendMessage(Message message)
    {
        if (m_session is { isLoginSuccess: true })
            m_session.sendMessage(message);
    }

    public override int doStart()
    {
        m_init = false;
        var profile = ProfileModule.getInstance();
        profile.tcpFrameCount = profile.udpFrameCount = profile.udpLostCount = profile.udpLostMaxFrame = 0;
        return 0;
    }

    public override void routinePerform(int deltaTime)
    {
        var frame = getOwner().frame;
        if (frame.currentFrame <= LAST_FRAME_WITHOUT_UDP || frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_MULTIPLE)
            return;
        if (!m_init)
            connect();
        m_session?.run();
    }

    public override void close()
    {
        m_session?.Dispose();
        m_session = null;
    }

    public override string ToString() => $"conv:{getSessionConv()} state:{m_session?.getLinkState() ?? default}";

    private void connect()
    {
        m_init = true;
        var tcp = BattleSessionModule.getInstance().getSession();
        if (tcp.getBattle() != getOwner() || string.IsNullOrEmpty(tcp.getIP()))
            return;
        m_session = new BattleUSession(getOwner());
        m_session.setConnectAddress(tcp.getIP(), (ushort)(tcp.getPort() + 1), CONNECT_TIMEOUT);
        m_session.connect(CONNECT_TIMEOUT);
        ProfileModule.getInstance().udpFrameCount = 0;
    }
}
