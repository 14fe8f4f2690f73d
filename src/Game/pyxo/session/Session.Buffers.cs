using System.Net.Sockets;

namespace lumo.pyxo;

// The send buffer, and the received bytes that aren't split into frames yet. Both buffers are reused across connections.
public partial class Session
{
    private const string OVERFLOW_FILE = "full.dat";

    protected int m_init_send_buffer_size = 524_288;
    protected int m_init_recv_buffer_size = 65_536;
    protected int m_max_dynamic_sendbuf_size = 10_485_760;

    /// <summary>The send buffer may grow.</summary>
    protected bool m_sendbuf_dynamic;

    /// <summary>A send buffer that has grown is dropped when the session closes.</summary>
    protected bool m_release_dynamic_sendbuf;

    private byte[] m_send_buffer = [];
    private byte[] m_recv_buffer = [];
    private protected int m_send_size;
    private int m_recv_size;

    public byte[] getSendData() => m_send_buffer;

    public int getSendDataSize() => m_send_size;

    public int getSendBufferSize() => m_send_buffer.Length;

    public int getRecvBufferSize() => m_recv_buffer.Length;

    public void clearSendBuffer()
    {
        m_send_buffer = [];
        m_send_size = 0;
    }

    public void clearRecvBuffer()
    {
        m_recv_buffer = [];
        m_recv_size = 0;
    }

    /// <summary>Drops a send buffer that has grown.</summary>
    public void revertBuffer()
    {
        if (m_send_buffer.Length != roomFor(m_init_send_buffer_size))
            clearSendBuffer();
    }

    public bool pushData(byte[] bytes) => pushData(bytes, 0, bytes.Length);

    /// <summary>Appends bytes to the send buffer; returns false if they don't fit.</summary>
    public virtual bool pushData(byte[] bytes, int offset, int length)
    {
        if (m_send_buffer.Length == 0)
            return false;

        while (m_send_buffer.Length - m_send_size < length)
        {
            if (increaseSendBuffer())
                continue;
            keepRefused(bytes.AsSpan(offset, length));
            setError(SessionError.ERROR_SENDBUFFER);
            return false;
        }

        Buffer.BlockCopy(bytes, offset, m_send_buffer, m_send_size, length);
        m_send_size += length;
        return true;
    }

    /// <summary>Sends as much of the buffer as the socket accepts now.</summary>
    public void sendData()
    {
        if (m_send_size == 0)
            return;
        trace("{0} session send Data ,size = {1}, socket hashCode {2}", GetType().Name, m_send_size, socketHash);

        int count;
        try
        {
            count = doSend(m_send_buffer, m_send_size);
        }
        catch (SocketException failure)
        {
            if (failure.SocketErrorCode == SocketError.WouldBlock)
                return;
            count = 0;
        }

        if (count > 0)
            removeFirst(m_send_buffer, ref m_send_size, count);
        else if (m_error == 0)
            setError(count == 0 ? SessionError.ERROR_SENDFAILED : SessionError.ERROR_SENDFAILED2);
    }

    private void clearPending()
    {
        m_send_size = 0;
        m_recv_size = 0;
        m_packet_len = 0;
        m_syspingCount = 0;
    }

    private void initBuffer()
    {
        m_init_send_buffer_size = Math.Max(m_init_send_buffer_size, Types.NETWORK_BUF_SIZE);
        m_init_recv_buffer_size = Math.Max(m_init_recv_buffer_size, Types.NETWORK_BUF_SIZE);
        if (m_send_buffer.Length < m_init_send_buffer_size)
            m_send_buffer = new byte[roomFor(m_init_send_buffer_size)];
        if (m_recv_buffer.Length < m_init_recv_buffer_size)
            m_recv_buffer = new byte[roomFor(m_init_recv_buffer_size)];
    }

    private bool increaseSendBuffer()
    {
        if (!m_sendbuf_dynamic || m_send_buffer.Length >= m_max_dynamic_sendbuf_size)
            return false;
        Array.Resize(ref m_send_buffer, roomFor(Math.Min(m_max_dynamic_sendbuf_size, 2 * m_send_buffer.Length)));
        return true;
    }

    private static int roomFor(int nominalSize) => nominalSize + 1;

    /// <summary>Writes the refused data to a file, for diagnosis.</summary>
    private static void keepRefused(ReadOnlySpan<byte> bytes)
    {
        try
        {
            File.WriteAllBytes(OVERFLOW_FILE, bytes);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            debuger.error(failure.Message);
        }
    }

    /// <summary>Nothing is left when the session was closed in between.</summary>
    private static void removeFirst(byte[] buffer, ref int size, int count)
    {
        size = Math.Max(0, size - count);
        if (size > 0)
            Buffer.BlockCopy(buffer, count, buffer, 0, size);
    }
}
