using System.Runtime.CompilerServices;
using brav.localization;
using Engine;
using Engine.Desktop;
using Engine.Graphics;
using game.ui;
using game.ui.samples;

namespace Client;

/// <summary>Opens the window, runs the game and reports what the player has to know on the error output.</summary>
static class Startup
{
    const string Title = "烬灯远征 Emberlamp";
    const int ScreenshotFrames = 60;

    /// <summary>Runs that nobody watches have a clock of their own, so that they always show the same.</summary>
    const float FixedDelta = 1 / 60f;

    /// <summary>Where many pictures are taken, a few long frames give each screen half a second to settle.</summary>
    const int LongFrames = 5;
    const float LongDelta = 0.1f;

    public static int Run(string[] args)
    {
        if (args.Contains("--help"))
        {
            Console.WriteLine(Options.Usage);
            return 0;
        }
        try
        {
            var options = Options.Parse(args);
            Log.Written += WriteLog;
            if (options.Language is { } language)
                LocalizationConfigure.regionCode = (int)language;
            if (options.Scene == null)
                FirstScreen.Show();
            else
                ShowScene(options.Scene);
            if (options.Screen != null)
                ShowScreen(options.Screen);
            if (options.IsHeadless)
                RunHeadless(options.Frames ?? int.MaxValue);
            else
                RunWindow(options);
            World.Quit();
            return 0;
        }
        catch (FormatException e)
        {
            Console.Error.WriteLine(e.Message);
            Console.Error.WriteLine(Options.Usage);
            return 2;
        }
        catch (Exception e) when (e is DesktopException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    /// <exception cref="FormatException">There is no such scene.</exception>
    static void ShowScene(string path)
    {
        // The game's components make themselves known when its assembly is first used.
        RuntimeHelpers.RunModuleConstructor(typeof(WidgetGallery).Module.ModuleHandle);
        GameContent.Open();
        if (!Scenes.Load(path))
            throw new FormatException($"There is no scene '{path}'.");
    }

    /// <exception cref="FormatException">There is no such sample.</exception>
    static void ShowScreen(string name)
    {
        GameContent.Open();
        if (!ScreenSample.open(name))
            throw new FormatException($"There is no sample '{name}'; there are:\n{string.Join('\n', ScreenSample.names)}");
    }

    static void RunWindow(Options options)
    {
        using var window = new DesktopWindow(Title, options.Size.Width, options.Size.Height);
        if (options.Pictures != null)
            SavePictures(window, options.Pictures);
        else if (options.Screenshot != null)
            SavePicture(window, options.Frames ?? ScreenshotFrames, options.Screenshot);
        else
            window.Run(options.Frames ?? int.MaxValue);
    }

    static void SavePictures(DesktopWindow window, string folder)
    {
        GameContent.Open();
        foreach (var name in ScreenSample.names)
        {
            ScreenSample.beginAnew();
            ScreenSample.open(name);
            window.Run(LongFrames, LongDelta);
            SavePicture(window, 1, Path.Combine(folder, name.Replace('/', '-').Replace(' ', '-') + ".png"));
        }
    }

    static void RunHeadless(int frames)
    {
        for (; frames > 0 && !Platform.IsQuitting; frames--)
            Platform.RunFrame(FixedDelta);
    }

    static void SavePicture(DesktopWindow window, int frames, string file)
    {
        window.Run(frames, FixedDelta);
        using var stream = File.Create(file);
        Png.Write(Platform.Graphics.Capture()!, stream);
    }

    static void WriteLog(string text, string trace, LogKind kind)
    {
        if (kind != LogKind.Info)
            Console.Error.WriteLine(trace.Length == 0 ? text : $"{text}\n{trace}");
    }
}
