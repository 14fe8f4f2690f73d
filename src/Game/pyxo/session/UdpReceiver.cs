using System.Buffers.Binary;
using System.Net.Sockets;
using static lumo.pyxo.udp.USessionC;

namespace lumo.pyxo.udp;

/// <summary>Receives the datagrams of one conversation, each with one frame.</summary>
internal sealed class UdpReceiver(Session session, Socket socket, RingMemoryStream buffStream, byte[] receiveBytes, uint conv)
    : SocketReceiver(session, socket, buffStream, receiveBytes)
{
    protected override void receive()
    {
        try
        {
            while (!isStopped)
                unpack(m_receiveBytes.AsSpan(0, read()));
        }
        catch (Exception failure) when (isStopped && failure is SocketException or ObjectDisposedException)
        {
            m_session.trace("conv:{0} recv thread exit", conv);
        }
        catch (Exception failure)
        {
            debuger.error(failure.ToString());
        }
    }

    /// <summary>An error only says that a datagram didn't reach the server, and later ones may.</summary>
    protected override bool canGoOn(SocketError error) => !isStopped;

    private void unpack(ReadOnlySpan<byte> datagram)
    {
        if (m_session.isTraced)
            m_session.trace($"conv:{conv} recv {datagram.Length} bytes:{string.Join(' ', datagram.ToArray())}");

        // A duplicated answer to the hello is this short.
        if (datagram.Length < UDP_HEAD + Types.NETWORK_MSG_HEADER || BinaryPrimitives.ReadUInt32LittleEndian(datagram) != conv)
            return;

        var frame = datagram[UDP_HEAD..];
        int size = BinaryPrimitives.ReadUInt16LittleEndian(frame);
        if (size < Types.NETWORK_MSG_HEADER || size > frame.Length)
            throw malformed($"todo 处理黏包,readeIndex:{UDP_HEAD} length:{size} recvSize:{datagram.Length}");

        m_buffStream.Write(frame[..size]);
        if (size < frame.Length)
            throw malformed("udp一次recv超过1个包");
    }

    /// <summary>This ends the thread; the pings then time out, and the session connects again.</summary>
    private static InvalidDataException malformed(string text)
    {
        ErrorReporter.getInstance().ErrorMessage = text;
        return new InvalidDataException(text);
    }
}
