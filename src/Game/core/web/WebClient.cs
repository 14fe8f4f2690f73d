namespace brav.utils;

/// <summary>The HTTP client of the requests that aren't a plain download in the background.</summary>
internal static class WebClient
{
    public static readonly HttpClient Instance = new(new Engine.ProxyHandler())
    {
        MaxResponseContentBufferSize = AsyncWebDataRequest.MAX_TEXT_BYTES,
        Timeout = TimeSpan.FromSeconds(10),
    };

    /// <summary>Whether an exception is an expected failure of a request, including a malformed URL.</summary>
    public static bool isFailure(Exception e) =>
        e is HttpRequestException or IOException or OperationCanceledException or UriFormatException
            or InvalidOperationException or NotSupportedException;
}
