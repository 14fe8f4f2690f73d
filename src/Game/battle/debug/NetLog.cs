using System.Buffers.Binary;
using System.Globalization;

namespace brav.vrk.battle.logic.record;

/// <summary>
/// Reads record files and net logs, record by record. All readers share one message: use it before the next record.
/// </summary>
public sealed class NetLog
{
    private const int HEAD_SIZE = 17;

    private static readonly Message g_message = new();

    private readonly byte[] m_head = new byte[HEAD_SIZE];
    private byte[] m_data = [];
    private int m_dataLength;
    private long m_time;
    private ushort m_messageID;
    private bool m_isRecv;

    /// <summary>Reads the next record of a file; false at its end, and where it is cut short.</summary>
    public bool init(Stream file)
    {
        if (file.ReadAtLeast(m_head, HEAD_SIZE, throwOnEndOfStream: false) < HEAD_SIZE)
            return false;
        readHead();
        return file.ReadAtLeast(m_data.AsSpan(0, m_dataLength), m_dataLength, throwOnEndOfStream: false) == m_dataLength;
    }

    /// <summary>Reads the next record of a stream that holds whole records; false at its end.</summary>
    public bool init(StreamMessage stream)
    {
        if (stream.getRemainingRData() == 0)
            return false;
        stream.readData(m_head, 0, HEAD_SIZE);
        readHead();
        stream.readData(m_data, 0, m_dataLength);
        return true;
    }

    public int getSize() => m_dataLength;

    public ushort getMessageID() => m_messageID;

    public bool isRecv() => m_isRecv;

    public string getTime() => DateTimeOffset.FromUnixTimeSeconds(m_time / 1000)
        .ToLocalTime().ToString("[HH:mm:ss]", CultureInfo.InvariantCulture);

    /// <summary>The record as it came over the network.</summary>
    public Message toMessage()
    {
        g_message.ID(m_messageID);
        g_message.writeData(m_data, 0, m_dataLength);
        return g_message;
    }

    private void readHead()
    {
        ReadOnlySpan<byte> head = m_head;
        m_time = BinaryPrimitives.ReadInt64LittleEndian(head);
        m_isRecv = head[8] == 1;
        int length = BinaryPrimitives.ReadInt32LittleEndian(head[9..]) - Types.NETWORK_MSG_HEADER;
        if (length < 0)
            throw new InvalidDataException($"a record of {length} bytes");
        m_dataLength = length;
        m_messageID = BinaryPrimitives.ReadUInt16LittleEndian(head[15..]);
        if (m_data.Length < length)
            m_data = new byte[length];
    }
}
