using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Receives the window library's log. When the library can't open a window it logs that and then crashes, so the program
/// ends here, with one line for the player.
/// </summary>
internal static unsafe class DriverLog
{
    // The library's error codes for: no API, wrong version, no such pixel format, no display.
    private static readonly string[] s_fatal = ["65542", "65543", "65545", "65550"];

    private static bool s_windowIsOpening;

    public static void Open(int width, int height, string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
        s_windowIsOpening = true;
        Raylib.InitWindow(width, height, title);
        s_windowIsOpening = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* format, sbyte* arguments)
    {
        var text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (s_windowIsOpening && s_fatal.Any(number => text.StartsWith($"GLFW: Error: {number}", StringComparison.Ordinal)))
        {
            Console.Error.WriteLine($"No window can be opened: {text[(text.LastIndexOf("Description: ", StringComparison.Ordinal) + 13)..]}.");
            Environment.Exit(1);
        }
        Log.Warning(text);
    }
}
