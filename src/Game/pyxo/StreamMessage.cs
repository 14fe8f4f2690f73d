namespace lumo.pyxo;

/// <summary>
/// A message without head whose buffer grows, so that records of any size can be built and read: tables, saves and
/// record files. Its counts take two bytes unless told otherwise.
/// </summary>
public partial class StreamMessage : Message
{
    public StreamMessage() : this(2)
    {
    }

    public StreamMessage(int packetLength) => setPacketLength(packetLength);

    public int writePos
    {
        get => m_writeIndex;
        set => m_writeIndex = m_size = value;
    }

    public int readPos
    {
        get => m_readIndex;
        set => m_readIndex = value;
    }

    /// <summary>Discards the content; the buffer stays.</summary>
    public void reset()
    {
        writePos = 0;
        readPos = 0;
    }

    public void resetReadPos() => readPos = 0;

    /// <summary>A stream has no head: nothing changes.</summary>
    public override Message ID(ushort id) => this;

    public void readData(byte[] destination, int index, int size)
    {
        Span<byte> target = destination.AsSpan(index, size);
        take(size).CopyTo(target);
    }

    protected override void makeRoom(int size)
    {
        int needed = checked(m_writeIndex + size);
        if (needed > m_buffer.Length)
            Array.Resize(ref m_buffer, Math.Max(m_buffer.Length + size, (int)Math.Min(2L * m_buffer.Length, Array.MaxLength)));
    }

    protected override string noStringText => "Message ReadString Error:no string find";

    protected override OutOfBoundException readFailure(int size) =>
        new($"Message::readData:{size} > size:{getRemainingRData()}");

    protected override OutOfBoundException readByteFailure() =>
        new($"read size:1 > remain size:{getRemainingRData()}");
}
