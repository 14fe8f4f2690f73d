using System.Diagnostics;
using Engine.Desktop.Drawing;
using Engine.Desktop.Input;
using Engine.Desktop.Sound;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The game's window. While it is open, <see cref="Platform"/> draws into it and takes its input.</summary>
public sealed class DesktopWindow : IDisposable
{
    private const int MinWidth = 640;
    private const int MinHeight = 360;

    private readonly GraphicsDevice _graphics;
    private long _lastFrame = Stopwatch.GetTimestamp();

    /// <summary>Must end the program if no window can be opened, because the window library would crash next.</summary>
    public static Action<DesktopException> OnFailure { get; set; } = static error => Environment.FailFast(error.Message);

    /// <param name="name">The program's name in ASCII, by which Linux groups its windows. GNOME shows it, too.</param>
    /// <param name="size">The size of the picture in pixels. Without it, the window fits the screen.</param>
    /// <param name="icon">An .ico file with pictures in the PNG format.</param>
    /// <param name="takesPictures">Keeps the size, and enables anti-aliasing even without a graphics card, where it costs a third of a frame.</param>
    /// <exception cref="DesktopException">The driver can't draw what the game needs.</exception>
    public DesktopWindow(string name, string title, (int Width, int Height)? size, Stream? icon = null, bool takesPictures = false)
    {
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        if (!takesPictures) // On a small screen, the window manager would resize it to make room for its frame.
            Raylib.SetConfigFlags(ConfigFlags.ResizableWindow);
        if (takesPictures || Driver.MayHaveGraphicsCard)
            Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        if (size == null)
            Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        var (width, height) = size ?? (MinWidth, MinHeight);
        // The first title becomes the window's class on Linux, which can't be changed later.
        DriverLog.Open(width, height, name);
        Raylib.SetWindowTitle(title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        if (icon != null)
            WindowIcon.Set(icon);
        if (size == null)
            ShowFittingScreen();
        _graphics = new GraphicsDevice(isSmooth: takesPictures || !Driver.IsSoftware);
        Platform.Graphics = _graphics;
        Platform.Input = new InputDevice(_graphics);
        // On a thread of its own, because a sound server that hangs never answers.
        new Thread(SoundOutput.Open) { IsBackground = true }.Start();
        Browser.Show = static page => Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    }

    /// <summary>Runs the game until the player closes the window, the game quits or the given number of frames has run.</summary>
    public void Run(int frames = int.MaxValue)
    {
        for (; frames > 0 && !Raylib.WindowShouldClose() && !Platform.IsQuitting; frames--)
        {
            Platform.RunFrame(TakeDelta());
            if (!Raylib.IsWindowMinimized())
                Raylib.SwapScreenBuffer();
        }
    }

    public void Dispose()
    {
        Platform.Graphics = new HeadlessGraphics();
        Platform.Input = new Engine.Input.SyntheticInput();
        Raylib.CloseWindow();
    }

    /// <summary>
    /// Shows the hidden window in the middle of its screen, with a tenth of the screen left free on each side. That is enough
    /// for the window's frame and a taskbar at any edge, also with enlarged text.
    /// </summary>
    private static void ShowFittingScreen()
    {
        // Only Windows has chosen a monitor by now. On Linux a hidden window lies at the origin, so take the main one, the first.
        var monitor = OperatingSystem.IsWindows() ? Raylib.GetCurrentMonitor() : 0;
        var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var room = new VirtualScreen(width * 4 / 5, height * 4 / 5);
        var (left, top) = ((width - room.PictureWidth) / 2, (height - room.PictureHeight) / 2);
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(room.PictureWidth, room.PictureHeight);
        Raylib.SetWindowPosition((int)corner.X + left, (int)corner.Y + top);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    /// <summary>Waits until the next frame is due and returns the duration of the last one.</summary>
    private float TakeDelta()
    {
        var shortest = 1.0 / Math.Max(_graphics.Quality.FramesPerSecond, 1);
        var rest = shortest - Stopwatch.GetElapsedTime(_lastFrame).TotalSeconds;
        if (rest > 0)
            Raylib.WaitTime(rest);
        var now = Stopwatch.GetTimestamp();
        var delta = Stopwatch.GetElapsedTime(_lastFrame, now).TotalSeconds;
        _lastFrame = now;
        return (float)delta;
    }
}
