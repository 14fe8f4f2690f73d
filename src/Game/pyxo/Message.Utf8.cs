namespace lumo.pyxo;

// Converters between zero-terminated UTF-8 and UTF-16 on plain arrays. Each returns -1 if it can't finish.
public partial class Message
{
    public static readonly char[] utf16_buffer = new char[Types.NETWORK_BUF_SIZE];

    /// <summary>Decodes up to the first zero, which counts as used; continuation bytes are taken as they are.</summary>
    public static int utf8_to_utf16(byte[] source, int sourceLength, char[] destination, int destinationLength, out int used) =>
        decode(source.AsSpan(0, sourceLength), destination.AsSpan(0, destinationLength), out used);

    public static int utf16_to_utf8(char[] source, int sourceLength, byte[] destination, int destinationLength) =>
        encode(source.AsSpan(0, sourceLength), destination.AsSpan(0, destinationLength));

    /// <summary>Decodes a text into <see cref="utf16_buffer"/>; returns the bytes used, including its zero.</summary>
    public static int string_load(byte[] bytes, int index, int size, out int units)
    {
        units = decode(bytes.AsSpan(index, size - index), utf16_buffer, out int used);
        return units < 0 ? -1 : used;
    }

    /// <summary>Encodes a text and its zero; returns the bytes written, or -1 for an empty text.</summary>
    public static int string_dump(byte[] bytes, int index, int size, char[] units, int unitCount)
    {
        int written = encode(units.AsSpan(0, unitCount), bytes.AsSpan(index, size - index - 1));
        if (written <= 0)
            return -1;
        bytes[index + written] = 0;
        return written + 1;
    }

    private static int decode(ReadOnlySpan<byte> source, Span<char> destination, out int used)
    {
        int written = 0;
        for (used = 0; used < source.Length;)
        {
            byte lead = source[used];
            int length = lead switch
            {
                < 0x80 => 1,
                < 0xC0 => 0,
                < 0xE0 => 2,
                < 0xF0 => 3,
                _ => 4,
            };
            if (length == 0 || used + length > source.Length)
                return -1;
            if (lead == 0)
            {
                used++;
                return written;
            }

            int code = length == 1 ? lead : lead & (0x7F >> length);
            foreach (byte next in source.Slice(used + 1, length - 1))
                code = code << 6 | next & 0x3F;
            used += length;

            bool isPair = code >= 0x10000;
            if (written + (isPair ? 2 : 1) > destination.Length)
                return -1;
            if (isPair)
            {
                code -= 0x10000;
                destination[written++] = (char)(0xD800 + (code >> 10));
                code = 0xDC00 + (code & 0x3FF);
            }
            destination[written++] = (char)code;
        }
        return -1;
    }

    private static int encode(ReadOnlySpan<char> source, Span<byte> destination)
    {
        int written = 0;
        for (int i = 0; i < source.Length; i++)
        {
            int code = source[i];
            if (char.IsHighSurrogate((char)code))
            {
                if (++i == source.Length)
                    return -1;
                code = 0x10000 + ((code & 0x3FF) << 10) + (source[i] & 0x3FF);
            }

            int length = code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
            if (written + length > destination.Length)
                return -1;
            for (int k = length - 1; k > 0; k--, code >>= 6)
                destination[written + k] = (byte)(0x80 | code & 0x3F);
            destination[written] = (byte)(length == 1 ? code : code | 0xF00 >> length);
            written += length;
        }
        return written;
    }
}
