using System.Net;
using System.Net.Sockets;

namespace lumo.pyxo;

/// <summary>A client session over TCP that receives on a thread of its own.</summary>
public class ThreadSessionC : SessionC
{
    private readonly byte[] m_receiveBytes = new byte[Types.NETWORK_BUF_SIZE];
    private RingMemoryStream? m_buffStream;
    private TcpReceiver? m_receiver;

    public ThreadSessionC()
    {
    }

    /// <inheritdoc/>
    public ThreadSessionC(MESSAGE_FUNC defaultFunc) : base(defaultFunc)
    {
    }

    public override bool isCaughtUp => m_receiver?.isCaughtUp ?? true;

    public override bool canRecvData() => m_buffStream?.Length > 0;

    public override bool open(Socket socket, IPEndPoint? localPoint = null, IPEndPoint? remotePoint = null)
    {
        stopReceiving();
        if (!base.open(socket, localPoint, remotePoint))
            return false;
        m_buffStream ??= new RingMemoryStream();
        m_receiver = new TcpReceiver(this, socket, m_buffStream, m_receiveBytes);
        m_receiver.start();
        trace("{0} start tcp recv thread: {1}", GetType().Name, m_receiver.threadHash);
        return true;
    }

    public override bool routine()
    {
        // The end is checked before the ring is drained, so that what arrived before it still reaches its handlers.
        var receiver = m_receiver;
        int end = receiver?.error ?? 0;
        bool isHealthy = base.routine();
        if (!isHealthy || end == 0 || receiver != m_receiver)
            return isHealthy;

        if (end == SessionError.ERROR_RECVFAILED)
            setSystemError(-1);
        setError(end);
        return false;
    }

    public override void close()
    {
        trace("{0} thread sessionC close, thread = {1}", GetType().Name, m_receiver == null ? "null" : m_receiver.threadHash);
        if (m_socket is { Connected: true } socket)
            shutdown(socket);
        stopReceiving();
        base.close();
    }

    protected override int doRecv(byte[] bytes, int offset, int count) =>
        m_buffStream!.Read(bytes, offset, (int)Math.Min(count, m_buffStream.Length));

    private static void shutdown(Socket socket)
    {
        try
        {
            socket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException)
        {
            // The peer has closed the connection already.
        }
    }

    /// <summary>Ends the thread and forgets what it has received.</summary>
    private void stopReceiving()
    {
        m_receiver?.stop();
        m_receiver = null;
        while (m_buffStream?.Length > 0)
            doRecv(m_receiveBytes, 0, m_receiveBytes.Length);
    }
}
