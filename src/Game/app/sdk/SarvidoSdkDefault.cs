/*
 * Answers the account service's operations locally. Sign-in, sign-out and quit call the given
 * listener before they return, bypassing both the slots of SarvidoEvent and SarvidoSdkCallBack, so
 * the extra steps there, such as the sign-in report, don't run. Sign-in builds a JSON answer,
 * stores its user in SarvidoSdkUtils, which queries the properties of the current SarvidoSdk for a
 * new user, and then passes the same text to the listener.
 */
using System.Text.Json.Nodes;
using Assets.SarvidoSdk.Bean;
using brav.conf;
using Engine;

/// <summary>For devices without the publisher's service, such as desktops: everyone is signed in at once, with the test account.</summary>
public sealed class SarvidoSdkDefault : SarvidoSdk
{
    private const string CHANNEL = "110001";
    private const string SUCCESS = """{"status":"1"}""";

    public override void Login(Action<string>? loginEvent)
    {
        // Without a listener nobody is signed in, and the stored user stays as it was.
        if (loginEvent == null)
            return;
        var answer = signInAnswer();
        SarvidoSdkUtils.Instance.signIn(BaseBean.read<LoginCallbackBean>(answer)!);
        loginEvent(answer);
    }

    public override void Logout(Action<string>? logoutEvent) => logoutEvent?.Invoke(SUCCESS);

    public override void Quit(Action<string>? quitEvent) => quitEvent?.Invoke(SUCCESS);

    public override void QQLogin(Action<string>? loginEvent) => Login(loginEvent);

    public override void WxLogin(Action<string>? loginEvent) => Login(loginEvent);

    public override string GetPhoneBindMessage() => "";

    /// <summary>
    /// Unknown properties are empty texts instead of null, because SarvidoSdkUtils.copyField logs a
    /// line for a null field.
    /// </summary>
    public override string GetProperties(PropEnum prop) => prop switch
    {
        PropEnum.channelType => CHANNEL,
        PropEnum.game => "qimu",
        _ => "",
    };

    public override string GetDeviceInfo() => "";

    public override string GetDeviceInfo(string encode) => "";

    public override void ShowLicense() => openPage("licence");

    public override void ShowPrivacy() => openPage("privacy");

    public override void AccountCenter() => openPage("account");

    public override void Helper() => openPage("service");

    public override string getSystemLanguage() => "zh-CN";

    private static void openPage(string name) => Browser.Open(GMConfig.resolveAddress("http://server.invalid/publisher/" + name));

    /// <summary>
    /// Has the form of the service's own answer, since both LoginCallbackBean and the listener read
    /// it. It is built at each sign-in from the settings of that moment.
    /// </summary>
    private static string signInAnswer() => new JsonObject
    {
        ["memo"] = "登录成功",
        ["status"] = "1",
        ["game"] = "qimu",
        ["adult"] = "1",
        ["type"] = "",
        ["channelNo"] = CHANNEL,
        ["timestamp"] = "",
        ["statusCode"] = "0",
        ["isGuest"] = "",
        ["token"] = ServiceSettings.get("testAccount.token"),
        ["nickName"] = "",
        ["userId"] = ServiceSettings.get("testAccount.userId"),
        ["userName"] = ServiceSettings.get("testAccount.userName"),
        ["bind"] = "1",
        ["registTime"] = ServiceSettings.get("testAccount.registTime"),
    }.ToJsonString();
}
