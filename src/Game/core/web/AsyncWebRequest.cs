using System.Security.Cryptography;
using System.Text;
using Engine;

namespace brav.utils;

/// <summary>Downloads one address as UTF-8 text in the background.</summary>
public sealed class AsyncWebRequest : AsyncWebDataRequest
{
    private const string FAILED = "some error happens!";

    private string? m_content;

    /// <summary>The text, or an error message; valid once completed.</summary>
    public string getContent() => hasError ? FAILED : m_content ??= FileText.Decode(getRawData());

    public string getSensitiveContent() => getContent();

    /// <summary>Decrypts a word list: Base64 of AES-128 in CBC mode, padded with zeros.</summary>
    /// <remarks>The service specifies no IV, so it is zero; only the first 16 bytes depend on it.</remarks>
    public static string AesDecrypt(string? cipherText, string? key)
    {
        if (string.IsNullOrEmpty(cipherText) || string.IsNullOrEmpty(key))
            return "";

        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        var text = aes.DecryptCbc(Convert.FromBase64String(cipherText), iv: new byte[16], PaddingMode.Zeros);
        return FileText.Decode(text).TrimEnd('\0');
    }
}
