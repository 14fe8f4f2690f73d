using Engine;

namespace brav.utils;

/// <summary>
/// Downloads one address into memory in the background. The main thread asks each frame whether it is completed, or has
/// a task wait for it.
/// </summary>
public class AsyncWebDataRequest : IPending
{
    private const int CHUNK_SIZE = 65_536;

    private byte[]? m_data;
    private bool m_hasError;
    private int m_progress_percentage;

    // Written last by the download and read first by the main thread, which then sees all the rest.
    private volatile bool m_isCompleted;

    public bool isCompleted => m_isCompleted;

    public bool hasError => m_hasError;

    bool IPending.IsDone => m_isCompleted;

    public void request(string address) => Task.Run(() => download(address));

    /// <summary>The body, once completed without an error.</summary>
    public byte[]? getRawData() => m_data;

    /// <summary>From 0 to 1; stays 0 while the server doesn't say how long the body is.</summary>
    public float getProgress() => m_progress_percentage / 100f;

    private async Task download(string address)
    {
        try
        {
            m_data = await read(address);
        }
        catch (Exception e) when (WebClient.isFailure(e))
        {
            m_hasError = true;
        }
        m_isCompleted = true;
    }

    private async Task<byte[]> read(string address)
    {
        using var response = await WebClient.Instance.GetAsync(address, HttpCompletionOption.ResponseHeadersRead);
        response.EnsureSuccessStatusCode();
        var total = response.Content.Headers.ContentLength ?? 0;
        using var source = await response.Content.ReadAsStreamAsync();
        using var body = new MemoryStream();
        var chunk = new byte[CHUNK_SIZE];
        for (int length; (length = await source.ReadAsync(chunk)) > 0;)
        {
            body.Write(chunk, 0, length);
            if (total > 0)
                m_progress_percentage = (int)(body.Length * 100 / total);
        }
        return body.ToArray();
    }
}
