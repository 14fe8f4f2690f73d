using System.Text;

namespace Engine;

/// <summary>The streams that a program prints to.</summary>
public static class ConsoleStreams
{
    /// <summary>
    /// Has them carry every character, also on Windows, which would give them a code page with few. Pipes and files get UTF-8.
    /// What can't be printed is lost, but doesn't end the program.
    /// </summary>
    public static void Prepare()
    {
        if (OperatingSystem.IsWindows())
            UseUnicode();
        Console.SetOut(new LenientWriter(Console.Out));
        Console.SetError(new LenientWriter(Console.Error));
    }

    private static void UseUnicode()
    {
        // A terminal shows UTF-16 without changing its code page, which would outlast this program.
        Console.OutputEncoding = Encoding.Unicode;
        if (Console.IsOutputRedirected)
            Console.SetOut(OpenWriter(Console.OpenStandardOutput()));
        if (Console.IsErrorRedirected)
            Console.SetError(OpenWriter(Console.OpenStandardError()));
    }

    private static StreamWriter OpenWriter(Stream stream) => new(stream) { AutoFlush = true };

    /// <summary>
    /// Ignores that the terminal has been closed or that the disk behind a file is full, as .NET does by itself only for a pipe
    /// that nobody reads any more.
    /// </summary>
    private sealed class LenientWriter(TextWriter writer) : TextWriter
    {
        public override Encoding Encoding => writer.Encoding;

        public override void Write(char value) => Write([value], 0, 1);

        public override void Write(char[] buffer, int index, int count)
        {
            try
            {
                writer.Write(buffer, index, count);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
            }
        }

        /// <summary>Keeps the line whole if several programs print to the same place.</summary>
        public override void WriteLine(string? value) => Write(value + NewLine);
    }
}
