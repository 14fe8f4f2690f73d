using Engine;

namespace brav.utils;

/// <summary>
/// Receives a file in chunks. They are appended to a partial file beside it, so that a transfer resumes where the
/// last one stopped.
/// </summary>
public sealed class WebDownloadHandler
{
    private readonly string m_SavePath;
    private readonly string m_TempFilePath;
    private readonly string fileName;
    private readonly FileStream fs;

    private long totalFileLen;

    /// <param name="filePath">The path of the completed file.</param>
    public WebDownloadHandler(string filePath)
    {
        m_SavePath = filePath.Replace('\\', '/');
        fileName = Path.GetFileName(m_SavePath);
        m_TempFilePath = m_SavePath + ".temp";
        fs = new FileStream(m_TempFilePath, FileMode.Append, FileAccess.Write);
        downloadedFileLen = fs.Length;
    }

    /// <summary>The remote file's total size, including what was downloaded before.</summary>
    public event Action<long>? eventTotalLength;

    public event Action<long>? eventContentLength;

    /// <summary>The progress in [0, 1].</summary>
    public event Action<float>? eventProgress;

    /// <summary>Raised with the path of the completed file.</summary>
    public event Action<string>? eventComplete;

    /// <summary>The remote file's size as <see cref="DownloadManager.getFileSize"/> learned it, or -1.</summary>
    public long targetFileSize { get; internal set; } = -1;

    /// <summary>The number of bytes downloaded so far, at which a transfer resumes.</summary>
    public long downloadedFileLen { get; private set; }

    /// <summary>Receives the response's content length.</summary>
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

    /// <summary>Receives a chunk; returning false ends the transfer.</summary>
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

    /// <summary>Aborts the transfer and deletes the partial file.</summary>
    public void ErrorDispose()
    {
        fs.Dispose();
        File.Delete(m_TempFilePath);
    }
}
