/*
 * Checks how version texts, the service configuration, the web flags and the camera's yaw are
 * read. Most configuration tests go through load, which puts WHOLE and some extra members into the
 * Android default section. Loading twice into the same GMConfig shows what a later text replaces
 * and what a faulty one must leave alone. One test fetches the configuration over HTTP from the
 * address in patch.conf.
 */
using System.Numerics;
using System.Text;
using brav.conf;
using Engine;
using Engine.Stage;
using game;
using LocalServer.Web;

namespace Game.Tests.app.conf;

public sealed class ConfigTests : AppFixture
{
    private const string WHOLE = """
        "webconf_url":"http://web","notice_url":"http://notice","banner_url":{"CN":"http://cn","EN":"http://en"},"fword_url":"http://words",
        "channel":"9","show_gift":true,"review":{"enable":true,"url":{"110001":"http://review"}},
        "patch":{"min_app_version":"1.0.0","patch_version":"15","url":"http://patch","app_url":{"110001":"http://store"}}
        """;

    private readonly GMConfig m_config = new();

    /// <summary>
    /// The extra members are pasted in after the last one of WHOLE, so they have to begin with a
    /// comma.
    /// </summary>
    private void load(string more = "") => m_config._load("{\"Android\":{\"default\":{" + WHOLE + more + "}}}");

    [Theory]
    [InlineData("2.0.0", "1.9.9", 1)]
    [InlineData("1.2.3", "1.2.3.4", 0)]
    [InlineData("1.10.0", "1.9.0", 1)]
    [InlineData("1.0.1", "1.0.2", -1)]
    public void Versions_are_ordered_by_their_first_three_numbers(string left, string right, int order)
    {
        var (a, b) = (new AppVersion(left), new AppVersion(right));
        Assert.Equal((order > 0, order < 0, order == 0, order >= 0, order <= 0), (a > b, a < b, a == b, a >= b, a <= b));
    }

    [Theory]
    [InlineData("1.2")]
    [InlineData("1.x.3")]
    public void An_invalid_version_text_is_rejected_and_changes_nothing(string text)
    {
        var version = new AppVersion("1.0.3");
        // Loading into a version that already has a value would reveal a partial change: 1.x.3 is
        // wrong only from its second number on.
        Assert.Throws<FormatException>(() => version.load(text));
        Assert.Equal("1.0.3", version.ToString());
    }

    [Fact]
    public void A_configuration_is_parsed_into_its_fields()
    {
        load();
        // One entry is taken from the banner's map of languages, here the one for CN.
        Assert.Equal(("http://web", "http://notice", "http://cn", "http://words"), (m_config.webConfigUrl, m_config.noticeUrl, m_config.banner_url, m_config.fwordUrl));
        Assert.Equal(("http://review", "http://store", 15), (m_config.review.url, m_config.patchConfig.app_url, m_config.patchConfig.patch_version));
        // Channel 9 counts as a debug channel, and a missing showGuildMask reads as off.
        Assert.True(m_config.isDebugChannel() && m_config.showGift && !m_config.showGuilde());

        // The address in fword wins over the fword_url that WHOLE still contains.
        load(""","fword":{"110001":"http://own","game":"http://g"},"showGuildMask":"1" """);
        Assert.Equal(("http://own", "http://g", true), (m_config.fwordUrl, m_config.gfwordUrl, m_config.showGuilde()));
    }

    [Fact]
    public void Servers_are_listed_by_area_in_the_current_language()
    {
        load("""
            ,"server_url":{"a":{"name":{"CN":"亚洲"},"serverIndex":"2","ipList":[
              {"name":{"CN":"一"},"address":"10.0.0.1:7000"},{"name":{"CN":"二"},"address":"10.0.0.2:x"},
              {"name":{"EN":"three"},"address":"10.0.0.3:7000"},{"name":{"CN":"四"},"address":"10.0.0.4"}]},"b":1}
            """);
        Assert.Equal(["亚洲", ""], m_config.areaConfigList.Select(area => area.areaName));
        // Two of the four servers remain: the third has no CN name, and the fourth has no port.
        // The second is kept with port 0, because x is no number. Both take the index 2 from their
        // area. Area b isn't an object, yet it keeps its place in the list with an empty name.
        Assert.Equal(
            [("一", "10.0.0.1", 7000, 2), ("二", "10.0.0.2", 0, 2)],
            m_config.areaConfigList[0].serverConfigList.Select(server => (server.name, server.ip, (int)server.port, (int)server.serverIndex)));

        // The older-style list of plain texts gives a single area; B lacks an address with a port
        // and is dropped.
        load(""","server_url":["A:10.0.0.1:7000","B:bad"]""");
        Assert.Equal("A", Assert.Single(Assert.Single(m_config.areaConfigList).serverConfigList).name);
    }

    [Theory]
    [InlineData(""","server_url":5""")]
    [InlineData(""","server_url":{"a":{"serverIndex":"300","ipList":[]}}""")]
    [InlineData(""","fword":[]""")]
    public void A_mistake_leaves_the_last_configuration_whole(string mistake)
    {
        load(""","activityClassify":"1","server_url":["A:10.0.0.1:7000"]""");
        // The second text also holds a valid activityClassify of 2. It must be discarded together
        // with the mistake, so the value stays 1.
        Assert.ThrowsAny<Exception>(() => load(mistake + ""","activityClassify":"2" """));
        Assert.Equal(("A", 1), (Assert.Single(m_config.areaConfigList).serverConfigList[0].name, m_config.activityClassify));
    }

    [Theory]
    [InlineData("{\"Android\":{\"default\":{" + WHOLE + "}}}", true)]
    [InlineData("{}", false)]
    [InlineData("<html>", false)]
    [InlineData("""{"Android":{"default":{"webconf_url":"a"}}}""", false)]
    public void Only_a_complete_configuration_is_accepted_from_the_service(string reply, bool isValid)
    {
        using var service = new WebServer(port: 0);
        service.Handle("/patchconfig", request => request.SendBytes(Encoding.UTF8.GetBytes(reply)));
        // The line break after the address must not end up in the requested URL.
        writeFile("patch.conf", service.Address + "\n");

        // The load is a coroutine: it needs a component to run on, and advances as stepUntil steps
        // the world.
        var loading = new Node().Add<Worker>().Run(m_config.asyncLoad());
        stepUntil(() => loading.IsDone);
        Assert.Equal(isValid, !m_config.hasParseError);
    }

    /// <summary>
    /// 258 arrives as 2, its lowest byte (258 - 256). In the rows with an error the flags stay at
    /// false and 3, even where a valid forceMultiple precedes the bad member.
    /// </summary>
    [Theory]
    [InlineData("""{"forceMultiple":true,"maintaining":258,"prePublish":true}""", false, true, 2)]
    [InlineData("""{"maintaining":1}""", true, false, 3)]
    [InlineData("""{"forceMultiple":true,"maintaining":0,"prePublish":"no"}""", true, false, 3)]
    [InlineData("null", true, false, 3)]
    [InlineData("no JSON", true, false, 3)]
    public void Web_flags_are_loaded_completely_or_marked_as_an_error(string content, bool hasError, bool forceMultiple, byte maintaining)
    {
        var web = new WebConfig();
        web.load(content);
        Assert.Equal((hasError, forceMultiple, maintaining), (web.hasError, web.forceMultiple, web.maintaining));
    }

    [Theory]
    [InlineData(90, 90)]
    [InlineData(181, -179)]
    [InlineData(359, -1)]
    public void The_camera_yaw_is_normalised_to_plus_or_minus_180_degrees(float yaw, float expected)
    {
        var node = new Node();
        node.Add<Camera>();
        // The pitch of 30 degrees must not affect the yaw. Above 180 a full turn is taken off: 181
        // - 360 = -179.
        node.WorldRotation = Angles.ToRotation(new Vector3(30, yaw, 0));
        GameDataCenter.getInstance().setCameraDegree();
        Assert.Equal(expected, GameDataCenter.getInstance().cameraDegree, 0.01f);
    }

    private sealed class Worker : Component;
}
