using System.Buffers.Binary;

namespace lumo.pyxo;

/// <summary>
/// Turns numbers and texts into little-endian bytes without allocating: each result is the start of a shared array that
/// the next conversion overwrites. Main thread only.
/// </summary>
public static class BitConverterEx
{
    private static readonly byte[] g_buff = new byte[8];
    private static byte[] g_stringBuff = new byte[1024];

    public static byte[] GetBytes(bool value) => GetBytes(value ? '\u0001' : '\0');

    /// <summary>The character's low byte.</summary>
    public static byte[] GetBytes(char value)
    {
        g_buff[0] = (byte)value;
        return g_buff;
    }

    public static byte[] GetBytes(short value) => GetBytes((ushort)value);

    public static byte[] GetBytes(ushort value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(g_buff, value);
        return g_buff;
    }

    public static byte[] GetBytes(int value) => GetBytes((uint)value);

    public static byte[] GetBytes(uint value)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(g_buff, value);
        return g_buff;
    }

    public static byte[] GetBytes(long value) => GetBytes((ulong)value);

    public static byte[] GetBytes(ulong value)
    {
        BinaryPrimitives.WriteUInt64LittleEndian(g_buff, value);
        return g_buff;
    }

    public static byte[] GetBytes(float value) => GetBytes(BitConverter.SingleToUInt32Bits(value));

    public static byte[] GetBytes(double value) => GetBytes(BitConverter.DoubleToUInt64Bits(value));

    /// <summary>The low byte of each character, then a zero.</summary>
    public static byte[] GetBytes(string text)
    {
        if (text.Length >= g_stringBuff.Length)
            g_stringBuff = new byte[text.Length + 1];
        for (int i = 0; i < text.Length; i++)
            g_stringBuff[i] = (byte)text[i];
        g_stringBuff[text.Length] = 0;
        return g_stringBuff;
    }
}
