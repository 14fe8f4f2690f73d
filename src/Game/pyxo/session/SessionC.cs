namespace lumo.pyxo;

/// <summary>A session that connects to a server.</summary>
public class SessionC : Session
{
    public enum LINK_STATE
    {
        LS_CLOSED,
        LS_WAITRETRY,
        LS_CONNECTING,
        LS_CONNECTED,
    }

    [Pending]
    public LINK_STATE getLinkState() => LINK_STATE.LS_CLOSED;

    [Pending]
    public virtual void close() { }
}
