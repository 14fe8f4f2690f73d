using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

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

    public virtual int getSize() => m_size;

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
    public virtual byte[] getCacheData(out int index)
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

    /// <summary>Consumes the next bytes up to and with a zero; index and length leave the zero out.</summary>
    public byte[] readString(out int index, out int length)
    {
        index = m_readIndex;
        int end = Math.Min(m_readBase + m_size, m_buffer.Length);
        length = index < end ? m_buffer.AsSpan(index, end - index).IndexOf((byte)0) : -1;
        if (length < 0)
            throw new OutOfBoundException(noStringText);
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

    public void pack(bool value) => append(1)[0] = value ? (byte)1 : (byte)0;
    public void pack(byte value) => append(1)[0] = value;
    public void pack(sbyte value) => append(1)[0] = (byte)value;
    public void pack(ushort value) => BinaryPrimitives.WriteUInt16LittleEndian(append(2), value);
    public void pack(short value) => BinaryPrimitives.WriteInt16LittleEndian(append(2), value);
    public void pack(uint value) => BinaryPrimitives.WriteUInt32LittleEndian(append(4), value);
    public void pack(int value) => BinaryPrimitives.WriteInt32LittleEndian(append(4), value);
    public void pack(ulong value) => BinaryPrimitives.WriteUInt64LittleEndian(append(8), value);
    public void pack(long value) => BinaryPrimitives.WriteInt64LittleEndian(append(8), value);
    public void pack(float value) => BinaryPrimitives.WriteSingleLittleEndian(append(4), value);
    public void pack(double value) => BinaryPrimitives.WriteDoubleLittleEndian(append(8), value);

    public void unpack(ref bool value) => value = takeByte() != 0;
    public void unpack(ref byte value) => value = takeByte();
    public void unpack(ref sbyte value) => value = (sbyte)takeByte();
    public void unpack(ref ushort value) => value = BinaryPrimitives.ReadUInt16LittleEndian(take(2));
    public void unpack(ref short value) => value = BinaryPrimitives.ReadInt16LittleEndian(take(2));
    public void unpack(ref uint value) => value = BinaryPrimitives.ReadUInt32LittleEndian(take(4));
    public void unpack(ref int value) => value = BinaryPrimitives.ReadInt32LittleEndian(take(4));
    public void unpack(ref ulong value) => value = BinaryPrimitives.ReadUInt64LittleEndian(take(8));
    public void unpack(ref long value) => value = BinaryPrimitives.ReadInt64LittleEndian(take(8));
    public void unpack(ref float value) => value = BinaryPrimitives.ReadSingleLittleEndian(take(4));
    public void unpack(ref double value) => value = BinaryPrimitives.ReadDoubleLittleEndian(take(8));

    /// <summary>One byte, like every enumeration, but the number of types goes as 255.</summary>
    public void pack(UNIT_TYPE type) => pack(type == UNIT_TYPE.HT_COUNT ? byte.MaxValue : (byte)type);

    public void unpack(ref UNIT_TYPE type)
    {
        byte value = takeByte();
        type = value == byte.MaxValue ? UNIT_TYPE.HT_COUNT : (UNIT_TYPE)value;
    }

    /// <summary>
    /// Writes a code or identifier: the low byte of each character, then a zero. A character whose low byte is zero
    /// ends the text, as it does for every reader. Text meant for people belongs in a <see cref="UTF8String"/>.
    /// </summary>
    public void pack(string? text)
    {
        ReadOnlySpan<char> units = text;
        Span<byte> bytes = append(units.Length + 1);
        if (Ascii.FromUtf16(units, bytes, out int written) != System.Buffers.OperationStatus.Done)
            for (; written < units.Length; written++)
                bytes[written] = (byte)units[written];
        bytes[written] = 0;
        dropBehindFirstZero(bytes);
    }

    public void unpack([NotNull] ref string? text)
    {
        byte[] buffer = readString(out int index, out int length);
        text = decode(buffer.AsSpan(index, length));
    }

    /// <summary>Nearly every text is plain ASCII, which needs no search for its length in characters.</summary>
    internal static string decode(ReadOnlySpan<byte> bytes) => Ascii.IsValid(bytes)
        ? string.Create(bytes.Length, bytes, static (units, source) => Ascii.ToUtf16(source, units, out _))
        : Encoding.UTF8.GetString(bytes);

    /// <summary>Reads a field marked as secret.</summary>
    public void unpackSecret([NotNull] ref string? text)
    {
        int start = m_readIndex;
        unpack(ref text);
        onSecretRead(m_buffer.AsSpan(start, m_readIndex - 1 - start));
    }

    public void unpackSecret(ref UTF8String text)
    {
        int start = m_readIndex;
        text.load(this);
        onSecretRead(m_buffer.AsSpan(start, m_readIndex - 1 - start));
    }

    protected virtual void onSecretRead(Span<byte> secret)
    {
    }

    public void pack(UTF8String text)
    {
        ReadOnlySpan<byte> source = string.IsNullOrEmpty(text.m_value) ? default : text.m_buff;
        Span<byte> bytes = append(source.Length + 1);
        source.CopyTo(bytes);
        bytes[source.Length] = 0;
        dropBehindFirstZero(bytes);
    }

    /// <summary>What follows a text's first zero would be taken for the next field.</summary>
    private void dropBehindFirstZero(ReadOnlySpan<byte> written)
    {
        int surplus = written.Length - 1 - written.IndexOf((byte)0);
        m_writeIndex -= surplus;
        m_size -= surplus;
    }

    /// <summary>Moves the write cursor over room for the given number of bytes, which the caller fills.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected Span<byte> append(int size)
    {
        int index = m_writeIndex;
        if (size >= m_buffer.Length - index)
            makeRoom(size);
        m_writeIndex = index + size;
        m_size += size;
        return MemoryMarshal.CreateSpan(ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(m_buffer), index), size);
    }

    /// <summary>Moves the read cursor over the given number of bytes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected ReadOnlySpan<byte> take(int size)
    {
        if (!canRead(size))
            throw readFailure(size);
        int index = m_readIndex;
        m_readIndex = index + size;
        return MemoryMarshal.CreateReadOnlySpan(ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(m_buffer), index), size);
    }

    /// <summary>Room for neighbouring fields, or a missing run if it doesn't do for all.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public FixedRun dumpRun(int size)
    {
        int index = m_writeIndex;
        if (size >= m_buffer.Length - index)
            return default;
        m_writeIndex = index + size;
        m_size += size;
        return new FixedRun(ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(m_buffer), index));
    }

    /// <summary>The bytes of neighbouring fields, or a missing run if they aren't all there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public FixedRun loadRun(int size)
    {
        if (!canRead(size))
            return default;
        int index = m_readIndex;
        m_readIndex = index + size;
        return new FixedRun(ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(m_buffer), index));
    }

    internal T takePrimitive<T>() where T : unmanaged
    {
        if (Unsafe.SizeOf<T>() > 1)
            return MemoryMarshal.Read<T>(take(Unsafe.SizeOf<T>()));
        byte value = takeByte();
        if (typeof(T) == typeof(bool))
            value = value != 0 ? (byte)1 : (byte)0;
        return Unsafe.BitCast<byte, T>(value);
    }

    internal void takePrimitives<T>(List<T> destination, int count) where T : unmanaged
    {
        int start = destination.Count;
        CollectionsMarshal.SetCount(destination, start + count);
        Span<T> items = CollectionsMarshal.AsSpan(destination)[start..];
        take(count * Unsafe.SizeOf<T>()).CopyTo(MemoryMarshal.AsBytes(items));
        if (typeof(T) != typeof(bool))
            return;
        foreach (ref byte flag in MemoryMarshal.AsBytes(items))
            flag = flag != 0 ? (byte)1 : (byte)0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private byte takeByte()
    {
        if (!canRead(1))
            throw readByteFailure();
        return m_buffer[m_readIndex++];
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool canRead(int size) =>
        size <= m_buffer.Length - m_readIndex && size <= m_readBase + m_size - m_readIndex;

    /// <summary>
    /// Called when a write reaches the end of the buffer. A message that filled it to the last byte would not have its
    /// size fit the head.
    /// </summary>
    protected virtual void makeRoom(int size) =>
        throw new OutOfBoundException($"[ID:{m_ID}] Message::WriteData > NETWORK_BUF_SIZE");

    protected virtual string noStringText => "Message ReadString Error:no string find1";

    protected virtual OutOfBoundException readFailure(int size) => new(size > m_buffer.Length - m_readIndex
        ? $"[ID:{m_ID}] Message::ReadData({size}) + readIndex({m_readIndex}) > NETWORK_BUF_SIZE packetLength:{m_packetLength}"
        : $"[ID:{m_ID}] Message::ReadData({size}) + readIndex({m_readIndex}) > getSize({getSize()}) packetLength:{m_packetLength}");

    protected virtual OutOfBoundException readByteFailure() => new(1 > m_buffer.Length - m_readIndex
        ? $"[ID:{m_ID}] Message::ReadData(1) + readIndex({m_readIndex}) > NETWORK_BUF_SIZE packetLength:{m_packetLength}"
        : $"[ID:{m_ID}] Message::ReadData(1) + readIndex({m_readIndex}) - readBase({m_readBase}) > getSize({getSize()}) packetLength:{m_packetLength}");

    private void writeHead(byte[] buffer)
    {
        if (m_size < Types.NETWORK_MSG_HEADER)
            return;
        BinaryPrimitives.WriteUInt16LittleEndian(buffer, (ushort)m_size);
        BinaryPrimitives.WriteUInt16LittleEndian(buffer.AsSpan(2), m_ID);
    }
}
