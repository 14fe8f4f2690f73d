using Engine;

namespace game;

/// <summary>Writes one kind of report, line by line, so that what is written stays whatever happens next.</summary>
public abstract class Reporter<T> where T : Reporter<T>, new()
{
    private static T? g_instance;

    private string m_rootDir = "";

    public static T getInstance() => g_instance ??= new T();

    public virtual string getReportName() => "normal";

    /// <summary>The report's file; its directory exists afterwards.</summary>
    public string getLogPath()
    {
        if (m_rootDir.Length > 0)
            return m_rootDir;
        var directory = ReporterConfig.PathRoot + ReporterConfig.TimeStr;
        Directory.CreateDirectory(directory);
        return m_rootDir = Path.Combine(directory, getReportName() + ".bin");
    }

    /// <summary>Adds a line. A report that can't be written must not be another failure, so the log is told instead.</summary>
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
