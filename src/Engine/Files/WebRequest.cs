namespace Engine;

/// <summary>Fetches a URL, including "file:" URLs, on a background thread. Tasks can wait for it.</summary>
public sealed class WebRequest : IPending, IDisposable
{
    private static readonly HttpClient Client = new(new ProxyHandler()) { Timeout = Timeout.InfiniteTimeSpan };

    private const string FileScheme = "file:";

    private readonly CancellationTokenSource _end = new();
    private readonly bool _hasLimit;
    private readonly Task<byte[]> _work;
    private long _received;
    private long _expected;

    private WebRequest(Func<WebRequest, CancellationToken, Task<byte[]>> work, double secondsAtMost)
    {
        _hasLimit = secondsAtMost > 0;
        _end.CancelAfter(_hasLimit ? TimeSpan.FromSeconds(secondsAtMost) : Patience);
        _work = Background.Track(Task.Run(() => work(this, _end.Token)));
    }

    /// <summary>The idle time-out of requests that have no limit of their own.</summary>
    public static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    public bool IsDone => _work.IsCompleted;

    /// <summary>Null while the request is running and after success.</summary>
    public string? Error =>
        _work.IsCanceled ? "The request was cancelled or took too long."
        : _work.IsFaulted ? _work.Exception!.InnerException!.Message
        : null;

    /// <summary>The response; empty while the request is running and after a failure.</summary>
    public byte[] Bytes => _work.IsCompletedSuccessfully ? _work.Result : [];

    public string Text => FileText.Decode(Bytes);

    /// <summary>The received fraction in [0, 1], if the length is known.</summary>
    public float Progress => IsDone ? 1 : _expected > 0 ? (float)Interlocked.Read(ref _received) / _expected : 0;

    /// <param name="bytesAtMost">A longer response fails the request.</param>
    public static WebRequest Get(string address, double secondsAtMost = 0, int bytesAtMost = int.MaxValue) =>
        new((request, end) => address.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase)
            ? Task.FromResult(SafeFile.ReadBytes(PathOf(address)))
            : request.Fetch(new HttpRequestMessage(HttpMethod.Get, address), bytesAtMost, end), secondsAtMost);

    public static WebRequest Post(string address, byte[] body, IEnumerable<KeyValuePair<string, string>>? headers = null, double secondsAtMost = 0)
    {
        var message = new HttpRequestMessage(HttpMethod.Post, address) { Content = new ByteArrayContent(body) };
        foreach (var (name, value) in headers ?? [])
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content.Headers.TryAddWithoutValidation(name, value);
        return new WebRequest((request, end) => request.Fetch(message, int.MaxValue, end), secondsAtMost);
    }

    /// <summary>Cancels the request.</summary>
    public void Dispose() => _end.Cancel();

    /// <summary>Callers build these URLs from plain paths, with or without a leading slash.</summary>
    private static string PathOf(string address)
    {
        var path = address[FileScheme.Length..].TrimStart('/');
        return OperatingSystem.IsWindows() ? path : "/" + path;
    }

    private async Task<byte[]> Fetch(HttpRequestMessage message, int bytesAtMost, CancellationToken end)
    {
        using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, end);
        answer.EnsureSuccessStatusCode();
        _expected = answer.Content.Headers.ContentLength ?? 0;
        using var bytes = new MemoryStream((int)Math.Min(_expected, bytesAtMost));
        await using var source = await answer.Content.ReadAsStreamAsync(end);
        var part = new byte[81920];
        for (int count; (count = await source.ReadAsync(part, end)) > 0;)
        {
            if (!_hasLimit)
                _end.CancelAfter(Patience);
            if (bytes.Length + count > bytesAtMost)
                throw new IOException($"The answer is longer than {bytesAtMost} bytes.");
            bytes.Write(part, 0, count);
            Interlocked.Add(ref _received, count);
        }
        return bytes.ToArray();
    }
}
