using System.Collections.Concurrent;

namespace Engine;

public enum LogKind { Info, Warning, Error, Exception }

/// <summary>The engine's log; the program decides where the lines go.</summary>
public static class Log
{
    private static readonly ConcurrentDictionary<string, bool> Warned = [];

    /// <summary>Gets the text, the stack trace where there is one, and the kind; always on the calling thread.</summary>
    public static event Action<string, string, LogKind>? Written;

    public static void Info(string text) => Written?.Invoke(text, "", LogKind.Info);
    public static void Warning(string text) => Written?.Invoke(text, "", LogKind.Warning);
    /// <summary>Logs a warning only the first time, for faults that would repeat in every frame.</summary>
    public static void WarningOnce(string text)
    {
        if (Warned.TryAdd(text, true))
            Warning(text);
    }

    public static void Error(string text) => Written?.Invoke(text, "", LogKind.Error);

    public static void Exception(Exception error) =>
        Written?.Invoke($"{error.GetType().Name}: {error.Message}", error.StackTrace ?? "", LogKind.Exception);
}
