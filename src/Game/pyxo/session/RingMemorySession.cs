using System.Buffers.Binary;
using Engine;

namespace lumo.pyxo;

/// <summary>
/// A client session for relays: frames are queued for it in one ring, and copies of what it receives go into another.
/// </summary>
public class RingMemorySession : SessionC
{
    private const byte CONNECT_TIMEOUT = 5;

    private static readonly byte[] g_body = new byte[Types.NETWORK_BUF_SIZE];

    private readonly RingMemoryStream m_sendData = new();
    private readonly RingMemoryStream m_recvData = new();

    /// <summary>Length of the first frame in each ring once it has been read, 0 before.</summary>
    private int m_sendLenth;
    private int m_recvLenth;

    /// <summary>Whether the last pass went well.</summary>
    private bool m_running;

    /// <param name="commandFactory">Handles messages until the session opens; then its class's own table does.</param>
    public RingMemorySession(CommandFactory commandFactory)
    {
        m_commandFactory = commandFactory;
        setSysPingTime(new SysPingTime(300_000, 600_000, 900_000));
    }

    public void connectToServer(string ip, ushort port)
    {
        if (m_linkState == LINK_STATE.LS_CONNECTING)
            return;
        setConnectAddress(ip, port, CONNECT_TIMEOUT);
        connect(CONNECT_TIMEOUT);
    }

    /// <summary>Queues a message; false when the session has failed or the queue is full.</summary>
    public bool sendMessageToServer(Message message)
    {
        message.refreshHead();
        return m_running && tryQueue(m_sendData, message);
    }

    /// <summary>Sends what is queued, once the session is connected.</summary>
    public void sendRoutine()
    {
        while (m_linkState == LINK_STATE.LS_CONNECTED && takeFrame(m_sendData, ref m_sendLenth, Message.staticInstance))
            sendMessage(Message.staticInstance);

        m_running = routine();
        if (m_running)
            return;
        Log.Error(getError() == SessionError.ERROR_REMOTECLOSED
            ? $"{GetType().Name} remoteServer Closed this connect"
            : $"{GetType().Name} unknown net error code, call serverProgramer to resolve it, SendRoutine getError() = {getError()}");
    }

    /// <summary>Handles the copies of what was received.</summary>
    public void recvRoutine()
    {
        while (takeFrame(m_recvData, ref m_recvLenth, Message.staticInstance))
            realParseMessage(Message.staticInstance);
    }

    public override bool parseMessage(Message message)
    {
        tryQueue(m_recvData, message);
        realParseMessage(message);
        return true;
    }

    public bool realParseMessage(Message message) => m_commandFactory.parseMessage(this, message);

    private static bool tryQueue(RingMemoryStream ring, Message message)
    {
        if (ring.Capacity - ring.Length < message.getSize())
            return false;
        byte[] bytes = message.getCacheData(out int index);
        ring.Write(bytes, index, message.getSize());
        return true;
    }

    /// <summary>Rebuilds the next frame of a ring as a message, if it is all there.</summary>
    private static bool takeFrame(RingMemoryStream ring, ref int length, Message message)
    {
        Span<byte> number = stackalloc byte[sizeof(ushort)];
        if (length == 0)
        {
            if (ring.Read(number) == 0)
                return false;
            length = BinaryPrimitives.ReadUInt16LittleEndian(number);
        }
        if (ring.Length < length - sizeof(ushort))
            return false;

        ring.ReadExactly(number);
        message.ID(BinaryPrimitives.ReadUInt16LittleEndian(number));
        var body = g_body.AsSpan(0, length - Types.NETWORK_MSG_HEADER);
        ring.ReadExactly(body);
        message.writeData(body);
        length = 0;
        return true;
    }
}
