/*
 * Writes the validator's logs through writers that are opened on first use and kept in m_streams.
 * The addLog overloads add a line break and a time and pass the text to appendLog, which gets its
 * writer from getFileStream. The first write on a new day closes all writers, and stop closes them
 * at the end.
 */
using System.Globalization;
using brav.debug;

namespace brav.vrk.battle.logic.validate;

/// <summary>
/// The values index both s_fileNames and m_streams, so a new kind goes before VLT_COUNT and needs
/// its file name at the same position.
/// </summary>
public enum VALIDATE_LOG_TYPE
{
    VLT_LOG,
    VLT_PROFILE,
    VLT_DEBUG,
    VLT_WARNING,
    VLT_POOL_LEAK,
    VLT_COUNT,
}

// Each kind of log has one file a day.
public sealed partial class ValidateModule
{
    /// <summary>Indexed by <see cref="VALIDATE_LOG_TYPE"/>.</summary>
    private static readonly string[] s_fileNames = ["validate", "validate-profile", "validate-debug", "validate-warning", "validate-poolleak"];

    private readonly StreamWriter?[] m_streams = new StreamWriter?[(int)VALIDATE_LOG_TYPE.VLT_COUNT];
    private string m_dateString = "";

    /// <summary>Also logs each step of the commands.</summary>
    public bool valDebugFlag;

    public override int stop()
    {
        closeLogs();
        return 0;
    }

    public void addLog(VALIDATE_LOG_TYPE type, string info) => appendLog(type, $"\n[{formatNow("HH:mm:ss")}]:\t{info}");

    public void addLog(VALIDATE_LOG_TYPE type, string format, params ReadOnlySpan<FormatValue> values) =>
        addLog(type, xstring.get().format(format, values));

    public void addDebugLog(VALIDATE_LOG_TYPE type, string info)
    {
        if (valDebugFlag)
            addLog(type, info);
    }

    /// <summary>
    /// Adds no line break or time, so a caller can continue the line that addLog began. The text is
    /// dropped if there is no writer.
    /// </summary>
    public void appendLog(VALIDATE_LOG_TYPE type, string info)
    {
        var writer = getFileStream(type);
        writer?.Write(info);
        writer?.Flush();
    }

    public StreamWriter? getFileStream(VALIDATE_LOG_TYPE type)
    {
        var today = formatNow("yyyy-MM-dd");
        if (today != m_dateString)
        {
            closeLogs();
            m_dateString = today;
        }
        return m_streams[(int)type] ??= LogFiles.open($"log/{s_fileNames[(int)type]}-{today}.log");
    }

    private static string formatNow(string format) => DateTime.Now.ToString(format, CultureInfo.InvariantCulture);

    private void closeLogs()
    {
        foreach (var writer in m_streams)
            writer?.Dispose();
        // Without this, getFileStream would hand out disposed writers instead of opening new
        // files.
        Array.Clear(m_streams);
    }
}
