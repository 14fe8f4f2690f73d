using System.Text;

namespace Engine;

/// <summary>Decodes UTF-8 text from files and web pages. Some editors begin it with a byte order mark, which no parser expects.</summary>
public static class FileText
{
    public static string Decode(ReadOnlySpan<byte> bytes) =>
        Encoding.UTF8.GetString(bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[Encoding.UTF8.Preamble.Length..] : bytes);
}
