using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.net;

/// <summary>
/// The one connection to the game server, for battles and everything else. While an account exists, it reconnects
/// after every failure and signs in again.
/// </summary>
public partial class BattleSession : ThreadSessionC
{
    private const int RETRY_DELAY = 1_000;

    /// <summary>Every request is written into this message and sent at once.</summary>
    private readonly Message m_tempMsg = new();

    private Battle? m_battle;

    /// <summary>The part of a snapshot that has arrived so far, and its total size.</summary>
    public StreamMessage? battleSaveData;
    public int battleSaveDataSize;

    /// <summary>The last frame that the server announced here.</summary>
    public uint tcp_frameNum;

    /// <summary>Whether the server on this connection knows the messages with an <see cref="ExtensionAttribute"/>.</summary>
    public bool hasExtensions;

    /// <summary>If set, it sees each message before it is sent. One for which it returns false is dropped.</summary>
    public Predicate<Message>? filter;

    public BattleSession() : base(onUnhandledMessage)
    {
        var handlers = CommandFactory.getStorage().getClassInfo(GetType());
        handlers.clearAnswers();
        registerNotices(handlers);
    }

    /// <summary>Logs a message that has no handler.</summary>
    public static bool onUnhandledMessage(Session session, Message message)
    {
        Engine.Log.Warning($"unhandled msg ID:{message.ID()} size:{message.getSize()}");
        return true;
    }

    public Battle? getBattle() => m_battle;

    /// <summary>Binds the session to the battle that is running, or to none.</summary>
    public void setBattle(Battle? battle) => m_battle = battle;

    public override void close()
    {
        base.close();
        hasExtensions = false;
        if (GameDataCenter.getInstance().currentAccount is not { } account)
            return;
        setConnectTime(RETRY_DELAY);
        m_linkState = LINK_STATE.LS_WAITRETRY;
        account.isLogin = false;
        account.chatControl.sendChatFinish(isAccepted: false);
        EventModule.raise<DisConnectEvent>();
    }

    /// <summary>While the line is down, a message is lost. Kept for the next connection, it would arrive before the sign-in and be refused.</summary>
    public override bool sendMessage(Message message) =>
        m_linkState != LINK_STATE.LS_CONNECTED || filter?.Invoke(message) == false || base.sendMessage(message);

    protected override void onConnSuccess()
    {
        var commands = CommandModule.getInstance();
        if (GameDataCenter.getInstance().isPingconnect)
        {
            commands.insertCommand(new PingCorrectTimeCommand());
            return;
        }

        if (ValidateModule.getInstance().isStandalone)
        {
            commands.insertCommand(new CorrectTimeCommand());
            return;
        }

        TokenLoginCommand? signIn = null;
        if (GameDataCenter.getInstance().currentAccount is { } account)
        {
            EventModule.raise<ConnectSuccessEvent>();
            if (string.IsNullOrEmpty(account.token))
                return;
            signIn = new TokenLoginCommand(account.userID, account.token);
        }

        // Before the sign-in, so that no hero returns to a floor behind the message of an update.
        commands.insertCommand(new PatchVersionCheckCommand(signIn));
        commands.insertCommand(new CorrectTimeCommand());
        commands.insertCommand(new GetWebConfigCommand());
    }

    protected override void onConnFailed()
    {
        EventModule.raise<ConnectFailedEvent>();
        setConnectTime(RETRY_DELAY);
    }

    private void send<T>(T request) where T : Packable
    {
        request.dump(m_tempMsg.ID(MessageID<T>.value));
        sendMessage(m_tempMsg);
    }

    /// <summary>Sends a request that has no fields.</summary>
    private void send(ushort id) => sendMessage(m_tempMsg.ID(id));
}
