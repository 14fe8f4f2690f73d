namespace lumo.pyxo;

/// <summary>Handles a received message and returns whether it did. The message is only valid during the call.</summary>
public delegate bool MESSAGE_FUNC(Session session, Message message);

/// <summary>
/// The handlers of one session class, by message identifier. Identifiers without one share the default handler.
/// </summary>
public sealed class CommandFactory
{
    private static readonly ClassStorage<CommandFactory> storage = new();

    private readonly MESSAGE_FUNC[] m_commands = new MESSAGE_FUNC[ushort.MaxValue + 1];
    private readonly Dictionary<ushort, MESSAGE_FUNC> m_notices = [];
    private MESSAGE_FUNC m_defaultFunc = onDummyMessage;

    public CommandFactory()
    {
        Array.Fill(m_commands, m_defaultFunc);
        registerCommand(Types.SYSPING_REQ, SysPing.onSysPingReq);
        registerCommand(Types.SYSPING_ACK, SysPing.onSysPingAck);
        registerCommand(Types.PROTOCOL_VERSION_NTF, ProtocolVersion.onProtocolVersionNtf);
    }

    /// <summary>The tables of all session classes.</summary>
    public static ClassStorage<CommandFactory> getStorage() => storage;

    /// <summary>Sets an identifier's handler, replacing the previous one.</summary>
    public void registerCommand(ushort id, MESSAGE_FUNC func) => m_commands[id] = func;

    /// <summary>Sets the handler that an identifier has whenever no command waits for it.</summary>
    public void registerNotice(ushort id, MESSAGE_FUNC func)
    {
        m_notices[id] = func;
        registerCommand(id, func);
    }

    public MESSAGE_FUNC? getNotice(ushort id) => m_notices.GetValueOrDefault(id);

    public bool parseMessage(Session session, Message message) => m_commands[message.ID()](session, message);

    public void setDefaultFunc(MESSAGE_FUNC func)
    {
        if (func == m_defaultFunc)
            return;
        foreach (ref MESSAGE_FUNC command in m_commands.AsSpan())
            if (command == m_defaultFunc)
                command = func;
        m_defaultFunc = func;
    }

    public static bool onDummyMessage(Session session, Message message) =>
        throw new UnhandledMessageException(message.ID(), message.getSize());
}
