using System.Security.Cryptography;
using System.Text;

namespace LocalServer.Game;

/// <summary>Passwords and tokens. Only their hashes are stored.</summary>
internal static class Secrets
{
    private const int SaltSize = 16;
    private const int HashSize = 32;
    private const int Iterations = 100_000;
    private const int TokenDigits = 32;

    public static string HashPassword(string password) => HashPassword(password, RandomNumberGenerator.GetBytes(SaltSize));

    /// <summary>False for the hash of an account without a password, and for one that a damaged disk has changed.</summary>
    public static bool IsHash(string hash) => hash.Length == 2 * (SaltSize + HashSize) && hash.All(char.IsAsciiHexDigitUpper);

    public static bool IsPassword(string password, string hash) =>
        IsHash(hash) && AreEqual(hash, HashPassword(password, Convert.FromHexString(hash.AsSpan(0, 2 * SaltSize))));

    public static string NewToken() => RandomNumberGenerator.GetHexString(TokenDigits);

    public static string HashToken(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    public static bool IsToken(string token, string hash) => AreEqual(hash, HashToken(token));

    private static string HashPassword(string password, byte[] salt) =>
        Convert.ToHexString([.. salt, .. Rfc2898DeriveBytes.Pbkdf2(password, salt, Iterations, HashAlgorithmName.SHA256, HashSize)]);

    private static bool AreEqual(string left, string right) =>
        CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(left), Encoding.ASCII.GetBytes(right));
}
