using System.Buffers.Binary;

namespace lumo.pyxo;

// Record files: a sequence of records, each after a 17-byte header that net logs share. Eight bytes of time
// and one of direction, both zero here; the size of what follows in four bytes and again, truncated, in two; the identifier.
public partial class StreamMessage
{
    private const int FILE_HEAD_SIZE = 17;
    private const int BODY_SIZE_OFFSET = 9;
    private const int READ_AT_ONCE = Types.NETWORK_BUF_SIZE;

    /// <summary>The piece of a stream that is being sent.</summary>
    private static readonly Message g_message = new();

    /// <summary>Appends the content as one record.</summary>
    public void save(Stream file, ushort id)
    {
        resetReadPos();
        int size = getRemainingRData() + Types.NETWORK_MSG_HEADER;
        Span<byte> head = stackalloc byte[FILE_HEAD_SIZE];
        head.Clear();
        BinaryPrimitives.WriteInt32LittleEndian(head[BODY_SIZE_OFFSET..], size);
        BinaryPrimitives.WriteUInt16LittleEndian(head[13..], (ushort)size);
        BinaryPrimitives.WriteUInt16LittleEndian(head[15..], id);
        file.Write(head);
        file.Write(m_buffer, 0, m_writeIndex);
    }

    /// <summary>Reads every following record; a truncated one ends the file.</summary>
    public void load<T>(Stream file, List<T> records) where T : Packable
    {
        Span<byte> head = stackalloc byte[FILE_HEAD_SIZE];
        while (file.ReadAtLeast(head, FILE_HEAD_SIZE, throwOnEndOfStream: false) == FILE_HEAD_SIZE)
        {
            reset();
            if (!append(file, bodySize(head)))
                return;
            records.Add(loadRecord<T>());
        }
    }

    /// <summary>Reads every record of a file's bytes, which must end with a complete one.</summary>
    public void load<T>(byte[] bytes, List<T> records) where T : Packable
    {
        for (int position = 0; position < bytes.Length;)
        {
            int size = bodySize(bytes.AsSpan(position, FILE_HEAD_SIZE));
            reset();
            writeData(bytes.AsSpan(position + FILE_HEAD_SIZE, size));
            records.Add(loadRecord<T>());
            position += FILE_HEAD_SIZE + size;
        }
    }

    /// <summary>
    /// Sends the whole content in messages of at most the given size behind their head and length, each with the same
    /// tail. Returns false if the session refused one; the rest is then not sent.
    /// </summary>
    public bool sendData(Session session, ushort id, int blockSize, byte[]? tail = null)
    {
        // The caller's tail may be in a shared buffer.
        byte[] end = tail?.ToArray() ?? [];
        ArgumentOutOfRangeException.ThrowIfLessThanOrEqual(blockSize, end.Length);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(blockSize, ushort.MaxValue - Types.NETWORK_MSG_HEADER - sizeof(ushort));

        resetReadPos();
        while (getRemainingRData() > 0)
        {
            int size = Math.Min(getRemainingRData(), blockSize - end.Length);
            g_message.ID(id);
            g_message.pack((ushort)size);
            g_message.writeData(take(size));
            g_message.writeData(end);
            if (!session.sendMessage(g_message))
                return false;
        }
        return true;
    }

    /// <summary>Appends the blob of a received message, for data that arrives in chunks.</summary>
    public void addData(Message message)
    {
        const int START = Types.NETWORK_MSG_HEADER + sizeof(ushort);
        byte[] bytes = message.getCacheData(out int index);
        writeData(bytes, index + START, message.getSize() - START);
    }

    public bool equals(StreamMessage other) =>
        m_buffer.AsSpan(0, m_writeIndex).SequenceEqual(other.m_buffer.AsSpan(0, other.m_writeIndex));

    private static int bodySize(ReadOnlySpan<byte> head) =>
        BinaryPrimitives.ReadInt32LittleEndian(head[BODY_SIZE_OFFSET..]) - Types.NETWORK_MSG_HEADER;

    /// <summary>Reads no more than the file really holds, whatever size its header claims.</summary>
    private bool append(Stream file, int size)
    {
        while (size > 0)
        {
            int piece = Math.Min(size, READ_AT_ONCE);
            if (file.ReadAtLeast(append(piece), piece, throwOnEndOfStream: false) < piece)
                return false;
            size -= piece;
        }
        return size == 0;
    }

    private T loadRecord<T>() where T : Packable
    {
        T record = SpaceShip<T>.create();
        record.load(this);
        return record;
    }
}
