using System.ComponentModel;
using System.Runtime.CompilerServices;
using brav;
using brav.debug;
using brav.localization;
using brav.resource;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.validate;
using Engine;
using Engine.Desktop;
using Engine.Graphics;
using Engine.Text;
using game;
using game.ui.samples;

namespace Client;

/// <summary>Opens the window, runs the game and reports what the player has to know on the error output.</summary>
internal static class Startup
{
    public const string Name = "Emberlamp";
    public const string Title = "烬灯远征 " + Name;
    private const int ScreenshotFrames = 60;

    private const string FirstScene = "Scenes/Start";

    /// <summary>The scene behind samples of screens.</summary>
    private const string Backdrop = "Scenes/Backdrop";

    /// <summary>Unattended runs use a fixed frame time, so that they always show the same.</summary>
    private const float FixedDelta = 1 / 60f;

    /// <summary>Where many pictures are taken, long frames give each screen a second to settle, and each part of a figure its frame to load.</summary>
    private const int LongFrames = 20;
    private const float LongDelta = 0.05f;
    private const int PictureSeed = 1;

    private static readonly TimeSpan AnswerWait = TimeSpan.FromMilliseconds(10);

    public static int Run(string[] args)
    {
        var isUnattended = Options.AreUnattended(args);
        // A player can close the terminal that the game was started from.
        if (OperatingSystem.IsWindows() && isUnattended)
            Terminal.Attach();
        ConsoleStreams.Prepare();
        if (args.Contains("--help"))
        {
            Console.WriteLine(Options.Usage);
            return 0;
        }
        ProblemLog? problems = null;
        AppDomain.CurrentDomain.UnhandledException += (_, e) =>
        {
            problems?.Write($"{e.ExceptionObject}");
            var error = (Exception)e.ExceptionObject;
            FailureNotice.ShowCrash($"{error.GetType().Name}: {error.Message}", problems?.FilePath, isUnattended);
        };
        DesktopWindow.OnFailure = error => Environment.Exit(Fail(error, isUnattended));
        try
        {
            var options = Options.Parse(args);
            Log.Written += WriteLog;
            if (options.IsDeveloper || options.Script != null)
                debuger.problemReported += static (message, type) => Console.Error.WriteLine($"{type}: {message}");
            if (options.Language is { } language)
                LocalizationConfigure.regionCode = (int)language;
            Folders.Writable = DataFolder.Choose(options);
            problems = new ProblemLog(Path.Combine(Folders.Writable, "problems"));
            Collect(problems);
            StartProfile.Use(Folders.Writable);
            // A seeded run has its server in this thread, which can't answer in the same frame.
            GameCore.answerWait = options.Seed == null ? AnswerWait : TimeSpan.Zero;
            using (options.IsGame ? ServerChoice.Apply(options) : null)
            {
                if (options.Validate is { } address)
                    RunValidator(options, address);
                else if (options.IsHeadless)
                    RunHeadless(options);
                else
                    RunWindow(options);
                World.Quit();
            }
            // It may take seconds, and the next start waits for the server's end.
            SettingsFile.Finish();
            if (GameCore.failure is { } failure)
                FailureNotice.ShowCrash(failure, problems.FilePath, isUnattended);
            return Environment.ExitCode;
        }
        catch (Exception e) when (e is FormatException or DesktopException or IOException or UnauthorizedAccessException
            or Win32Exception or DllNotFoundException or ScriptException)
        {
            problems?.Write($"{e}");
            return Fail(e, isUnattended);
        }
    }

    /// <returns>The exit code.</returns>
    private static int Fail(Exception error, bool isUnattended)
    {
        FailureNotice.Show(error, isUnattended);
        return error is FormatException ? 2 : 1;
    }

    /// <exception cref="FormatException">There is no such scene.</exception>
    private static void ReadScene(Options options)
    {
        // The game's components register themselves when its assembly is first used.
        RuntimeHelpers.RunModuleConstructor(typeof(WidgetGallery).Module.ModuleHandle);
        GameContent.Open();
        // Every picture needs these two.
        _ = (Font.Default, Atlas.Common);
        var path = options.Scene ?? (options.IsGame ? FirstScene : Backdrop);
        if (!Scenes.Load(path))
            throw new FormatException($"There is no scene '{path}'.");
    }

    /// <exception cref="FormatException">There is no such sample.</exception>
    private static void ShowScreen(string name)
    {
        if (!ScreenSample.open(name))
            throw new FormatException($"There is no sample '{name}'; there are:\n{string.Join('\n', ScreenSample.names)}");
    }

    private static void RunWindow(Options options)
    {
        // Opening the window is slow and doesn't depend on the scene, so both run at once.
        var reading = Task.Run(() => ReadScene(options));
        var takesPictures = (options.Script ?? options.Pictures ?? options.Screenshot) != null;
        using var window = new DesktopWindow(Name, Title, options.Size, typeof(Startup).Assembly.GetManifestResourceStream("Icon"), takesPictures);
        reading.GetAwaiter().GetResult();
        if (takesPictures)
            Platform.Graphics = new OnDemandGraphics(Platform.Graphics);
        if (takesPictures && !options.IsGame)
            Repeatable.Begin(PictureSeed);
        if (options.Screen != null)
            ShowScreen(options.Screen);
        if (options.Script != null)
            RunScript(options.Script, options);
        else if (options.Pictures != null)
            SavePictures(options.Pictures);
        else if (options.Screenshot != null)
            SavePicture(options.Frames ?? ScreenshotFrames, FixedDelta, options.Screenshot);
        else
            window.Run(options.Frames ?? int.MaxValue);
    }

    private static void SavePictures(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var name in ScreenSample.names)
        {
            ScreenSample.beginAnew();
            Scenes.Load(Backdrop);
            ScreenSample.open(name);
            SavePicture(LongFrames, LongDelta, Path.Combine(folder, name.Replace('/', '-').Replace(' ', '-') + ".png"));
        }
    }

    private static void RunScript(string file, Options options) => new Script(isRealTime: options.Seed == null).Run(file);

    private static void RunValidator(Options options, ServerAddress server)
    {
        GameContent.Open();
        ResourceBankConfig.isLoadFromResources = true;
        if (options.Gains != null)
            ValidateModule.getInstance().check(options.Gains, options.User, server.ip, server.port);
        else
            ValidateModule.getInstance().serve(server.ip, server.port);
    }

    private static void RunHeadless(Options options)
    {
        ReadScene(options);
        if (options.Script != null)
        {
            RunScript(options.Script, options);
            return;
        }
        for (var frames = options.Frames ?? int.MaxValue; frames > 0 && !Platform.IsQuitting; frames--)
            Platform.RunFrame(FixedDelta);
    }

    private static void SavePicture(int frames, float delta, string file)
    {
        for (; frames > 0; frames--)
            Platform.RunFrame(delta);
        using var stream = File.Create(file);
        Png.Write(Platform.Graphics.Capture()!, stream);
    }

    private static void Collect(ProblemLog problems)
    {
        Log.Written += (text, trace, kind) =>
        {
            if (kind != LogKind.Info)
                problems.Write(Join(text, trace));
        };
        debuger.problemReported += (message, type) =>
        {
            if (type == LOG_TYPE.LT_ERROR)
                problems.Write(message);
        };
    }

    private static void WriteLog(string text, string trace, LogKind kind)
    {
        if (kind != LogKind.Info)
            Console.Error.WriteLine(Join(text, trace));
    }

    private static string Join(string text, string trace) => trace.Length == 0 ? text : $"{text}\n{trace}";
}
