using System.Text;
using System.Text.Json.Nodes;
using brav.vrk.account;
using Engine;
using Engine.Widgets;
using game;
using game.ui.common;
using LocalServer.Web;

namespace Game.Tests.app.sdk;

public sealed class SensitiveWordTests : AppFixture
{
    private readonly WebServer m_service = new(port: 0);
    private (string error, string text)? m_verdict;
    private (string path, JsonNode body) m_request;

    public SensitiveWordTests() => writeServices(new() { ["sensitiveWordAddress"] = m_service.Address, ["sensitiveWordKey"] = "12345678" });

    public override void Dispose()
    {
        m_service.Dispose();
        base.Dispose();
    }

    private void take(string error, string text) => m_verdict = (error, text);

    private void answerWith(int status, string answer) => m_service.Handle("/", context =>
    {
        m_request = (context.Request.Url!.AbsolutePath, JsonNode.Parse(context.Request.InputStream)!);
        context.Response.StatusCode = status;
        context.SendBytes(Encoding.UTF8.GetBytes(answer));
    });

    [Theory]
    [InlineData(200, """{"status":0,"data":{"code":1}}""", "", "hello")]
    [InlineData(200, """{"status":0,"data":{"code":2,"text":"h***"}}""", "文本包含敏感词", "h***")]
    [InlineData(200, """{"status":0,"data":{"code":2}}""", "文本包含敏感词", "")]
    [InlineData(200, """{"status":0,"data":{"code":3}}""", "文本包含敏感词", "")]
    [InlineData(200, """{"status":0,"data":{"code":7}}""", "敏感词验证失败， code=7", "hello")]
    [InlineData(200, """{"status":5,"message":"closed"}""", "closed", "hello")]
    [InlineData(200, """{"status":5}""", "网络不佳，敏感词验证失败", "hello")]
    [InlineData(200, "<html>", "网络不佳，敏感词验证失败", "hello")]
    [InlineData(500, "", "网络不佳，敏感词验证失败", "hello")]
    public void The_result_of_the_check_reaches_the_caller(int status, string answer, string error, string text)
    {
        answerWith(status, answer);
        SarvidoSdkWebRequest.Instance.checkSensitiveText("Ann", "hello", take);
        stepUntil(() => m_verdict != null);
        Assert.Equal((error, text), m_verdict);
    }

    [Fact]
    public void A_request_identifies_the_player_and_is_signed()
    {
        var device = SarvidoSdkUtils.Instance.getDeviceData();
        (device.game, device.userId) = ("qimu", "u1");
        GameDataCenter.getInstance().currentAccount = new Account { selectWorldID = 3 };
        answerWith(200, """{"status":0,"data":{"code":1}}""");
        SarvidoSdkWebRequest.Instance.checkSensitiveNickname("Ann", take);
        stepUntil(() => m_verdict != null);
        var (path, body) = m_request;
        Assert.Equal("/common/sensitive/detection/nickname", path);
        Assert.Equal(("Ann", "Ann", "", 1), ((string)body["nickName"]!, (string)body["content"]!, (string)body["gameLevel"]!, (int)body["os"]!));
        Assert.EndsWith("_3", (string)body["zone"]!);
        Assert.Equal(brav.utils.HashUtils.md5hash("qimuu1%12345678").ToLowerInvariant(), (string)body["sign"]!);
    }

    [Fact]
    public void A_check_that_was_lost_with_its_scene_does_not_block_the_next()
    {
        answerWith(200, """{"status":0,"data":{"code":1}}""");
        var input = new Node("Name").Add(new TextInput { Value = "Ann" });
        var check = new WordCheck();
        check.checkText(input, new(), "Ann", text => take("lost", text));
        SarvidoSdkWebRequest.Instance.Node.Destroy();

        check.checkText(input, new(), "Ann", text => take("", text));
        stepUntil(() => m_verdict != null);
        Assert.Equal(("", "Ann"), m_verdict);
    }

    [Fact]
    public void An_empty_text_needs_no_service()
    {
        SarvidoSdkWebRequest.Instance.checkSensitiveText("Ann", "", take);
        Assert.Equal(("", ""), m_verdict);
    }
}
