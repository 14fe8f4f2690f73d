namespace lumo.pyxo;

/// <summary>The server's side of one client's connection.</summary>
public class SessionS : Session
{
    /// <summary>The session gets broadcasts.</summary>
    public bool m_ready = true;

    /// <summary>The session's place in its bank.</summary>
    public WORD m_handle;

    /// <summary>Number of the connection that the session serves.</summary>
    public DWORD m_serial;

    internal CommandFactory m_commandFactory;

    public bool isReady() => m_ready;

    public override bool parseMessage(Message message) => m_commandFactory.parseMessage(this, message);
}
