using System.Runtime.InteropServices;
using System.Runtime.Versioning;

namespace Client;

/// <summary>The terminal that the program was started from. On Windows, a windowed program has to connect to it by itself.</summary>
[SupportedOSPlatform("windows")]
internal static partial class Terminal
{
    private const int ErrorOutput = -12;
    private const int ParentProcess = -1;

    private static readonly int[] s_streams = [-10, -11, ErrorOutput];

    private enum FileType { Disk = 1, Pipe = 3 }

    /// <summary>Whether error messages reach a terminal, a file or another program.</summary>
    public static bool ShowsErrors => !Console.IsErrorRedirected || IsFileOrPipe(GetStdHandle(ErrorOutput));

    /// <summary>Prints to the terminal what isn't redirected. Closing it then ends this program.</summary>
    public static void Attach()
    {
        var handles = Array.ConvertAll(s_streams, GetStdHandle);
        // Windows always replaces missing handles, and others depending on how the program was started.
        foreach (var stream in s_streams)
            SetStdHandle(stream, 0);
        var isAttached = AttachConsole(ParentProcess);
        foreach (var (stream, handle) in s_streams.Zip(handles))
            if (!isAttached || IsFileOrPipe(handle))
                SetStdHandle(stream, handle);
    }

    private static bool IsFileOrPipe(nint handle) => GetFileType(handle) is FileType.Disk or FileType.Pipe;

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int stream);

    [LibraryImport("kernel32")]
    private static partial int SetStdHandle(int stream, nint handle);

    [LibraryImport("kernel32")]
    private static partial FileType GetFileType(nint handle);
}
