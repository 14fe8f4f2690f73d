using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Input;

/// <summary>
/// Sends the window the key releases that it misses on Linux. While another program grabs the keyboard, such as the window
/// manager for Alt+Tab or a screenshot tool, X11 reports them only to that program, and the keys would stay held here.
/// </summary>
internal static partial class KeyReleaseRelay
{
    private const int KeyRelease = 3;
    private const nint KeyReleaseMask = 2;
    private const nint FocusedWindow = 1; // InputFocus

    private static readonly nint s_display = OperatingSystem.IsLinux() ? XOpenDisplay(0) : 0;

    /// <summary>Which keys have been down since the window last held none, one bit for each key code.</summary>
    private static readonly byte[] s_keys = new byte[32];

    private static bool s_wasMissing;

    /// <summary>
    /// Call it in every frame. It sends nothing while the window gets all releases, because an input method gets them too, and
    /// only takes a press of Shift for a command if no other key comes up meanwhile.
    /// </summary>
    public static void Update()
    {
        if (s_display == 0)
            return;
        var missing = CountHeld();
        if (missing == 0)
        {
            Array.Clear(s_keys);
            s_wasMissing = false;
            return;
        }
        Span<byte> keys = stackalloc byte[s_keys.Length];
        XQueryKeymap(s_display, keys);
        for (var i = 0; i < keys.Length; i++)
        {
            s_keys[i] |= keys[i];
            missing -= BitOperations.PopCount(keys[i]);
        }
        // The window reads the release of this very moment in the next frame.
        for (var code = 0; missing > 0 && s_wasMissing && code < 8 * keys.Length; code++)
        {
            if ((s_keys[code / 8] & ~keys[code / 8] & (1 << (code % 8))) != 0)
                Send(code);
        }
        s_wasMissing = missing > 0;
    }

    /// <summary>Returns how many keys are held as far as the window knows. It also lists Caps Lock and Num Lock while they are on.</summary>
    private static int CountHeld()
    {
        var count = 0;
        for (var key = KeyboardKey.Space; key <= KeyboardKey.KeyboardMenu; key++)
            count += key is not (KeyboardKey.CapsLock or KeyboardKey.NumLock) && Raylib.IsKeyDown(key) ? 1 : 0;
        return count;
    }

    /// <summary>The window ignores a release that it has had already.</summary>
    private static void Send(int code)
    {
        XGetInputFocus(s_display, out var window, out _);
        XSendEvent(s_display, FocusedWindow, 0, KeyReleaseMask, new KeyEvent { Type = KeyRelease, Window = window, Code = code });
        XFlush(s_display);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryKeymap(nint display, Span<byte> keys);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetInputFocus(nint display, out nint window, out int revertTo);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagate, nint mask, in KeyEvent keyEvent);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    /// <summary>Xlib's XKeyEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct KeyEvent
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Root, Subwindow, Time;
        public int X, Y, RootX, RootY, Modifiers, Code, IsSameScreen;
    }
}
