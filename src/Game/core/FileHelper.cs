using System.Globalization;
using brav.conf;
using Engine;

namespace brav.utils;

/// <summary>Whole text files, and the directories and files of the diagnostic logs under the log root.</summary>
public static class FileHelper
{
    /// <summary>Returns an empty text if the file doesn't exist.</summary>
    public static string readFile2Text(string path) => File.Exists(path) ? SafeFile.ReadText(path) : "";

    public static void writeText2File(string text, string path) => File.WriteAllText(path, text);

    public static void createLogDir(string format, params ReadOnlySpan<object?> args) =>
        Directory.CreateDirectory(logPath(format, args));

    /// <summary>
    /// Returns a writer that appends to a log, which the caller closes, or null if the file can't be opened. The writer
    /// doesn't throw when the disk is full.
    /// </summary>
    public static StreamWriter? createLogFile(string format, params ReadOnlySpan<object?> args)
    {
        try
        {
            return new StreamWriter(new LogStream(logPath(format, args)));
        }
        catch (Exception e)
        {
            debuger.error(e.ToString());
            return null;
        }
    }

    /// <summary>Log paths contain names from the server, which must not lead out of the log root.</summary>
    private static string logPath(string format, ReadOnlySpan<object?> args)
    {
        var root = Path.GetFullPath(Config.LogRootDir);
        var path = Path.GetFullPath(root + string.Format(CultureInfo.CurrentCulture, format, args));
        return path.StartsWith(root, StringComparison.Ordinal)
            ? path
            : throw new UnauthorizedAccessException($"{path} is outside of the log root");
    }
}
