using System.Text;

namespace Engine;

/// <summary>The streams that a program prints to.</summary>
public static class ConsoleStreams
{
    /// <summary>
    /// Has them carry every character, also on Windows, which would give them a code page with few. Pipes and files get UTF-8.
    /// </summary>
    public static void UseUnicode()
    {
        if (!OperatingSystem.IsWindows())
            return;
        // A terminal shows UTF-16 without changing its code page, which would outlast this program.
        Console.OutputEncoding = Encoding.Unicode;
        if (Console.IsOutputRedirected)
            Console.SetOut(OpenWriter(Console.OpenStandardOutput()));
        if (Console.IsErrorRedirected)
            Console.SetError(OpenWriter(Console.OpenStandardError()));
    }

    private static StreamWriter OpenWriter(Stream stream) => new(stream) { AutoFlush = true };
}
