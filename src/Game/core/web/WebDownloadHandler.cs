using Engine;

namespace brav.utils;

/// <summary>
/// Takes in a file that comes in pieces. They gather in a partial file beside it, so that a transfer goes on where the
/// last one stopped.
/// </summary>
public sealed class WebDownloadHandler
{
    private readonly string m_SavePath;
    private readonly string m_TempFilePath;
    private readonly string fileName;
    private readonly FileStream fs;

    private long totalFileLen;

    /// <param name="filePath">Where the file belongs once it is whole.</param>
    public WebDownloadHandler(string filePath)
    {
        m_SavePath = filePath.Replace('\\', '/');
        fileName = Path.GetFileName(m_SavePath);
        m_TempFilePath = m_SavePath + ".temp";
        fs = new FileStream(m_TempFilePath, FileMode.Append, FileAccess.Write);
        downloadedFileLen = fs.Length;
    }

    /// <summary>The size of the remote file with what is there already.</summary>
    public event Action<long>? eventTotalLength;

    public event Action<long>? eventContentLength;

    /// <summary>How much is there, from 0 to 1.</summary>
    public event Action<float>? eventProgress;

    /// <summary>The file is whole and at its place, which is the argument.</summary>
    public event Action<string>? eventComplete;

    /// <summary>The remote file's size as <see cref="DownloadManager.getFileSize"/> learned it, or -1.</summary>
    public long targetFileSize { get; internal set; } = -1;

    /// <summary>How much is there, which is where a transfer has to begin.</summary>
    public long downloadedFileLen { get; private set; }

    /// <summary>The server says how much will follow.</summary>
    public void receiveContentLength(long length)
    {
        totalFileLen = downloadedFileLen + length;
        if (length == 0)
        {
            Log.Info("【下载已经完成】");
            completeContent();
        }
        eventTotalLength?.Invoke(totalFileLen);
        eventContentLength?.Invoke(length);
    }

    /// <summary>Takes a piece; false ends the transfer.</summary>
    public bool receiveData(ReadOnlySpan<byte> data)
    {
        if (data.IsEmpty)
        {
            Log.Info($"【下载中】<color=yellow>下载文件{fileName}中，没有获取到数据，下载终止</color>");
            return false;
        }

        fs.Write(data);
        downloadedFileLen += data.Length;
        eventProgress?.Invoke((float)downloadedFileLen / totalFileLen);
        return true;
    }

    public void completeContent()
    {
        Log.Info($"【下载完成】<color=green>完成对{fileName}文件的下载，保存路径为{m_SavePath}</color>");
        fs.Dispose();
        if (File.Exists(m_TempFilePath))
            File.Move(m_TempFilePath, m_SavePath, overwrite: true);
        else
            Log.Info($"【下载失败】<color=red>下载文件{fileName}时失败</color>");
        eventComplete?.Invoke(m_SavePath);
    }

    /// <summary>Gives the transfer up, and what there is of the file with it.</summary>
    public void ErrorDispose()
    {
        fs.Dispose();
        File.Delete(m_TempFilePath);
    }
}
