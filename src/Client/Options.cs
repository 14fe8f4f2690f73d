using System.Globalization;
using brav.vrk.battle.logic.net;
using LocalServer;

namespace Client;

/// <summary>The parsed command line.</summary>
internal sealed record Options
{
    public const string Usage = """
        Options:
          --frames N         end after N frames
          --screenshot FILE  save the last frame as a PNG picture (after 60 frames, unless --frames says else)
          --size WxH         the window's size in pixels, instead of one that fits the screen
          --scene PATH       show a scene of the content folder instead of the game
          --screen NAME      show a sample of one of the game's screens instead of the game
          --pictures FOLDER  save a picture of every such sample
          --language NAME    CN, EN, TC, JP or KR
          --server ADDRESS   ask this configuration service; without it the client starts a server of its own
          --data FOLDER      where progress, settings and logs are kept
          --script FILE      play the steps in a file (see docs/scripts.md)
          --seed N           with --script: play repeatably, on a simulated clock
          --headless         run without a window
          --delay MS         make the client's own server seem far away: the round trip, such as 200 or 100-300
          --developer        sign in to the client's own server as a developer, with the debug console
          --validate IP:PORT replay finished battles for that server instead of playing (see docs/debugging.md)
          --gains FOLDER     with --validate: only check one battle's gain files, those of --user ID
        """;

    public int? Frames { get; init; }
    public string? Screenshot { get; init; }

    /// <summary>Null to fit the screen. Without a player it is always the same, and so are the pictures.</summary>
    public (int Width, int Height)? Size { get => field ?? (IsUnattended ? (1280, 720) : null); init; }

    public string? Scene { get; init; }
    public string? Screen { get; init; }
    public string? Pictures { get; init; }
    public ProtoC.LANG_TYPE? Language { get; init; }
    public string? Server { get; init; }
    public string? Data { get; init; }
    public string? Script { get; init; }
    public int? Seed { get; init; }
    public DelayRange? Delay { get; init; }
    public ServerAddress? Validate { get; init; }
    public string? Gains { get; init; }
    public int User { get; init; }
    public bool IsHeadless { get; init; }
    public bool IsDeveloper { get; init; }

    /// <summary>True unless a scene, a sample or the validator was asked for.</summary>
    public bool IsGame => (Scene ?? Screen ?? Pictures) == null && Validate == null;

    /// <summary>True if the program ends by itself, without a player.</summary>
    public bool IsUnattended { get; private init; }

    /// <summary>The same for a command line that may be wrong.</summary>
    public static bool AreUnattended(ReadOnlySpan<string> args) =>
        args.ContainsAny(["--help", "--frames", "--headless", "--pictures", "--screenshot", "--script", "--validate"]);

    /// <exception cref="FormatException">An option is unknown, incomplete or invalid.</exception>
    public static Options Parse(ReadOnlySpan<string> args)
    {
        var options = new Options { IsUnattended = AreUnattended(args) };
        while (!args.IsEmpty)
        {
            var name = args[0];
            if (name is "--headless" or "--developer")
            {
                options = name == "--headless" ? options with { IsHeadless = true } : options with { IsDeveloper = true };
                args = args[1..];
                continue;
            }
            if (args.Length < 2)
                throw new FormatException($"'{name}' is unknown or lacks its value.");
            options = name switch
            {
                "--frames" => options with { Frames = ParseCount(args[1]) },
                "--screenshot" => options with { Screenshot = args[1] },
                "--scene" => options with { Scene = args[1] },
                "--screen" => options with { Screen = args[1] },
                "--pictures" => options with { Pictures = args[1] },
                "--language" => options with { Language = ParseLanguage(args[1]) },
                "--server" => options with { Server = args[1] },
                "--data" => options with { Data = args[1] },
                "--script" => options with { Script = args[1] },
                "--seed" => options with { Seed = ParseCount(args[1]) },
                "--delay" => options with { Delay = ParseDelay(args[1]) },
                "--validate" => options with { Validate = ParseAddress(args[1]) },
                "--gains" => options with { Gains = args[1] },
                "--user" => options with { User = ParseCount(args[1]) },
                "--size" => options with { Size = ParseSize(args[1]) },
                _ => throw new FormatException($"'{name}' is unknown."),
            };
            args = args[2..];
        }
        if (options.IsHeadless && (options.Screenshot ?? options.Pictures) != null)
            throw new FormatException("Without a window there is nothing to take a screenshot of.");
        if (options.Seed != null && (options.Script == null || options.Server != null))
            throw new FormatException("--seed needs --script and the client's own server.");
        if (options.Delay != null && options.Server != null)
            throw new FormatException("--delay needs the client's own server.");
        return options;
    }

    private static int ParseCount(ReadOnlySpan<char> text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) && count > 0
            ? count
            : throw new FormatException($"'{text}' is not a number above 0.");

    private static ServerAddress ParseAddress(string text) =>
        ServerAddress.parse(text) ?? throw new FormatException($"'{text}' is not an address such as 127.0.0.1:5005.");

    private static DelayRange ParseDelay(string text) =>
        DelayRange.Parse(text) ?? throw new FormatException($"'{text}' is not a time in milliseconds such as 200 or 100-300.");

    private static ProtoC.LANG_TYPE ParseLanguage(string text) =>
        Enum.GetNames<ProtoC.LANG_TYPE>().Contains(text, StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse<ProtoC.LANG_TYPE>(text, ignoreCase: true)
            : throw new FormatException($"'{text}' is not a language.");

    private static (int Width, int Height) ParseSize(string text)
    {
        var sides = text.Split('x');
        return sides.Length == 2
            ? (ParseCount(sides[0]), ParseCount(sides[1]))
            : throw new FormatException($"'{text}' is not a size such as 1280x720.");
    }
}
