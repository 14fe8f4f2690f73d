/*
 * Runs the sensitive word check against an HTTP listener on the loopback address. A test starts a
 * check with take as its callback, then calls serve, which answers the one request and steps the
 * world until take has stored the verdict. The verdict is an error and a text.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using brav.vrk.account;
using Engine;
using game;

public sealed class SensitiveWordTests : AppFixture
{
    private readonly HttpListener m_service = new();
    /// <summary>
    /// Null until take is called, which is how serve sees that the verdict is still pending.
    /// </summary>
    private (string error, string text)? m_verdict;

    public SensitiveWordTests()
    {
        // Port 0 lets the system choose a free port. HttpListener needs a definite port in its
        // prefix, so the probe finds one and gives it up before the listener binds to it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        var address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}";
        probe.Stop();
        writeServices(new() { ["sensitiveWordAddress"] = address, ["sensitiveWordKey"] = "12345678" });
        // HttpListener accepts only prefixes that end in a slash, while the configured address has
        // none.
        m_service.Prefixes.Add(address + "/");
        m_service.Start();
    }

    public override void Dispose()
    {
        m_service.Close();
        base.Dispose();
    }

    private void take(string error, string text) => m_verdict = (error, text);

    /// <summary>Answers the request that is coming, and returns its path and body.</summary>
    private (string path, JsonNode body) serve(int status, string answer)
    {
        // The world isn't stepped during this wait, so the request has to go out without a step.
        // If none comes within 20 seconds, a TimeoutException ends the test.
        var context = m_service.GetContextAsync().WaitAsync(TimeSpan.FromSeconds(20)).GetAwaiter().GetResult();
        using var reader = new StreamReader(context.Request.InputStream);
        var body = JsonNode.Parse(reader.ReadToEnd())!;
        context.Response.StatusCode = status;
        context.Response.Close(System.Text.Encoding.UTF8.GetBytes(answer), willBlock: true);
        for (var i = 0; i < 500 && m_verdict == null; i++)
        {
            World.Step(0.02f);
            Thread.Sleep(1);
        }
        return (context.Request.Url!.AbsolutePath, body);
    }

    /// <summary>
    /// Code 1 returns the caller's own text, since the reply carries none. Codes 2 and 3 are hits,
    /// and the text is empty unless the service sends a masked one. Any other code is named in the
    /// error. A nonzero status gives the service's message; without a message, or with an
    /// unreadable or failed reply, the general network error is used.
    /// </summary>
    [Theory]
    [InlineData(200, """{"status":0,"data":{"code":1}}""", "", "hello")]
    [InlineData(200, """{"status":0,"data":{"code":2,"text":"h***"}}""", "文本包含敏感词", "h***")]
    [InlineData(200, """{"status":0,"data":{"code":2}}""", "文本包含敏感词", "")]
    [InlineData(200, """{"status":0,"data":{"code":3}}""", "文本包含敏感词", "")]
    [InlineData(200, """{"status":0,"data":{"code":7}}""", "敏感词验证失败， code=7", "")]
    [InlineData(200, """{"status":5,"message":"closed"}""", "closed", "")]
    [InlineData(200, """{"status":5}""", "网络不佳，敏感词验证失败", "")]
    [InlineData(200, "<html>", "网络不佳，敏感词验证失败", "")]
    [InlineData(500, "", "网络不佳，敏感词验证失败", "")]
    public void The_service_s_verdict_reaches_the_caller(int status, string answer, string error, string text)
    {
        SarvidoSdkWebRequest.Instance.checkSensitiveText("Ann", "hello", take);
        serve(status, answer);
        Assert.Equal((error, text), m_verdict);
    }

    [Fact]
    public void A_request_says_who_asks_and_is_signed()
    {
        var device = SarvidoSdkUtils.Instance.getDeviceData();
        (device.game, device.userId) = ("qimu", "u1");
        GameDataCenter.getInstance().currentAccount = new Account { selectWorldID = 3 };
        SarvidoSdkWebRequest.Instance.checkSensitiveNickname("Ann", take);
        var (path, body) = serve(200, """{"status":0,"data":{"code":1}}""");
        Assert.Equal("/common/sensitive/detection/nickname", path);
        Assert.Equal(("Ann", "Ann", "", 1), ((string)body["nickName"]!, (string)body["content"]!, (string)body["gameLevel"]!, (int)body["os"]!));
        // The zone ends in the ID of the selected world, 3 here.
        Assert.EndsWith("_3", (string)body["zone"]!);
        Assert.Equal(brav.utils.HashUtils.md5hash("qimuu1%12345678").ToLowerInvariant(), (string)body["sign"]!);
    }

    [Fact]
    public void An_empty_text_needs_no_service()
    {
        SarvidoSdkWebRequest.Instance.checkSensitiveText("Ann", "", take);
        // Nothing answers a request or steps the world here, so take must have been called before
        // checkSensitiveText returned.
        Assert.Equal(("", ""), m_verdict);
    }
}
