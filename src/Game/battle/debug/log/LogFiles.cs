using System.Globalization;

namespace brav.debug;

/// <summary>Helpers for the text logs of the battle, the profiler and the validator.</summary>
internal static class LogFiles
{
    private static readonly string s_closeBanner = $"{new string('-', 50)} close {new string('-', 50)}\n\n\n";

    public static string timeStamp => DateTime.Now.ToString("HH:mm:ss fff", CultureInfo.InvariantCulture);

    /// <summary>Opens a file below the log root for appending. Reports a failure and returns null.</summary>
    public static StreamWriter? open(string path) =>
        tryCreateDirectory(Path.GetDirectoryName(path)!) ? FileHelper.createLogFile("{0}", path) : null;

    /// <param name="path">Relative to the log root.</param>
    public static bool tryCreateDirectory(string path)
    {
        try
        {
            FileHelper.createLogDir("{0}", path);
            return true;
        }
        catch (Exception failure) when (isFileError(failure))
        {
            debuger.error(failure.ToString());
            return false;
        }
    }

    public static bool isFileError(Exception failure) => failure is IOException or UnauthorizedAccessException;

    /// <summary>Writes a line with the time in front, and flushes it.</summary>
    public static void writeLine(StreamWriter? writer, string text)
    {
        writer?.Write($"[{timeStamp}] {text}\n");
        writer?.Flush();
    }

    /// <summary>Ends every open log with a banner and empties its slot.</summary>
    public static void closeAll(StreamWriter?[] writers)
    {
        foreach (var writer in writers)
        {
            writer?.Write(s_closeBanner);
            writer?.Dispose();
        }
        Array.Clear(writers);
    }
}
