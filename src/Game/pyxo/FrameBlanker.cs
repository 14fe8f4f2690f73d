using System.Buffers.Binary;

namespace lumo.pyxo;

/// <summary>Redacts the secrets in frames that are logged: their characters become asterisks, their length stays.</summary>
internal sealed class FrameBlanker
{
    private readonly BlankingMessage m_reader = new();
    private byte[] m_copy = new byte[Types.NETWORK_BUF_SIZE];

    /// <summary>Returns the redacted frame, which is valid until the next call.</summary>
    public ReadOnlySpan<byte> blank(ReadOnlySpan<byte> frame)
    {
        if (frame.Length < Types.NETWORK_MSG_HEADER)
            return frame;
        Packable? record = createMessage(BinaryPrimitives.ReadUInt16LittleEndian(frame[2..]));
        if (record == null)
            return frame;

        if (m_copy.Length < frame.Length)
            m_copy = new byte[frame.Length];
        frame.CopyTo(m_copy);
        m_reader.reset(m_copy, 0, frame.Length);
        try
        {
            record.load(m_reader);
        }
        catch (Exception)
        {
            // The frame doesn't match its identifier. The rest can't be parsed, so it may hold a secret.
            m_copy.AsSpan(m_reader.readIndex, frame.Length - m_reader.readIndex).Fill((byte)'*');
        }
        return m_copy.AsSpan(0, frame.Length);
    }

    /// <summary>Overwrites each secret as soon as it is read.</summary>
    private sealed class BlankingMessage : Message
    {
        protected override void onSecretRead(Span<byte> secret) => secret.Fill((byte)'*');
    }
}
