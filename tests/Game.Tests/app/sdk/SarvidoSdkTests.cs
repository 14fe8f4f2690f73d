using brav.conf;
using brav.vrk.account;
using Engine;
using game;
using sdk;

namespace Game.Tests.app.sdk;

public sealed class SarvidoSdkTests : AppFixture
{
    private const string SIGNED_IN = """{"status":"1","userId":"u1","token":"secret","extra":1}""";

    private readonly FakePhone m_phone = new();

    public SarvidoSdkTests()
    {
        startOn(m_phone);
        m_phone.answers["GetProperties"] = arguments => arguments[0] is "imei" ? null : $"<{arguments[0]}>";
        SarvidoSdkUtils.Instance.sdkToken = null;
        SarvidoSdkUtils.Instance.getDeviceData().userId = null!;
    }

    private static void answer(string operation, string data)
    {
        Phone.answer(SarvidoSdkCallBack.GAMEOBJECT, operation, data);
        World.Step(0);
    }

    [Fact]
    public void A_sign_in_is_passed_to_the_phone_and_its_result_is_stored()
    {
        string? answered = null;
        m_phone.answers["GetDeviceInfo"] = _ => """{"oaid":"o1"}""";
        SarvidoSdk.Instance.Login(data => answered = data);
        Assert.Equal(["SarvidoManager.Login()"], m_phone.calls);

        answer("LoginCallBack", SIGNED_IN);
        var device = SarvidoSdkUtils.Instance.getDeviceData();
        Assert.Equal((SIGNED_IN, "secret"), (answered, SarvidoSdkUtils.Instance.sdkToken));
        Assert.Equal(("u1", "<game>", "<channelType>", "", "o1"), (device.userId, device.game, device.channel, device.imei, device.oaid));
        Assert.Contains("field imei is null", log);
        Assert.Contains("\"type\":\"104\"", m_phone.calls[^1]);

        m_phone.calls.Clear();
        answer("LoginCallBack", SIGNED_IN);
        Assert.DoesNotContain(m_phone.calls, call => call.Contains("GetProperties"));
        Assert.DoesNotContain(log, line => line.Contains("secret"));
    }

    [Theory]
    [InlineData("no JSON")]
    [InlineData("""{"status":"0","token":"other"}""")]
    public void A_failed_sign_in_only_reaches_its_listeners(string data)
    {
        var answered = 0;
        SarvidoSdk.Instance.Login(_ => answered++);
        answer("LoginCallBack", data);
        Assert.Equal((1, null), (answered, SarvidoSdkUtils.Instance.sdkToken));
    }

    [Fact]
    public void Each_callback_reaches_its_own_listener()
    {
        var heard = new List<string>();
        var slots = SarvidoSdk.Instance;
        slots.BindIdcardEvent = slots.DismissGMContractEvent = slots.LocateEvent = slots.ShareEvent = slots.InviteEvent = heard.Add;
        slots.ConnectEvent = slots.DisconnectEvent = slots.GetChannelExtInfoEvent = slots.ObbDownloadEvent = slots.AdEvent = heard.Add;
        slots.DeepLink(heard.Add);
        string[] operations =
        [
            "BindIdCallBack", "DisMisGMContractCallBack", "DidLocateUserCallBack", "DeepLink", "ShareCallBack", "InviteCallBack",
            "ConnectCallBack", "DisconnectCallBack", "GetChannelExtInfo", "ObbDownloadCallBack", "AdCallBack",
        ];
        foreach (var operation in operations)
            answer(operation, operation);
        Assert.Equal(operations, heard);

        slots.AdEvent = null;
        answer("AdCallBack", "");
        Assert.Contains("AdEvent object is null", log);
    }

    [Fact]
    public void A_quit_callback_without_a_listener_ends_the_program()
    {
        var answered = 0;
        SarvidoSdk.Instance.Quit(_ => answered++);
        answer("QuitCallBack", "");
        Assert.Equal((1, false), (answered, Platform.IsQuitting));

        answer("QuitCallBack", "");
        Assert.Equal((1, true), (answered, Platform.IsQuitting));
    }

    [Fact]
    public void An_exception_from_the_phone_is_only_logged()
    {
        m_phone.answers["ShowPrivacy"] = m_phone.answers["CheckRecordAudioPermission"] = _ => throw new InvalidOperationException("no such page");
        SarvidoSdk.Instance.ShowPrivacy();
        Assert.False(SarvidoSdk.Instance.checkRecordAudioPermission());
        Assert.Equal(2, log.Count(line => line == "no such page"));
    }

    [Fact]
    public void A_single_callback_receiver_survives_scene_changes()
    {
        SarvidoSdkCallBack.Init();
        World.ClearScene();
        Assert.Single(World.TopNodes, node => node.Name == "SarvidoSdk" && node.Get<SarvidoSdkCallBack>() != null);
    }

    [Fact]
    public void On_a_desktop_the_test_account_is_signed_in_at_once()
    {
        startOn(null);
        writeServices(new() { ["testAccount.token"] = "t", ["testAccount.userId"] = "10000001" });
        string? answered = null;
        SarvidoSdk.Instance.Login(data => answered = data);
        Assert.Contains("\"status\":\"1\"", answered);
        Assert.Equal(("t", "10000001", "110001"), (SarvidoSdkUtils.Instance.sdkToken, SarvidoSdkUtils.Instance.getDeviceData().userId, SarvidoSdkUtils.Instance.getDeviceData().channel));
    }

    [Fact]
    public void The_first_character_after_a_sign_in_is_reported_once()
    {
        var center = GameDataCenter.getInstance();
        center.currentAccount = new Account { userData = new() { userID = 5 }, selectCharacterIndex = 2 };
        SarvidoSdkManager.accountLogin();
        SarvidoSdkManager.reportLogin();
        Assert.Empty(m_phone.calls);

        center.currentCharacter = new Character { charData = new() { nickname = "Ann", level = 7 } };
        center.currentAccount.getCharacterList().Add(center.currentCharacter);
        SarvidoSdkManager.reportLogin();
        SarvidoSdkManager.reportLogin();
        var channel = GMConfig.Instance.channel;
        Assert.Equal(
            "SarvidoManager.EventReport(AF, ,Login, {\"userId\":\"\",\"loginMode\":\"1\",\"loginType\":\"1\",\"newAccount\":\"2\",\"creditAccount\":\"2\","
            + $"\"roleName\":\"Ann\",\"roleId\":\"5_2\",\"roleLevel\":7,\"serverName\":\"{channel}\",\"serverId\":\"{channel}\","
            + "\"diamondAmount\":\"0\",\"goldAmount\":\"0\",\"type\":\"4\"})",
            Assert.Single(m_phone.calls));
    }
}
