using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace lumo.pyxo;

// Buffer access: every write and read goes through here, with its bounds check.
public partial class Message
{
    /// <summary>Moves the write cursor over room for the given number of bytes, which the caller fills.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected Span<byte> append(int size)
    {
        if (size >= m_buffer.Length - m_writeIndex)
            makeRoom(size);
        Span<byte> room = m_buffer.AsSpan(m_writeIndex, size);
        m_writeIndex += size;
        m_size += size;
        return room;
    }

    /// <summary>Moves the read cursor over the given number of bytes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected ReadOnlySpan<byte> take(int size)
    {
        if (!canRead(size))
            throw readFailure(size);
        ReadOnlySpan<byte> bytes = m_buffer.AsSpan(m_readIndex, size);
        m_readIndex += size;
        return bytes;
    }

    /// <summary>Reserves space for adjacent fields, or returns a missing run if they don't all fit.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public FixedRun dumpRun(int size)
    {
        if (size >= m_buffer.Length - m_writeIndex)
            return default;
        ref byte start = ref m_buffer[m_writeIndex];
        m_writeIndex += size;
        m_size += size;
        return new FixedRun(ref start);
    }

    /// <summary>Returns the bytes of adjacent fields, or a missing run if they aren't all there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public FixedRun loadRun(int size)
    {
        if (!canRead(size))
            return default;
        ref byte start = ref m_buffer[m_readIndex];
        m_readIndex += size;
        return new FixedRun(ref start);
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
        ReadOnlySpan<byte> source = take(count * Unsafe.SizeOf<T>());
        int start = destination.Count;
        if (destination.Capacity == 0)
            destination.Capacity = count; // tables have many short lists and keep them
        CollectionsMarshal.SetCount(destination, start + count);
        Span<T> items = CollectionsMarshal.AsSpan(destination)[start..];
        source.CopyTo(MemoryMarshal.AsBytes(items));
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

    protected virtual OutOfBoundException readByteFailure() => new(m_readIndex >= m_buffer.Length
        ? $"[ID:{m_ID}] Message::ReadData(1) + readIndex({m_readIndex}) > NETWORK_BUF_SIZE packetLength:{m_packetLength}"
        : $"[ID:{m_ID}] Message::ReadData(1) + readIndex({m_readIndex}) - readBase({m_readBase}) > getSize({getSize()}) packetLength:{m_packetLength}");
}
