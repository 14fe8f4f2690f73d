/*
 * Polls once a frame until the response headers arrive, then leaves the size in the handler's
 * targetFileSize, or -1 on failure.
 */
using System.Net.Http.Headers;
using Engine;

namespace brav.utils;

public static class DownloadManager
{
    /// <summary>A task that requests one byte of a remote file, because the response gives the total size.</summary>
    public static IEnumerator<Wait> getFileSize(string address, WebDownloadHandler handler)
    {
        using var abandoned = new CancellationTokenSource();
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        var start = handler.downloadedFileLen;
        request.Headers.Range = new RangeHeaderValue(start, start);

        var answer = Background.Track(WebClient.Instance.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, abandoned.Token));
        while (!answer.IsCompleted)
            yield return Wait.NextFrame;

        // Set before the checks, so a failed request leaves no older size.
        handler.targetFileSize = -1;
        if (!answer.IsCompletedSuccessfully)
            yield break;
        using var response = answer.Result;
        // With 500 bytes stored, the range is 500-500, and a Content-Range of "bytes 500-500/9000"
        // gives 9000.
        if (response.IsSuccessStatusCode)
            handler.targetFileSize = response.Content.Headers.ContentRange?.Length ?? -1;
    }
}
