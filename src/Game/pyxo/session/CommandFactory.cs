namespace lumo.pyxo;

/// <summary>Handles a received message and returns whether it did. The message is only valid during the call.</summary>
public delegate bool MESSAGE_FUNC(Session session, Message message);

/// <summary>
/// The handlers of one session class, by message identifier. Identifiers without one share the default handler.
/// </summary>
public sealed class CommandFactory
{
    private static readonly ClassStorage<CommandFactory> storage = new();
    private static readonly MESSAGE_FUNC s_ignore = static (_, _) => true;

    private readonly MESSAGE_FUNC[] m_commands = new MESSAGE_FUNC[ushort.MaxValue + 1];
    private readonly Dictionary<ushort, MESSAGE_FUNC> m_notices = [];

    /// <summary>The handlers of the requests that wait for an answer, the oldest first.</summary>
    private readonly Dictionary<ushort, List<MESSAGE_FUNC>> m_answers = [];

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

    /// <summary>
    /// Adds the handler of a request's answer. The server answers in the order of the requests, so the oldest handler gets
    /// the messages until <see cref="endAnswer"/> removes it.
    /// </summary>
    public void awaitAnswer(ushort id, MESSAGE_FUNC func)
    {
        if (!m_answers.TryGetValue(id, out var waiting))
            m_answers[id] = waiting = [];
        waiting.Add(func);
        registerCommand(id, waiting[0]);
    }

    /// <summary>Once no handler is left, the message is ignored, unless it also comes as a notice.</summary>
    public void endAnswer(ushort id, MESSAGE_FUNC func)
    {
        if (m_answers.TryGetValue(id, out var waiting) && waiting.Remove(func))
            registerCommand(id, waiting.FirstOrDefault() ?? getNotice(id) ?? s_ignore);
    }

    /// <summary>Removes what an earlier session of the class has left behind.</summary>
    public void clearAnswers()
    {
        foreach (var id in m_answers.Keys)
            registerCommand(id, getNotice(id) ?? s_ignore);
        m_answers.Clear();
    }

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
