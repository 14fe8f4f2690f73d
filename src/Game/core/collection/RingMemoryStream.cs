using System.Numerics;

namespace brav.utils;

/// <summary>
/// Carries received bytes from one writing thread to one reading thread without a lock: the buffer never moves, and
/// each position is written by one side only, as the last step. Blocks go in and come out whole.
/// </summary>
public sealed class RingMemoryStream : Stream
{
    public const int INITCAPACITY = 0x80000;

    private readonly byte[] m_buffer;

    /// <summary>The bytes read and written since the start. They wrap at 32 bits; their difference stays exact.</summary>
    private uint m_rPos;
    private uint m_wPos;

    /// <param name="capacity">A power of two. The ring never grows, whatever the other arguments allow.</param>
    public RingMemoryStream(int capacity = INITCAPACITY, bool expandable = true, int maxCapacity = -1)
    {
        if (!BitOperations.IsPow2(capacity))
            throw new ArgumentOutOfRangeException(nameof(capacity));
        if (expandable && maxCapacity != -1 && maxCapacity < capacity)
            throw new ArgumentOutOfRangeException(nameof(maxCapacity));

        m_buffer = new byte[capacity];
    }

    public override bool CanRead => true;
    public override bool CanSeek => false;
    public override bool CanWrite => true;

    /// <summary>The number of stored bytes. The other thread can only add data to read, or space to write.</summary>
    public override long Length => (int)(Volatile.Read(ref m_wPos) - Volatile.Read(ref m_rPos));

    public int Capacity => m_buffer.Length;

    public int readPos => (int)Volatile.Read(ref m_rPos);

    public int writePos => (int)Volatile.Read(ref m_wPos);

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    /// <summary>Reads exactly the requested number of bytes, or nothing.</summary>
    public override int Read(byte[] buffer, int offset, int count)
    {
        checkRange(buffer, offset, count);
        return Read(buffer.AsSpan(offset, count));
    }

    /// <inheritdoc/>
    public override int Read(Span<byte> buffer)
    {
        int count = copyOut(buffer);
        Volatile.Write(ref m_rPos, m_rPos + (uint)count);
        return count;
    }

    /// <summary>Peeks: reads without consuming.</summary>
    public int Pick(byte[] buffer, int offset, int count)
    {
        checkRange(buffer, offset, count);
        return copyOut(buffer.AsSpan(offset, count));
    }

    /// <exception cref="ArgumentException">The free space is too small; nothing was written.</exception>
    public override void Write(byte[] buffer, int offset, int count)
    {
        checkRange(buffer, offset, count);
        Write(buffer.AsSpan(offset, count));
    }

    /// <inheritdoc cref="Write(byte[], int, int)"/>
    public override void Write(ReadOnlySpan<byte> buffer)
    {
        uint stored = m_wPos - Volatile.Read(ref m_rPos);
        if (m_buffer.Length - stored < buffer.Length)
            throw new ArgumentException("buffer 缓存空间不够");

        Span<byte> toTheEnd = fromPosition(m_wPos);
        int first = Math.Min(buffer.Length, toTheEnd.Length);
        buffer[..first].CopyTo(toTheEnd);
        buffer[first..].CopyTo(m_buffer);
        Volatile.Write(ref m_wPos, m_wPos + (uint)buffer.Length);
    }

    public override void Flush() => throw new NotSupportedException();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    private int copyOut(Span<byte> buffer)
    {
        uint stored = Volatile.Read(ref m_wPos) - m_rPos;
        if (stored < buffer.Length)
            return 0;

        Span<byte> toTheEnd = fromPosition(m_rPos);
        int first = Math.Min(buffer.Length, toTheEnd.Length);
        toTheEnd[..first].CopyTo(buffer);
        m_buffer.AsSpan(0, buffer.Length - first).CopyTo(buffer[first..]);
        return buffer.Length;
    }

    private Span<byte> fromPosition(uint position) => m_buffer.AsSpan((int)(position & (uint)(m_buffer.Length - 1)));

    private static void checkRange(byte[] buffer, int offset, int count)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        if (offset < 0 || count < 0)
            throw new ArgumentOutOfRangeException(null, "offset 或 count 不能为负数。");
        if (buffer.Length - offset < count)
            throw new ArgumentException("buffer 的长度减去 offset 的结果小于 count。");
    }
}
