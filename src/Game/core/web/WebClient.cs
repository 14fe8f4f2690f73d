namespace brav.utils;

/// <summary>The one HTTP client, which keeps its connections for the next request.</summary>
internal static class WebClient
{
    public static readonly HttpClient Instance = new();

    /// <summary>Whether an error is one that a request may end with, a malformed address included.</summary>
    public static bool isFailure(Exception e) =>
        e is HttpRequestException or IOException or OperationCanceledException or UriFormatException
            or InvalidOperationException or NotSupportedException;
}
