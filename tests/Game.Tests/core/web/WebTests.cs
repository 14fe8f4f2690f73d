using System.Net;
using System.Text;
using brav.utils;
using LocalServer.Web;

namespace Game.Tests.core.web;

/// <summary>Requests to a local web server.</summary>
public sealed class WebTests : GameFixture
{
    private const string TEXT = "中文 text";

    /// <summary>Begins with a byte order mark, as some editors write it.</summary>
    private static readonly byte[] s_body = [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(TEXT)];

    private readonly WebServer m_server = new(port: 0);
    private readonly string m_root;

    public WebTests()
    {
        m_root = m_server.Address + "/";
        m_server.Handle("/", static context => answer(context.Request, context.Response));
    }

    public override void Dispose()
    {
        m_server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("text", TEXT)]
    [InlineData("missing", "some error happens!")]
    public void A_background_download_is_polled(string path, string expected)
    {
        var request = new AsyncWebRequest();
        request.request(m_root + path);

        spinUntil(() => request.isCompleted);
        Assert.Equal(expected, request.getContent());
        Assert.Same(request.getContent(), request.getContent());
        Assert.Equal(1, request.getProgress());
    }

    [Fact]
    public void Blocking_requests_return_a_fallback_value_on_failure()
    {
        Assert.Equal(TEXT, new brav.utils.WebRequest().getResponseString(m_root + "text"));
        Assert.Equal("", new brav.utils.WebRequest().getResponseString(m_root + "missing"));
        Assert.Equal("", new brav.utils.WebRequest().getResponseString("no address"));
        Assert.Equal(s_body.Length, HttpRequestUtils.getFileSize(m_root + "text"));
        Assert.Equal(-1, HttpRequestUtils.getFileSize(m_root + "missing"));
    }

    [Fact]
    public void A_download_resumes_where_it_stopped()
    {
        var path = Path.Combine(folder, "download");
        File.WriteAllText(path + ".temp", "ab");
        var handler = new WebDownloadHandler(path);
        var progress = 0f;
        handler.eventProgress += value => progress = value;

        var size = DownloadManager.getFileSize(m_root + "range", handler);
        spinUntil(() => !size.MoveNext());
        Assert.Equal((2, 4), (handler.downloadedFileLen, handler.targetFileSize));

        handler.receiveContentLength(2);
        Assert.True(handler.receiveData("cd"u8));
        Assert.False(handler.receiveData([]));
        handler.completeContent();
        Assert.Equal(("abcd", 1f), (File.ReadAllText(path), progress));
    }

    [Theory]
    [InlineData(0, "0B")]
    [InlineData(1_024, "1024B")]
    [InlineData(1_025, "1KB")]
    [InlineData(1_048_576, "1024KB")]
    [InlineData(1_048_577, "1MB")]
    public void Sizes_are_formatted_in_whole_units(long size, string expected) =>
        Assert.Equal(expected, HttpRequestUtils.formatFileSize(size));

    private static void answer(HttpListenerRequest request, HttpListenerResponse response)
    {
        switch (request.Url!.AbsolutePath)
        {
            case "/text":
                response.ContentLength64 = s_body.Length;
                if (request.HttpMethod != "HEAD")
                    response.OutputStream.Write(s_body);
                break;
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
