using System.Buffers;
using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace lumo.pyxo;

// Numbers and texts.
public partial class Message
{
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

    /// <summary>One byte, like every enum, but the count of types is written as 255.</summary>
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
        if (Ascii.FromUtf16(units, bytes, out int written) != OperationStatus.Done)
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
}
