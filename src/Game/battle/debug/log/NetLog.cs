using System.Buffers.Binary;
using System.Globalization;

namespace brav.vrk.battle.logic.record;

/// <summary>
/// Reads record files and net logs, record by record. All readers share one message: use it before the next record.
/// </summary>
public sealed class NetLog
{
    private const int HEAD_SIZE = 17;

    /// <summary>The longest record that is accepted from a stream that can't tell its length.</summary>
    private const int MAX_UNSEEKABLE_SIZE = 16 << 20;

    private static readonly Message g_message = new();

    private readonly byte[] m_head = new byte[HEAD_SIZE];
    private byte[] m_data = [];
    private int m_dataLength;
    private long m_time;
    private ushort m_messageID;
    private bool m_isRecv;

    /// <summary>The body of the last record, which may be longer than a message can be.</summary>
    public ReadOnlySpan<byte> body => m_data.AsSpan(0, m_dataLength);

    /// <summary>Reads the next record of a file. Returns false at the end of the file or if the record is truncated.</summary>
    public bool init(Stream file)
    {
        if (file.ReadAtLeast(m_head, HEAD_SIZE, throwOnEndOfStream: false) < HEAD_SIZE)
            return false;
        return readHead(available: file.CanSeek ? file.Length - file.Position : MAX_UNSEEKABLE_SIZE)
            && file.ReadAtLeast(m_data.AsSpan(0, m_dataLength), m_dataLength, throwOnEndOfStream: false) == m_dataLength;
    }

    /// <summary>Reads the next record of a stream that holds whole records. Returns false at its end.</summary>
    public bool init(StreamMessage stream)
    {
        if (stream.getRemainingRData() == 0)
            return false;
        stream.readData(m_head, 0, HEAD_SIZE);
        if (!readHead(stream.getRemainingRData()))
            throw new InvalidDataException("a record is longer than its file");
        stream.readData(m_data, 0, m_dataLength);
        return true;
    }

    public int getSize() => m_dataLength;

    public ushort getMessageID() => m_messageID;

    public bool isRecv() => m_isRecv;

    public string getTime() => DateTimeOffset.FromUnixTimeSeconds(m_time / 1000)
        .ToLocalTime().ToString("[HH:mm:ss]", CultureInfo.InvariantCulture);

    /// <summary>Returns the record as a network message.</summary>
    public Message toMessage()
    {
        g_message.ID(m_messageID);
        g_message.writeData(m_data, 0, m_dataLength);
        return g_message;
    }

    /// <summary>Returns false, before it allocates anything, if the record announces more bytes than are available.</summary>
    private bool readHead(long available)
    {
        ReadOnlySpan<byte> head = m_head;
        m_time = BinaryPrimitives.ReadInt64LittleEndian(head);
        m_isRecv = head[8] == 1;
        int length = BinaryPrimitives.ReadInt32LittleEndian(head[9..]) - Types.NETWORK_MSG_HEADER;
        if (length < 0)
            throw new InvalidDataException($"a record of {length} bytes");
        if (length > available)
            return false;
        m_dataLength = length;
        m_messageID = BinaryPrimitives.ReadUInt16LittleEndian(head[15..]);
        if (m_data.Length < length)
            m_data = new byte[length];
        return true;
    }
}
