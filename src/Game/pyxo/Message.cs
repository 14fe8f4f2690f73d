using System.Buffers.Binary;

namespace lumo.pyxo;

/// <summary>
/// The binary record codec. A message owns a buffer of fixed size with a four-byte head, or borrows a received frame
/// (<see cref="reset"/>), and has a cursor for writing and one for reading. Everything is little-endian and unaligned.
/// Not safe for concurrent use.
/// </summary>
public partial class Message
{
    /// <summary>The message that senders on the main thread build and hand to a session at once.</summary>
    public static readonly Message staticInstance = new();

    /// <summary>Whether a collection that is read into is emptied first; otherwise what is read is appended.</summary>
    public static bool ClearCollectionWhenLoad = true;

    /// <summary>Width in bytes of the element count of lists.</summary>
    protected int m_packetLength = 1;

    /// <summary>Size of the content that can be read, counted from <see cref="m_readBase"/>; the head included.</summary>
    protected int m_size;

    protected ushort m_ID;
    protected int m_readBase;
    protected int m_readIndex;
    protected int m_writeIndex;
    protected byte[] m_buffer = new byte[Types.NETWORK_BUF_SIZE];

    public int readIndex => m_readIndex;

    /// <summary>In bytes. A longer text can't be read.</summary>
    public int longestText { get; set; } = int.MaxValue;

    /// <summary>Starts a new outgoing message.</summary>
    public virtual Message ID(ushort id)
    {
        m_ID = id;
        m_size = Types.NETWORK_MSG_HEADER;
        m_writeIndex = Types.NETWORK_MSG_HEADER;
        m_readBase = 0;
        m_readIndex = Types.NETWORK_MSG_HEADER;
        return this;
    }

    public ushort ID() => m_ID;

    public int getSize() => m_size;

    /// <summary>Writes the head; a session does so just before sending.</summary>
    public void refreshHead() => writeHead(m_buffer);

    /// <summary>Views a received frame in place, without copying it.</summary>
    public void reset(byte[] buffer, int index, int size)
    {
        ReadOnlySpan<byte> head = buffer.AsSpan(index, Types.NETWORK_MSG_HEADER);
        m_buffer = buffer;
        m_size = BinaryPrimitives.ReadUInt16LittleEndian(head);
        m_ID = BinaryPrimitives.ReadUInt16LittleEndian(head[2..]);
        m_readIndex = index + Types.NETWORK_MSG_HEADER;
        m_writeIndex = index + size;
        m_readBase = index;
    }

    /// <summary>The buffer, and where in it the message starts; it is <see cref="getSize"/> bytes long.</summary>
    public byte[] getCacheData(out int index)
    {
        index = m_readBase;
        return m_buffer;
    }

    /// <summary>A copy of an outgoing message, head included.</summary>
    public byte[] copyData()
    {
        byte[] copy = m_buffer.AsSpan(0, m_size).ToArray();
        writeHead(copy);
        return copy;
    }

    public void saveState(out MessageState state) =>
        state = new MessageState { readPos = m_readIndex, writePos = m_writeIndex, msgObject = this };

    /// <summary>Returns to a state taken from this same message; another message's state changes nothing.</summary>
    public void loadState(MessageState state)
    {
        if (!ReferenceEquals(state.msgObject, this))
            return;
        m_readIndex = state.readPos;
        m_size += state.writePos - m_writeIndex;
        m_writeIndex = state.writePos;
    }

    protected void setPacketLength(int width) => m_packetLength = width;

    public void writeData(byte[] bytes, int index, int size) => writeData(bytes.AsSpan(index, size));

    public void writeData(byte[] bytes) => writeData(bytes.AsSpan());

    public void writeData(ReadOnlySpan<byte> bytes) => bytes.CopyTo(append(bytes.Length));

    /// <summary>Consumes bytes, which the caller then copies from the returned buffer.</summary>
    public byte[] readData(ushort size, out int index)
    {
        index = m_readIndex;
        take(size);
        return m_buffer;
    }

    public int getRemainingRData() => Math.Max(0, m_size + m_readBase - m_readIndex);

    /// <summary>Consumes the bytes up to and including a zero; index and length exclude the zero.</summary>
    public byte[] readString(out int index, out int length)
    {
        index = m_readIndex;
        int end = Math.Min(m_readBase + m_size, m_buffer.Length);
        length = index < end ? m_buffer.AsSpan(index, end - index).IndexOf((byte)0) : -1;
        if (length < 0)
            throw new OutOfBoundException(noStringText);
        if (length > longestText)
            throw new OutOfBoundException($"[ID:{m_ID}] Message::readString({length}) > longestText({longestText})");
        m_readIndex += length + 1;
        return m_buffer;
    }

    public void packLength(long count)
    {
        if (count >>> (8 * m_packetLength) != 0)
            throw new OutOfBoundException($"[ID:{m_ID}] Message::packLength({count}) > packetLength:{m_packetLength}");
        Span<byte> prefix = append(m_packetLength);
        for (int i = 0; i < prefix.Length; i++)
            prefix[i] = (byte)(count >> (8 * i));
    }

    public long unpackLength()
    {
        ReadOnlySpan<byte> prefix = take(m_packetLength);
        long count = 0;
        for (int i = 0; i < prefix.Length; i++)
            count |= (long)prefix[i] << (8 * i);
        return count;
    }

    private void writeHead(byte[] buffer)
    {
        if (m_size < Types.NETWORK_MSG_HEADER)
            return;
        BinaryPrimitives.WriteUInt16LittleEndian(buffer, (ushort)m_size);
        BinaryPrimitives.WriteUInt16LittleEndian(buffer.AsSpan(2), m_ID);
    }
}
