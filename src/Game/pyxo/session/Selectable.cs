using System.Net.Sockets;

namespace lumo.pyxo;

/// <summary>Holds a socket that the <see cref="Selector"/> knows, and whether to read from it and write to it.</summary>
public class Selectable : IDisposable
{
    private bool disposed;
    private Socket? m_socket;
    private bool m_canRecvData = true;
    private bool m_canSendData = true;

    public virtual void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        m_socket = null;
        GC.SuppressFinalize(this);
    }

    public virtual bool canRecvData() => m_canRecvData;

    public void setCanRecvData(bool value) => m_canRecvData = value;

    public virtual bool canSendData() => m_canSendData;

    public void setCanSendData(bool value) => m_canSendData = value;

    public Socket? getSocket() => m_socket;

    /// <summary>False if the socket is registered already; then none is held.</summary>
    public bool joinSelector(Socket socket)
    {
        m_socket = socket;
        if (Selector.getInstance().insert(this))
            return true;
        m_socket = null;
        return false;
    }

    public bool quitSelector()
    {
        if (!Selector.getInstance().remove(this))
            return false;
        m_socket = null;
        return true;
    }
}
