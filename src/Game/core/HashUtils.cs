/*
 * Turns a text into a 64-bit number, or into upper-case hexadecimal of its UTF-8 bytes, either as
 * they are or digested with MD5.
 */
using System.Security.Cryptography;
using System.Text;

namespace brav.utils;

public static class HashUtils
{
    private const ulong HASH_START = 0x2AAAAAAAAAAAAB67;
    private const ulong HASH_FACTOR = 0x2AAAAAAAAAAAAB6F;

    /// <summary>A fast, non-cryptographic hash of a text.</summary>
    public static ulong StringToHash(string read)
    {
        var hash = HASH_START;
        // Adding before multiplying makes the order of the units count.
        foreach (var unit in read)
            hash = (hash + unit) * HASH_FACTOR;
        return hash;
    }

    public static string md5hash(string text) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static string bin2hex(string text) => Convert.ToHexString(Encoding.UTF8.GetBytes(text));
}
