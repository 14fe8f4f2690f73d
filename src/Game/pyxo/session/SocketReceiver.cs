using System.Net.Sockets;
using Engine;

namespace lumo.pyxo;

/// <summary>
/// Reads one connection on a thread of its own and puts what arrives into a ring, from which the main thread takes it.
/// </summary>
internal abstract class SocketReceiver(Session session, Socket socket, RingMemoryStream buffStream, byte[] receiveBytes)
{
    private const int FOREVER = -1;

    protected readonly Session m_session = session;
    protected readonly Socket m_socket = socket;
    protected readonly RingMemoryStream m_buffStream = buffStream;
    protected readonly byte[] m_receiveBytes = receiveBytes;
    private Thread m_threadRecv;
    private volatile bool m_stopped;

    public int threadHash => m_threadRecv.GetHashCode();

    protected bool isStopped => m_stopped;

    public void start()
    {
        m_threadRecv = new Thread(run) { IsBackground = true, Name = $"{m_session.GetType().Name} receive" };
        m_threadRecv.Start();
    }

    /// <summary>Closes the socket, which ends the read, and waits for the thread.</summary>
    public void stop()
    {
        m_stopped = true;
        m_socket.Dispose();
        m_threadRecv.Join();
    }

    protected abstract void receive();

    /// <summary>Blocks until bytes arrive. The socket itself is non-blocking, so that the main thread's writes never wait.</summary>
    protected int read()
    {
        Background.End();
        try
        {
            m_socket.Poll(FOREVER, SelectMode.SelectRead);
        }
        finally
        {
            Background.Begin();
        }
        return m_socket.Receive(m_receiveBytes);
    }

    /// <summary>The thread counts as busy except while it waits for bytes.</summary>
    private void run()
    {
        Background.Begin();
        receive();
        Background.End();
    }
}
