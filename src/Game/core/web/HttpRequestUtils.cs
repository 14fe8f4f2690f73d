namespace brav.utils;

public static class HttpRequestUtils
{
    private const long KILOBYTE = 1_024;
    private const long MEGABYTE = 1_048_576;

    /// <summary>Synchronously returns the size of a remote file, or -1 if it is unknown.</summary>
    public static long getFileSize(string address)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Head, address);
            using var response = WebClient.Instance.Send(request);
            return response.IsSuccessStatusCode ? response.Content.Headers.ContentLength ?? -1 : -1;
        }
        catch (Exception e) when (WebClient.isFailure(e))
        {
            return -1;
        }
    }

    /// <summary>Formats a size in whole units; the next unit is used from one byte above it.</summary>
    public static string formatFileSize(long size) => size switch
    {
        > MEGABYTE => $"{size / MEGABYTE}MB",
        > KILOBYTE => $"{size / KILOBYTE}KB",
        _ => $"{size}B",
    };
}
