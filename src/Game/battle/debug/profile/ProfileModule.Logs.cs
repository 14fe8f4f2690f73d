using brav.conf;

namespace brav.debug.profile;

// A file that can't be opened is reported, and writes to it are dropped.
public sealed partial class ProfileModule
{
    private const string DIRECTORY = "log/profile";

    /// <summary>Indexed by <see cref="PROFILE_TYPE"/>.</summary>
    private static readonly string[] s_fileNames =
        ["profile", "profile_runtime", "profile_perform", "profile_nethreadTCP", "profile_nethreadUDP", "Client_battlestateLog"];

    /// <summary>The sessions' receive threads write lines too.</summary>
    private readonly Lock m_streamLock = new();

    private readonly StreamWriter?[] m_streams = new StreamWriter?[(int)PROFILE_TYPE.PT_COUNT];
    private readonly Message m_binRecord = new();
    private StreamWriter? m_currentWriter;
    private BinaryWriter? m_binaryWriter;

    public override int stop()
    {
        lock (m_streamLock)
            LogFiles.closeAll(m_streams);
        m_binaryWriter?.Dispose();
        (m_currentWriter, m_binaryWriter) = (null, null);
        return 0;
    }

    public StreamWriter? getFileStream(PROFILE_TYPE type)
    {
        lock (m_streamLock)
            return m_streams[(int)type] ??= LogFiles.open($"{DIRECTORY}/{s_fileNames[(int)type]}_{time.nowDateString()}.log");
    }

    public void addLog(PROFILE_TYPE type, string info)
    {
        lock (m_streamLock)
            LogFiles.writeLine(getFileStream(type), info);
    }

    public void addLog(PROFILE_TYPE type, string format, params ReadOnlySpan<FormatValue> values) =>
        addLog(type, xstring.get().format(format, values));

    /// <summary>Opens an entry, which <see cref="appendLog(string)"/> continues and <see cref="finishLog"/> ends.</summary>
    public void startLog(PROFILE_TYPE type, string info)
    {
        m_currentWriter = getFileStream(type);
        appendLog($"[{LogFiles.timeStamp}] {info}");
    }

    public void appendLog(string info) => m_currentWriter?.Write(info);

    public void appendLog(string format, params ReadOnlySpan<FormatValue> values) => appendLog(xstring.get().format(format, values));

    public void finishLog()
    {
        appendLog("\n");
        m_currentWriter?.Flush();
        m_currentWriter = null;
    }

    public void addBinLog(PROFILE_BINLOG_TYPE msgID) => addBinLog(m_binRecord.ID((ushort)msgID));

    public void addBinLog(PROFILE_BINLOG_TYPE msgID, uint frame, uint serverFrame)
    {
        m_binRecord.ID((ushort)msgID).pack(frame);
        m_binRecord.pack(serverFrame);
        addBinLog(m_binRecord);
    }

    /// <summary>Appends a message to the binary profile, in the layout of a net log.</summary>
    public void addBinLog(Message message)
    {
        if (getBinaryWriter() is not { } writer)
            return;
        message.refreshHead();
        writer.Write(Clock.getInstance().getTimeMS());
        writer.Write((byte)0);
        writer.Write(message.getSize());
        writer.Write(message.getCacheData(out var start), start, message.getSize());
    }

    public BinaryWriter? getBinaryWriter()
    {
        if (m_binaryWriter != null || !LogFiles.tryCreateDirectory(DIRECTORY))
            return m_binaryWriter;
        try
        {
            var path = $"{Config.LogRootDir}{DIRECTORY}/{time.nowDateString()}.profile";
            m_binaryWriter = new BinaryWriter(new BufferedStream(new LogStream(path)));
        }
        catch (Exception failure) when (LogFiles.isFileError(failure))
        {
            debuger.error(failure.ToString());
        }
        return m_binaryWriter;
    }
}
