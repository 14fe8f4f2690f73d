using System.Diagnostics;
using Engine.Desktop.Drawing;
using Engine.Desktop.Input;
using Engine.Desktop.Sound;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The game's window. While it is open, <see cref="Platform"/> draws into it and takes its input.</summary>
public sealed class DesktopWindow : IDisposable
{
    private const int MinWidth = 640;
    private const int MinHeight = 360;

    private readonly GraphicsDevice _graphics;
    private readonly SoundOutput _sound;
    private long _lastFrame = Stopwatch.GetTimestamp();

    /// <param name="alwaysSmooth">Enables anti-aliasing even without a graphics card, where it costs a third of a frame.</param>
    /// <exception cref="DesktopException">The driver can't draw what the game needs.</exception>
    public DesktopWindow(string title, int width, int height, bool alwaysSmooth = false)
    {
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        if (alwaysSmooth || Driver.MayHaveGraphicsCard)
            Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        DriverLog.Open(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        _graphics = new GraphicsDevice();
        Platform.Graphics = _graphics;
        Platform.Input = new InputDevice(_graphics);
        _sound = new SoundOutput();
        Browser.Show = static page => Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    }

    /// <summary>Runs the game until the player closes the window, the game quits or the given number of frames has run.</summary>
    public void Run(int frames = int.MaxValue)
    {
        for (; frames > 0 && !Raylib.WindowShouldClose() && !Platform.IsQuitting; frames--)
        {
            Platform.RunFrame(TakeDelta());
            Raylib.SwapScreenBuffer();
        }
    }

    public void Dispose()
    {
        Platform.Graphics = new Graphics.HeadlessGraphics();
        Platform.Input = new Engine.Input.SyntheticInput();
        _sound.Dispose();
        Raylib.CloseWindow();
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
