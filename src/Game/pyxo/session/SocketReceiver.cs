using System.Net.Sockets;

namespace lumo.pyxo;

/// <summary>
/// Reads one connection on a thread of its own and puts what arrives into a ring, from which the main thread takes it.
/// </summary>
internal abstract class SocketReceiver(Session session, Socket socket, RingMemoryStream buffStream, byte[] receiveBytes)
{
    /// <summary>
    /// Microseconds. Not endless, because a UDP socket that has reported a closed port may never be reported as readable again.
    /// </summary>
    private const int LONGEST_WAIT = 100_000;

    protected readonly Session m_session = session;
    protected readonly Socket m_socket = socket;
    protected readonly RingMemoryStream m_buffStream = buffStream;
    protected readonly byte[] m_receiveBytes = receiveBytes;
    private Thread m_threadRecv;
    private volatile bool m_stopped;
    private volatile State m_state;

    private enum State
    {
        WaitingForBytes,
        Reading,
        WaitingForRoom,
        Ended,
    }

    public int threadHash => m_threadRecv.GetHashCode();

    /// <summary>Everything that has reached the socket is in the ring, or can't get there until the ring is read.</summary>
    /// <remarks>The socket is polled first, because the thread changes its state before it takes the bytes.</remarks>
    public bool isCaughtUp =>
        m_state is State.WaitingForRoom or State.Ended || (!m_socket.Poll(0, SelectMode.SelectRead) && m_state == State.WaitingForBytes);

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
        while (true)
        {
            m_state = State.WaitingForBytes;
            m_socket.Poll(LONGEST_WAIT, SelectMode.SelectRead);
            m_state = State.Reading;
            int count = m_socket.Receive(m_receiveBytes, SocketFlags.None, out var error);
            if (error == SocketError.Success)
                return count;
            if (!canGoOn(error))
                throw new SocketException((int)error);
        }
    }

    /// <summary>Whether to go on reading after an error. There may be nothing to read when the wait ends.</summary>
    protected virtual bool canGoOn(SocketError error) => error == SocketError.WouldBlock;

    /// <summary>Gives the main thread a moment to read from the ring.</summary>
    protected void pause()
    {
        m_state = State.WaitingForRoom;
        Thread.Sleep(1);
        m_state = State.Reading;
    }

    private void run()
    {
        receive();
        m_state = State.Ended;
    }
}
