using System.Text;

namespace Content;

/// <summary>Makes every checkout give the same output, whether its texts end their lines with "\r\n" or with "\n".</summary>
internal static class LineEnds
{
    public static string Unify(string text) => text.Replace("\r\n", "\n");

    /// <summary>Leaves binary files as they are, which are those with a zero byte, as in Git.</summary>
    public static byte[] Unify(byte[] file) =>
        file.Contains((byte)0) ? file : Encoding.Latin1.GetBytes(Unify(Encoding.Latin1.GetString(file)));
}
