namespace Engine;

/// <summary>Sends HTTP requests through the system's proxy, but those to this machine directly, since a proxy may not reach it.</summary>
public sealed class ProxyHandler() : DelegatingHandler(new SocketsHttpHandler())
{
    private static readonly HttpMessageInvoker Direct = new(new SocketsHttpHandler { UseProxy = false });

    protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancellation) =>
        IsLocal(request) ? Direct.Send(request, cancellation) : base.Send(request, cancellation);

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
        IsLocal(request) ? Direct.SendAsync(request, cancellation) : base.SendAsync(request, cancellation);

    private static bool IsLocal(HttpRequestMessage request) => request.RequestUri is { IsLoopback: true };
}
