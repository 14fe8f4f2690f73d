using lumo.pyxo.udp;

namespace brav.vrk.battle.logic.net;

/// <summary>The UDP channel of one battle. It signs in with the account's token and reconnects after every failure.</summary>
public sealed class BattleUSession : USessionC
{
    private const int RETRY_DELAY = 1_000;
    private const uint FRAMES_BETWEEN_LOGINS = 10;

    private readonly Battle m_battle;
    private readonly UdpFrameSyncData m_udpFrameData;
    private readonly P_BC_UdpFrameAction_Ntf m_packet = new();
    private uint m_loginFrame;

    public BattleUSession(Battle battle) : base(BattleSession.onUnhandledMessage)
    {
        m_battle = battle;
        m_udpFrameData = new UdpFrameSyncData(battle);
        var handlers = CommandFactory.getStorage().getClassInfo(typeof(BattleUSession));
        handlers.registerCommand(SC_UDPLOGIN_ACK, onUdpLoginAck);
        handlers.registerCommand(BC_UDPFRAMEACTION_NTF, onUdpFrameActionNtf);
        handlers.registerCommand(SC_TESTUDP_ACK, onTestUdpAck);
    }

    public bool isLoginSuccess { get; private set; }

    public override int run()
    {
        if (getLinkState() == LINK_STATE.LS_CONNECTED && !isLoginSuccess
            && m_battle.frame.currentFrame >= m_loginFrame + FRAMES_BETWEEN_LOGINS)
            login();
        return base.run();
    }

    public override void close()
    {
        base.close();
        setConnectTime(RETRY_DELAY);
        m_linkState = LINK_STATE.LS_WAITRETRY;
        isLoginSuccess = false;
    }

    protected override void onConnSuccess() => login();

    protected override void onConnFailed() => setConnectTime(RETRY_DELAY);

    private static bool onUdpLoginAck(Session session, Message message)
    {
        var code = message.read<P_SC_UdpLogin_Ack>().code;
        if (code == 0)
            ((BattleUSession)session).isLoginSuccess = true;
        else
            debuger.error("udp login failed,code={0}", code);
        return true;
    }

    private static bool onUdpFrameActionNtf(Session session, Message message)
    {
        var channel = (BattleUSession)session;
        channel.m_packet.load(message);
        channel.m_udpFrameData.add(channel.m_packet);
        return true;
    }

    private static bool onTestUdpAck(Session session, Message message)
    {
        var content = message.read<P_SC_TestUdp_Ack>().content;
        debuger.log("recv test udp:{0}", content);
        ((BattleUSession)session).send(new P_CS_TestUdp_Req { content = content });
        return true;
    }

    private void login()
    {
        m_loginFrame = m_battle.frame.currentFrame;
        if (GameDataCenter.getInstance().currentAccount is { } account)
            send(new P_CS_UdpLogin_Req { userID = account.userData.userID, token = account.token });
    }

    private void send<T>(T request) where T : Packable
    {
        request.dump(Message.staticInstance.ID(MessageID<T>.value));
        sendMessage(Message.staticInstance);
    }
}
