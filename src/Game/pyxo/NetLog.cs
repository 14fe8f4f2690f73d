using System.Buffers.Binary;
using System.Globalization;
using brav.conf;

namespace lumo.pyxo;

/// <summary>
/// Writes the frames that sessions send and receive to files, one for each peer, day and run of the program. Passwords
/// and tokens are blanked. Main thread only.
/// </summary>
public sealed class NetLog
{
    private const int block_size = 4096;

    private static readonly NetLog m_instance = new();

    private readonly Dictionary<string, FileStream> m_streamWriters = [];
    private readonly FrameBlanker m_blanker = new();
    private string m_basedir = "";
    private string m_datebuf = "";
    private string m_partfilename = "";
    private int m_lastTime;
    private bool m_firstFlag = true;

    public static NetLog getInstance()
    {
        if (m_instance.m_basedir == "")
            m_instance.m_basedir = Path.Combine(Config.LogRootDir, "log/netlog");
        return m_instance;
    }

    /// <summary>Sets the directory of the log files.</summary>
    public void config(string directory) => m_basedir = directory;

    /// <summary>
    /// Appends one frame: its time in milliseconds (8 bytes), 1 if it was received (1 byte), its size (4 bytes) and
    /// its bytes. A write error doesn't affect the traffic.
    /// </summary>
    public void netlog(string sessionPrefix, string? peer, int port, byte[] bytes, int offset, int length, bool isReceived)
    {
        if (m_basedir == "")
            return;
        try
        {
            updateTime();
            Directory.CreateDirectory($"{m_basedir}/{m_datebuf}");
            if (string.IsNullOrEmpty(peer))
                return;

            // The colons of an IPv6 address aren't allowed in file names on Windows.
            string path = $"{m_basedir}/{m_datebuf}/{sessionPrefix}_{m_partfilename}_{peer.Replace(':', '.')}_{port}.bin";
            Span<byte> head = stackalloc byte[13];
            BinaryPrimitives.WriteInt64LittleEndian(head, Clock.getInstance().getTimeMS());
            head[8] = isReceived ? (byte)1 : (byte)0;
            BinaryPrimitives.WriteInt32LittleEndian(head[9..], length);
            net_flog(path, head);
            net_flog(path, m_blanker.blank(bytes.AsSpan(offset, length)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            debuger.error(failure.Message);
        }
    }

    /// <summary>Closes every file; later frames open theirs again.</summary>
    public void clear()
    {
        foreach (FileStream writer in m_streamWriters.Values)
            writer.Dispose();
        m_streamWriters.Clear();
    }

    private void updateTime()
    {
        int now = Clock.getInstance().getTime();
        if (now == m_lastTime)
            return;
        m_lastTime = now;
        m_datebuf = time.nowDateString();
        if (!m_firstFlag)
            return;
        m_firstFlag = false;
        DateTime local = DateTimeOffset.FromUnixTimeSeconds(now).LocalDateTime;
        m_partfilename = local.ToString("HH.mm.ss.ms", CultureInfo.InvariantCulture);
    }

    private void net_flog(string path, ReadOnlySpan<byte> bytes)
    {
        FileStream writer = getWriter(path);
        for (; bytes.Length > 0; bytes = bytes[Math.Min(bytes.Length, block_size)..])
        {
            writer.Write(bytes[..Math.Min(bytes.Length, block_size)]);
            writer.Flush();
        }
    }

    private FileStream getWriter(string path)
    {
        if (!m_streamWriters.TryGetValue(path, out FileStream? writer))
            m_streamWriters[path] = writer = new FileStream(path, FileMode.Append, FileAccess.Write, LogStream.SHARING);
        return writer;
    }
}
