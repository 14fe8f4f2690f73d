using System.Runtime.InteropServices;

namespace LocalServer;

/// <summary>On Windows a sleep of a millisecond takes up to sixteen, unless the program asks for a finer timer.</summary>
internal static partial class ShortSleeps
{
    public static void Enable()
    {
        if (OperatingSystem.IsWindows())
            _ = timeBeginPeriod(1);
    }

    [LibraryImport("winmm")]
    private static partial uint timeBeginPeriod(uint milliseconds);
}
