using System.Text;
using Engine;

namespace game;

/// <summary>Finds the reports of earlier runs, and deletes each once the server has it.</summary>
public sealed class ReportCommitter
{
    private static readonly ReportCommitter g_Instance = new();

    private string m_result = "";
    private string m_currDir = "";

    /// <summary>The hash of the exception in the report that was built.</summary>
    public string ExceptionMD5 { get; private set; } = "";

    public static ReportCommitter getInstance() => g_Instance;

    public bool hasReport() =>
        Directory.Exists(ReporterConfig.PathRoot) && Directory.EnumerateDirectories(ReporterConfig.PathRoot).Any();

    public void reset() => m_result = m_currDir = ExceptionMD5 = "";

    /// <summary>Builds the text of the first complete report. Incomplete ones before it are deleted.</summary>
    public void buildReportString()
    {
        if (m_result.Length > 0 || !hasReport())
            return;
        foreach (var directory in Directory.GetDirectories(ReporterConfig.PathRoot))
        {
            m_currDir = directory;
            if (tryRead(directory))
                return;
            clearReport();
        }
    }

    /// <summary>The report's text; empty when there is none.</summary>
    public string getReportString() => m_result;

    /// <summary>Deletes the report that was read last. Returns false if it can't be deleted.</summary>
    public bool clearReport()
    {
        try
        {
            if (Directory.Exists(m_currDir))
                Directory.Delete(m_currDir, recursive: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A crash report can't be deleted: {error.Message}");
            return false;
        }
    }

    private bool tryRead(string directory)
    {
        var crash = Path.Combine(directory, "crash.bin");
        var commands = Path.Combine(directory, "commandInfo.bin");
        if (!File.Exists(crash) || !File.Exists(commands))
            return false;

        try
        {
            using var reader = new StreamReader(crash, Encoding.UTF8);
            if (reader.ReadLine() != ErrorReporter.DATA_VERSION)
                return false;
            ExceptionMD5 = reader.ReadLine() ?? "";
            m_result = reader.ReadToEnd() + File.ReadAllText(commands);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A crash report can't be read: {error.Message}");
            return false;
        }
    }
}
