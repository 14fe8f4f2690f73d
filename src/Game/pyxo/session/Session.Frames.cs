using System.Buffers.Binary;
using brav.conf;

namespace lumo.pyxo;

// Messages on their way out and in. A frame is a head of four bytes (length and identifier, 16 bits each) and the body.
public partial class Session
{
    /// <summary>A view of the current frame inside the receive buffer, for handlers.</summary>
    private readonly Message m_handleMessage = new();

    /// <summary>Length of the first frame in the receive buffer, 0 while unknown.</summary>
    private int m_packet_len;

    /// <summary>Scrambles the bodies of frames, both ways.</summary>
    public bool encode = true;

    /// <summary>Hands a received message to its handler.</summary>
    public virtual bool parseMessage(Message message) => true;

    /// <summary>
    /// Queues a message; returns false if the send buffer refused it. Its body is scrambled in place, so write it again before
    /// sending it again.
    /// </summary>
    public virtual bool sendMessage(Message message)
    {
        message.refreshHead();
        byte[] bytes = message.getCacheData(out int index);
        logFrame(bytes, index, message.getSize(), isReceived: false);
        if (encode)
            Message.Encrptyer.XOR.encode(message);
        return pushData(bytes, index, message.getSize());
    }

    public bool sendMessage(ushort id, ushort code)
    {
        Message message = Message.staticInstance.ID(id);
        message.pack(code);
        return sendMessage(message);
    }

    public bool sendMessage(ushort handle, uint serial, ushort id, ushort code)
    {
        Message message = Message.staticInstance.ID(id);
        message.pack(handle);
        message.pack(serial);
        message.pack(code);
        return sendMessage(message);
    }

    /// <summary>Delivers one frame.</summary>
    public virtual bool handleData(byte[] bytes, int offset, int size)
    {
        if (size > ushort.MaxValue)
        {
            setError(SessionError.ERROR_PARSEMESSAGE);
            return false;
        }

        m_handleMessage.reset(bytes, offset, size);
        if (encode)
            Message.Encrptyer.XOR.encode(m_handleMessage);
        logFrame(bytes, offset, size, isReceived: true);
        return parseMessage(m_handleMessage);
    }

    /// <summary>Returns the length of the frame that begins here: 0 while its header is incomplete, -1 for an invalid length.</summary>
    public virtual int getPacketLength(byte[] bytes, int offset, int count)
    {
        if (count < Types.NETWORK_MSG_HEADER)
            return 0;
        int length = BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(offset));
        return length < Types.NETWORK_MSG_HEADER ? -1 : length;
    }

    /// <summary>
    /// Splits the received bytes into frames. Each is delivered once, whatever its handler returns or throws, and a
    /// handler may close the session.
    /// </summary>
    protected virtual void uppack()
    {
        int offset = 0;
        try
        {
            while (hasFrame(offset))
            {
                int start = offset;
                offset += m_packet_len;
                m_packet_len = 0;
                if (handleData(m_recv_buffer, start, offset - start) || m_error == 0)
                    continue;
                setError(SessionError.ERROR_PARSEMESSAGE);
                return;
            }
        }
        finally
        {
            removeFirst(m_recv_buffer, ref m_recv_size, offset);
        }
    }

    private bool hasFrame(int offset)
    {
        if (m_packet_len == 0)
        {
            int length = getPacketLength(m_recv_buffer, offset, m_recv_size - offset);
            if (length < 0)
                setError(SessionError.ERROR_UNPACK);
            if (length <= 0)
                return false;
            m_packet_len = length;
        }
        return offset + m_packet_len <= m_recv_size;
    }

    private void logFrame(byte[] bytes, int offset, int size, bool isReceived)
    {
        if (WebConfig.Instance.netlog)
            NetLog.getInstance().netlog(m_netlogPrefix, m_ip, m_port, bytes, offset, size, isReceived);
    }
}
