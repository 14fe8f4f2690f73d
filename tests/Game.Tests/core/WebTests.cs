/*
 * Runs the download helpers against an HTTP listener on the loopback address. The constructor
 * picks a port and starts serve in the background, which passes each request to answer until
 * Dispose closes the listener. The paths stand for cases: /text succeeds, /range continues a
 * partial file, and others give 404.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using brav.utils;

/// <summary>Requests to a small server of the test's own.</summary>
public sealed class WebTests : IDisposable
{
    /// <summary>
    /// Takes 11 bytes in UTF-8 for 7 characters, so a size counted in characters would show.
    /// </summary>
    private const string TEXT = "中文 text";

    private readonly HttpListener m_server = new();
    private readonly string m_root;

    public WebTests()
    {
        // Port 0 lets the system choose a free port. The probe must be closed again before the
        // HTTP listener can take that port, hence the inner block.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            m_root = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        m_server.Prefixes.Add(m_root);
        m_server.Start();
        _ = Task.Run(serve);
    }

    public void Dispose() => m_server.Close();

    [Theory]
    [InlineData("text", TEXT)]
    [InlineData("missing", "some error happens!")]
    public void A_background_download_is_polled(string path, string expected)
    {
        var request = new AsyncWebRequest();
        request.request(m_root + path);

        // The request runs on its own, so completion is polled, for ten seconds at most.
        Assert.True(SpinWait.SpinUntil(() => request.isCompleted, TimeSpan.FromSeconds(10)));
        Assert.Equal(expected, request.getContent());
        Assert.Same(request.getContent(), request.getContent());
        // A failed download also ends with full progress; only its content tells the difference.
        Assert.Equal(1, request.getProgress());
    }

    [Fact]
    public void Blocking_requests_answer_with_a_value_for_every_failure()
    {
        // The name is written in full because System.Net has a WebRequest too.
        Assert.Equal(TEXT, new brav.utils.WebRequest().getResponseString(m_root + "text"));
        Assert.Equal("", new brav.utils.WebRequest().getResponseString(m_root + "missing"));
        Assert.Equal("", new brav.utils.WebRequest().getResponseString("no address"));
        Assert.Equal(Encoding.UTF8.GetByteCount(TEXT), HttpRequestUtils.getFileSize(m_root + "text"));
        Assert.Equal(-1, HttpRequestUtils.getFileSize(m_root + "missing"));
    }

    [Fact]
    public void A_download_goes_on_where_it_stopped()
    {
        var path = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        // Two bytes in the .temp file stand for an interrupted download, which the handler picks
        // up by its path.
        File.WriteAllText(path + ".temp", "ab");
        var handler = new WebDownloadHandler(path);
        var progress = 0f;
        handler.eventProgress += value => progress = value;

        // getFileSize is a coroutine that has to be advanced by hand here. It asks for the single
        // byte 2-2, and the total of 4 comes from the end of the Content-Range header.
        var size = DownloadManager.getFileSize(m_root + "range", handler);
        while (size.MoveNext())
            Thread.Sleep(1);
        Assert.Equal((2, 4), (handler.downloadedFileLen, handler.targetFileSize));

        // The announced length covers only the two bytes still to come, not the whole file.
        handler.receiveContentLength(2);
        Assert.True(handler.receiveData("cd"u8));
        // An empty block is refused. The finished text is then found under the final path, with
        // the old "ab" in front.
        Assert.False(handler.receiveData([]));
        handler.completeContent();
        Assert.Equal(("abcd", 1f), (File.ReadAllText(path), progress));
        File.Delete(path);
    }

    /// <summary>
    /// A size moves to the next unit only above 1,024, and fractions are cut: 1,024 stays 1024B and
    /// 1,025 becomes 1KB.
    /// </summary>
    [Theory]
    [InlineData(0, "0B")]
    [InlineData(1_024, "1024B")]
    [InlineData(1_025, "1KB")]
    [InlineData(1_048_576, "1024KB")]
    [InlineData(1_048_577, "1MB")]
    public void Sizes_are_told_in_whole_units(long size, string expected) =>
        Assert.Equal(expected, HttpRequestUtils.formatFileSize(size));

    private async Task serve()
    {
        while (m_server.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await m_server.GetContextAsync();
            }
            catch (Exception) when (!m_server.IsListening)
            {
                // Closing the listener makes the pending wait throw, and that is the normal end of
                // the loop. An exception while it still listens is not caught.
                return;
            }
            answer(context.Request, context.Response);
            context.Response.Close();
        }
    }

    private static void answer(HttpListenerRequest request, HttpListenerResponse response)
    {
        var body = Encoding.UTF8.GetBytes(TEXT);
        switch (request.Url!.AbsolutePath)
        {
            case "/text":
                response.ContentLength64 = body.Length;
                // An answer to HEAD carries the length but no body.
                if (request.HttpMethod != "HEAD")
                    response.OutputStream.Write(body);
                break;
            // Another range, or none, falls through to 404, so this also checks the header that
            // the client sends.
            case "/range" when request.Headers["Range"] == "bytes=2-2":
                response.StatusCode = 206;
                response.Headers["Content-Range"] = "bytes 2-2/4";
                response.OutputStream.Write("c"u8);
                break;
            default:
                response.StatusCode = 404;
                break;
        }
    }
}
