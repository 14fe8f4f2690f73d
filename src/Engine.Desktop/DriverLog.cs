using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Receives the window library's log. When the library can't open a window it logs that and then crashes, so the program
/// has to end here, with one line that tells the player what to install.
/// </summary>
internal static unsafe class DriverLog
{
    // The library's error codes for: no API, wrong version, no such pixel format, no display.
    // A missing X11 library shares its code with harmless errors, so it is recognised by its text.
    // Of other errors, only the line after them tells that no window was opened.
    private static readonly string[] s_fatal =
        ["Error: 65542", "Error: 65543", "Error: 65545", "Error: 65550", "Failed to load Xlib", "GLFW: Failed to initialize"];

    private static bool s_windowIsOpening;
    private static string s_reason = "";

    public static void Open(int width, int height, string name)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
        s_windowIsOpening = true;
        Raylib.InitWindow(width, height, name);
        s_windowIsOpening = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* format, sbyte* arguments)
    {
        var text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (text.Split("Description: ") is [_, var reason])
            s_reason = reason;
        if (s_windowIsOpening && text.Contains("Failed to determine Monitor"))
            DesktopWindow.OnFailure(new DesktopException("No window can be opened without a monitor. Switch one on and start the game again."));
        if (s_windowIsOpening && s_fatal.Any(text.Contains))
            DesktopWindow.OnFailure(new DesktopException($"No window can be opened ({s_reason}). {AdviceFor(s_reason)}"));
        // While no monitor is on, the same warnings come every second.
        Log.WarningOnce(text);
    }

    private static string AdviceFor(string reason)
    {
        if (!OperatingSystem.IsLinux())
            return "Install a graphics driver with OpenGL 3.3.";
        return reason.Contains("display", StringComparison.OrdinalIgnoreCase)
            ? "Start the game on a desktop, or install the packages xvfb and xauth and start it with xvfb-run."
            : "Install X11 and OpenGL 3.3: on Debian the packages libx11-6, libgl1 and libgl1-mesa-dri.";
    }
}
