using System.Net;
using System.Net.Sockets;
using System.Text.Json;

namespace LocalServer.Web;

/// <summary>Answers one web request.</summary>
public delegate void WebHandler(HttpListenerContext request);

/// <summary>
/// A loopback HTTP server that routes each request to the handler with the longest matching path prefix. Handlers run
/// concurrently.
/// </summary>
public sealed class WebServer : IDisposable
{
    private const int AccessDenied = 5;
    private const int PortsToTry = 10;

    private readonly HttpListener _listener;
    private readonly Dictionary<string, WebHandler> _handlers = [];

    public WebServer(int port)
    {
        (_listener, Address) = port == 0 ? ListenAnywhere() : Listen(port);
        _ = Serve();
    }

    /// <summary>Has no trailing slash.</summary>
    public string Address { get; }

    /// <summary>Returns a port that was free a moment ago. Another process may take it before the caller does.</summary>
    public static int FindFreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    /// <summary>A later handler replaces an earlier one with the same path.</summary>
    public void Handle(string path, WebHandler handler)
    {
        lock (_handlers)
            _handlers[path] = handler;
    }

    public void Dispose() => _listener.Close();

    private static (HttpListener, string) Listen(int port)
    {
        try
        {
            return Listen($"http://127.0.0.1:{port}");
        }
        catch (HttpListenerException error) when (error.ErrorCode == AccessDenied)
        {
            // Windows may let only administrators serve other names than this one.
            return Listen($"http://localhost:{port}");
        }
    }

    private static (HttpListener, string) Listen(string address)
    {
        var listener = new HttpListener();
        listener.Prefixes.Add(address + "/");
        listener.Start();
        return (listener, address);
    }

    private static (HttpListener, string) ListenAnywhere()
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return Listen(FindFreePort());
            }
            catch (HttpListenerException) when (tries < PortsToTry)
            {
                // Another process took the port first.
            }
        }
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            try
            {
                var request = await _listener.GetContextAsync();
                _ = Task.Run(() => Answer(request));
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // The server was closed.
            }
        }
    }

    private void Answer(HttpListenerContext request)
    {
        try
        {
            if (Find(request.Request.Url!.AbsolutePath) is { } handler)
                handler(request);
            else
                request.Response.StatusCode = (int)HttpStatusCode.NotFound;
            request.Response.Close();
        }
        catch (Exception error) when (error is HttpListenerException or IOException or ObjectDisposedException)
        {
            // The client has disconnected.
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException)
        {
            ServerOptions.WriteLog($"{request.Request.RawUrl}: {error.Message}");
            request.Response.StatusCode = (int)HttpStatusCode.BadRequest;
            request.Response.Close();
        }
    }

    private WebHandler? Find(string path)
    {
        lock (_handlers)
            return _handlers.Where(entry => path.StartsWith(entry.Key, StringComparison.Ordinal)).MaxBy(entry => entry.Key.Length).Value;
    }
}
