namespace lumo.pyxo;

/// <summary>Handles a received message; true when it did. The message is valid during the call only.</summary>
public delegate bool MESSAGE_FUNC(Session session, Message message);

/// <summary>The handlers of one session class, by message identifier.</summary>
[Pending]
public sealed class CommandFactory
{
    private static readonly ClassStorage<CommandFactory> storage = new();

    private readonly MESSAGE_FUNC?[] m_commands = new MESSAGE_FUNC?[ushort.MaxValue + 1];

    public static ClassStorage<CommandFactory> getStorage() => storage;

    /// <summary>Gives an identifier its handler, in place of the one that it had.</summary>
    public void registerCommand(ushort id, MESSAGE_FUNC func) => m_commands[id] = func;

    public bool parseMessage(Session session, Message message) => m_commands[message.ID()]?.Invoke(session, message) ?? false;
}
