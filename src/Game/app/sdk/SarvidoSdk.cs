using System.Text.Json.Nodes;
using sdk;

/// <summary>
/// The publisher's account service: sign-in, its own pages, reports and what it knows of the device. An operation without
/// a body here is one that not every kind of device has.
/// </summary>
public abstract class SarvidoSdk : SarvidoEvent
{
    private static SarvidoSdk? g_instance;

    public static SarvidoSdk Instance
    {
        get => g_instance ?? (Instance = createForThisDevice());
        internal set
        {
            SarvidoSdkCallBack.Init();
            g_instance = value;
        }
    }

    public virtual void Init() { }

    public abstract void Login(Action<string>? loginEvent);

    public abstract void Logout(Action<string>? logoutEvent);

    public abstract void Quit(Action<string>? quitEvent);

    public virtual void QQLogin(Action<string>? loginEvent) { }

    public virtual void WxLogin(Action<string>? loginEvent) { }

    public virtual void AccountCenter() { }

    public virtual void SwitchAccount() { }

    public virtual void Helper() { }

    public virtual void ShowHelpPage() { }

    public virtual string? GetPhoneBindMessage() => null;

    public virtual void CreateRoleReport(string data) { }

    public virtual void LevelUpReport(string data) { }

    public virtual void LoginReport(string data) { }

    public virtual void EventReport(string plugName, string eventKey, string eventValue) { }

    public abstract string? GetProperties(PropEnum prop);

    /// <summary>Describes the device as a JSON object.</summary>
    public abstract string? GetDeviceInfo();

    public abstract string? GetDeviceInfo(string encode);

    public virtual void GetChannelExtInfo(string channelName, string param) { }

    public virtual bool checkRecordAudioPermission() => true;

    public virtual void ShowPrivacy() { }

    public virtual void ShowLicense() { }

    /// <summary>Opens the page on which players review the game.</summary>
    public virtual void ShowStoreView() { }

    public virtual void MicroCommunity(string action) { }

    public virtual void DeepLink(Action<string>? callback) => DeepLinkEvent = callback;

    /// <summary>As the device names it: "zh-CN", "ja-JP".</summary>
    public abstract string? getSystemLanguage();

    /// <summary>Describes the player to the publisher's community; null before a character is selected.</summary>
    protected static string? GetMicroCommunityParam(string action)
    {
        if (GameDataCenter.getInstance().currentCharacter is not { } character)
            return null;
        var user = SarvidoSdkUtils.Instance;
        return new JsonObject
        {
            ["action"] = action,
            ["nickname"] = $"{character.charData.nickname}、玄刻人",
            ["userId"] = user.getDeviceData().userId,
            ["token"] = user.sdkToken,
        }.ToJsonString();
    }

    private static SarvidoSdk createForThisDevice()
    {
        if (OperatingSystem.IsIOS())
            return new SarvidoSdkIos();
        return Phone.current != null ? new SarvidoSdkAndroid() : new SarvidoSdkDefault();
    }
}
