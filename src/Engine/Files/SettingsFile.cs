using System.Diagnostics;

namespace Engine;

/// <summary>
/// Reads and writes small files that must neither get lost nor stop the game while another program holds them open: what can't be
/// written at once is written in the background, or at the latest when the program ends.
/// </summary>
public static class SettingsFile
{
    private static readonly TimeSpan RetryTime = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan LastWait = TimeSpan.FromSeconds(3);

    /// <summary>The latest content of the files that aren't written yet; also the lock of this class.</summary>
    private static readonly Dictionary<string, byte[]> Unwritten = [];

    private static readonly HashSet<string> Unreadable = [];
    private static readonly Timer Retry = new(static _ => WriteAll());

    /// <summary>Returns null if the file doesn't exist or can't be read. In the latter case it is never written, as that would lose its content.</summary>
    public static byte[]? Read(string path)
    {
        byte[]? content = null;
        try
        {
            if (File.Exists(path))
                content = SafeFile.ReadBytes(path);
            Unreadable.Remove(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read and stays as it is: {error.Message}");
            Unreadable.Add(path);
        }
        return content;
    }

    public static void Write(string path, byte[] content)
    {
        if (Unreadable.Contains(path))
            return;
        lock (Unwritten)
        {
            Unwritten[path] = content;
            WriteAll();
        }
    }

    /// <summary>Call it when the program ends: waits a moment for files that can't be written yet.</summary>
    public static void Finish()
    {
        for (var waited = Stopwatch.StartNew(); !WriteAll() && waited.Elapsed < LastWait;)
            Thread.Sleep(100);
    }

    private static bool WriteAll()
    {
        lock (Unwritten)
        {
            foreach (var (path, content) in Unwritten)
                if (TryWrite(path, content))
                    Unwritten.Remove(path);
            if (Unwritten.Count > 0)
                Retry.Change(RetryTime, Timeout.InfiniteTimeSpan);
            return Unwritten.Count == 0;
        }
    }

    private static bool TryWrite(string path, byte[] content)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            SafeFile.Replace(path, file => file.Write(content));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningOnce($"{path} can't be written yet: {error.Message}");
            return false;
        }
    }
}
