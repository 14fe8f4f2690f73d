/*
 * Forwards the operations of the account service by name to one native class, except the store
 * page, which opens in the browser. An operation that takes a listener first puts it in its slot
 * of SarvidoEvent and then calls the native side; the answer comes later, through
 * SarvidoSdkCallBack, which reads the slot. Queries instead return the result of the native call
 * directly. SarvidoSdk.Instance creates the receiving node before it stores this object, so the
 * answers have a place to arrive.
 */
using brav.conf;
using Engine;
using sdk;

/// <summary>Calls the publisher's service through the native side; its answers arrive at <see cref="SarvidoSdkCallBack"/>.</summary>
public sealed class SarvidoSdkAndroid : SarvidoSdk
{
    /// <summary>
    /// The class name here and the method names in the calls are plain texts that must match the
    /// native side; the compiler doesn't notice a mismatch.
    /// </summary>
    private readonly PhoneClass m_agent = new("com.kelmor.sarvido.SarvidoManager");

    public override void Login(Action<string>? loginEvent)
    {
        // Set before the call, so that even an immediate answer finds this listener. Null clears
        // the slot; a successful answer still signs the user in then.
        LoginEvent = loginEvent;
        m_agent.call("Login");
    }

    public override void Logout(Action<string>? logoutEvent)
    {
        LogoutEvent = logoutEvent;
        m_agent.call("Logout");
    }

    public override void Quit(Action<string>? quitEvent)
    {
        // Without a listener, the answer makes SarvidoSdkCallBack end the game; with one, quitting
        // is left to the listener.
        QuitEvent = quitEvent;
        m_agent.call("Quit");
    }

    public override void QQLogin(Action<string>? loginEvent)
    {
        // Shares its slot with Login and WxLogin, so the listener of the latest sign-in replaces
        // the earlier one.
        LoginEvent = loginEvent;
        m_agent.call("QQLogin");
    }

    public override void WxLogin(Action<string>? loginEvent)
    {
        LoginEvent = loginEvent;
        m_agent.call("WxLogin");
    }

    public override void AccountCenter() => m_agent.call("AccountCenter");

    public override void SwitchAccount() => m_agent.call("SwitchAccount");

    public override void Helper() => m_agent.call("Helper", "", "", "");

    public override void ShowHelpPage() => m_agent.call("ShowHelpPage");

    public override void CreateRoleReport(string data) => m_agent.call("CreateRoleReport", data);

    /// <summary>The native side queries the character itself.</summary>
    public override void LevelUpReport(string data) => m_agent.call("LevelUpReport");

    public override void LoginReport(string data) => m_agent.call("LoginReport", data);

    public override void EventReport(string plugName, string eventKey, string eventValue) =>
        m_agent.call("EventReport", plugName, eventKey, eventValue);

    /// <summary>
    /// The name of the enum member is what the native side gets, so renaming a member changes the
    /// request.
    /// </summary>
    public override string? GetProperties(PropEnum prop) => m_agent.call<string>("GetProperties", prop.ToString());

    public override string? GetDeviceInfo() => m_agent.call<string>("GetDeviceInfo");

    public override string? GetDeviceInfo(string encode) => m_agent.call<string>("GetDeviceInfo", encode);

    public override void GetChannelExtInfo(string channelName, string param) =>
        m_agent.call("GetChannelExtInfo", channelName, param);

    public override bool checkRecordAudioPermission() => m_agent.call<bool>("CheckRecordAudioPermission");

    public override void ShowPrivacy() => m_agent.call("ShowPrivacy");

    public override void ShowLicense() => m_agent.call("ShowLicense");

    public override void ShowStoreView()
    {
        if (GMConfig.Instance.review.url is { Length: > 0 } page)
            Browser.Open(page);
    }

    public override void MicroCommunity(string action)
    {
        // Before a character is selected there is no description of the player, and the call is
        // dropped: no answer follows.
        if (GetMicroCommunityParam(action) is { } param)
            m_agent.call("MicroCommunity", param);
    }

    public override string? getSystemLanguage() => m_agent.call<string>("GetLanguage");
}
