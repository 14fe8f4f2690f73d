using LocalServer.Game;

namespace LocalServer;

/// <summary>How a <see cref="Server"/> is set up. The defaults suit a test: free ports and nothing on disk.</summary>
public sealed record ServerOptions
{
    /// <summary>On this channel the login screen offers the server list, registration and sign-in by name.</summary>
    public const byte DebugChannel = 255;

    /// <summary>The channel that clients are told they belong to; 0 is the publisher's own.</summary>
    public byte Channel { get; init; }

    /// <summary>The port for web requests; 0 picks a free one.</summary>
    public int Port { get; init; }

    /// <summary>The folder of the database; null keeps the state in memory.</summary>
    public string? DataFolder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Makes battle seeds and reward draws repeatable.</summary>
    public int? Seed { get; init; }

    /// <summary>Answers late, as if the players were far away.</summary>
    public DelayRange RoundTrip { get; init; }

    /// <inheritdoc cref="GameServer.IsPlain"/>
    public bool IsPlain { get; init; }

    public Action<string> Log { get; init; } = WriteLog;

    /// <summary>
    /// Indents every line. The client that has started this program acts on lines that begin with a <see cref="Server"/> notice,
    /// and the log also holds texts that other players have sent.
    /// </summary>
    internal static void WriteLog(string text) => Console.WriteLine($"  {text.ReplaceLineEndings("\n  ")}");
}
