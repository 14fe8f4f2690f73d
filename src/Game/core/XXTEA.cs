using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace brav.utils;

/// <summary>
/// The block cipher of data files (corrected Block TEA). The plaintext's length is appended before encryption.
/// </summary>
public static class XXTEA
{
    private const uint DELTA = 0x9E3779B9;
    private const int KEY_SIZE = 16;

    /// <summary>Returns the ciphertext; empty for empty input.</summary>
    public static byte[] encrypt(ReadOnlySpan<byte> text, ReadOnlySpan<byte> key)
    {
        if (text.IsEmpty)
            return [];

        var cipher = new byte[((text.Length + 3) / 4 + 1) * 4];
        text.CopyTo(cipher);
        BinaryPrimitives.WriteInt32LittleEndian(cipher.AsSpan(cipher.Length - 4), text.Length);
        encryptWords(MemoryMarshal.Cast<byte, uint>(cipher.AsSpan()), readKey(key, stackalloc uint[KEY_SIZE / 4]));
        return cipher;
    }

    /// <summary>Returns the plaintext, or null if the embedded length doesn't fit, which means a wrong key or damaged data.</summary>
    public static byte[]? decrypt(ReadOnlySpan<byte> cipher, ReadOnlySpan<byte> key)
    {
        if (cipher.IsEmpty)
            return [];

        var text = new byte[(cipher.Length + 3) / 4 * 4];
        cipher.CopyTo(text);
        decryptWords(MemoryMarshal.Cast<byte, uint>(text.AsSpan()), readKey(key, stackalloc uint[KEY_SIZE / 4]));

        var room = text.Length - 4;
        var length = BinaryPrimitives.ReadInt32LittleEndian(text.AsSpan(room));
        if (length < 0 || length < room - 3 || length > room)
            return null;
        Array.Resize(ref text, length);
        return text;
    }

    internal static void encryptWords(Span<uint> words, ReadOnlySpan<uint> key)
    {
        if (words.Length < 2)
            return;
        var sum = 0u;
        var left = words[^1];
        for (var round = 6 + 52 / words.Length; round > 0; round--)
        {
            sum += DELTA;
            for (var i = 0; i < words.Length; i++)
                left = words[i] += mix(sum, left, words[i + 1 < words.Length ? i + 1 : 0], i, key);
        }
    }

    internal static void decryptWords(Span<uint> words, ReadOnlySpan<uint> key)
    {
        if (words.Length < 2)
            return;
        var sum = (uint)(6 + 52 / words.Length) * DELTA;
        var right = words[0];
        for (; sum != 0; sum -= DELTA)
            for (var i = words.Length - 1; i >= 0; i--)
                right = words[i] -= mix(sum, words[i > 0 ? i - 1 : words.Length - 1], right, i, key);
    }

    private static uint mix(uint sum, uint left, uint right, int index, ReadOnlySpan<uint> key) =>
        (((left >> 5) ^ (right << 2)) + ((right >> 3) ^ (left << 4)))
        ^ ((sum ^ right) + (key[(int)((uint)index & 3 ^ sum >> 2 & 3)] ^ left));

    /// <summary>A short key is padded with zeros, a long one is truncated.</summary>
    private static ReadOnlySpan<uint> readKey(ReadOnlySpan<byte> key, Span<uint> words)
    {
        words.Clear();
        key[..Math.Min(key.Length, KEY_SIZE)].CopyTo(MemoryMarshal.AsBytes(words));
        return words;
    }
}
