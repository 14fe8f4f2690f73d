using Engine;

namespace game;

/// <summary>Writes one kind of report, line by line, so that it survives a crash.</summary>
public abstract class Reporter<T> where T : Reporter<T>, new()
{
    // Made by the type's initializer, because the first two callers may be on different threads.
    private static readonly T g_instance = new();

    private string m_rootDir = "";

    public static T getInstance() => g_instance;

    public virtual string getReportName() => "normal";

    /// <summary>Returns the report's path, and creates its directory.</summary>
    public string getLogPath()
    {
        if (m_rootDir.Length > 0)
            return m_rootDir;
        var directory = ReporterConfig.PathRoot + ReporterConfig.TimeStr;
        Directory.CreateDirectory(directory);
        return m_rootDir = Path.Combine(directory, getReportName() + ".bin");
    }

    /// <summary>Adds a line. A write error is logged instead of thrown, because this runs while another failure is reported.</summary>
    public void writeLine(string info)
    {
        try
        {
            File.AppendAllText(getLogPath(), info + '\n');
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("文件路径无法访问");
        }
    }
}
