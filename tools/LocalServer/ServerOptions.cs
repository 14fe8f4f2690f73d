namespace LocalServer;

/// <summary>How a <see cref="Server"/> is set up. The defaults suit a test: free ports and nothing on disk.</summary>
public sealed record ServerOptions
{
    /// <summary>The port for web requests; 0 picks a free one.</summary>
    public int Port { get; init; }

    /// <summary>The folder of the database; null keeps the state in memory.</summary>
    public string? DataFolder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Makes battle seeds and reward draws repeatable.</summary>
    public int? Seed { get; init; }

    public Action<string> Log { get; init; } = Console.WriteLine;
}
