/*
 * Moves a TCP connection's bytes from the socket to the ring that ThreadSessionC drains on the
 * main thread. Each pass blocks in read, waits for room and writes the whole chunk, wherever
 * messages begin or end in it. A close by the peer or a socket failure ends the loop and leaves a
 * code that ThreadSessionC.routine polls.
 */
using System.Net.Sockets;

namespace lumo.pyxo;

/// <summary>Receives a stream of bytes. It waits while the ring is full, so that none is lost.</summary>
internal sealed class TcpReceiver(Session session, Socket socket, RingMemoryStream buffStream, byte[] receiveBytes)
    : SocketReceiver(session, socket, buffStream, receiveBytes)
{
    private readonly string m_name = session.GetType().Name;
    private readonly int m_socketHash = socket.GetHashCode();
    /// <summary>
    /// Written by the receiving thread after its last write to the ring, and volatile because the
    /// main thread reads it.
    /// </summary>
    private volatile int m_error;

    /// <summary>Why the connection has ended, or 0. Everything that arrived before is in the ring by then.</summary>
    public int error => m_error;

    protected override void receive()
    {
        m_session.trace("{0} tcp thread start", m_name);
        try
        {
            while (true)
            {
                int count = read();
                if (count == 0)
                    break;
                traceReceived(count);
                waitForRoom(count);
                // A stop also ends the wait, possibly with too little room for the chunk, so the
                // chunk is dropped.
                if (isStopped)
                    return;
                m_buffStream.Write(m_receiveBytes.AsSpan(0, count));
                m_session.trace("{0}, tcp thread write recvbuff {1} bytes,current length:{2}, socket hashCode {3}",
                    m_name, count, m_buffStream.Length, m_socketHash);
            }
            m_error = SessionError.ERROR_REMOTECLOSED;
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException)
        {
            traceEnd(failure);
            m_error = SessionError.ERROR_RECVFAILED;
        }
    }

    private void waitForRoom(int count)
    {
        // With capacity 100 and length 90, a chunk of 20 waits until the length is 80 or less.
        // Without the stop check, stop() could block forever in Join, as the thread that drains
        // the ring would be waiting there.
        while (m_buffStream.Capacity - m_buffStream.Length < count && !isStopped)
        {
            m_session.trace("{0}, tcp thread wait,buffLength:{1} num:{2} capacity:{3}, socket hashCode {4}",
                m_name, m_buffStream.Length, count, m_buffStream.Capacity, m_socketHash);
            pause();
        }
    }

    private void traceReceived(int count)
    {
        if (count > Types.NETWORK_MSG_HEADER)
            m_session.trace("{0} {1} {2} {3}", m_receiveBytes[0], m_receiveBytes[1], m_receiveBytes[2], m_receiveBytes[3]);
        m_session.trace("{0} tcp thread recv {1} bytes, socket hashCode {2}", m_name, count, m_socketHash);
    }

    private void traceEnd(Exception failure)
    {
        // stop() disposes the socket under a blocked read, so an exception is expected then and
        // needs no details.
        if (isStopped)
            m_session.trace("{0} socket is null,tcp thread exit", m_name);
        else
            m_session.trace("{0}, tcp thread exception message:{1}, stack{2}, socket hashCode {3}",
                m_name, failure.Message, failure.StackTrace, m_socketHash);
    }
}
