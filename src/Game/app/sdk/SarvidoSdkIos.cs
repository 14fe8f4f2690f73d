/// <summary>For platforms on which the publisher's service isn't integrated yet: its callbacks never come.</summary>
public sealed class SarvidoSdkIos : SarvidoSdk
{
    public override void Login(Action<string>? loginEvent) => LoginEvent = loginEvent;

    public override void Logout(Action<string>? logoutEvent) => LogoutEvent = logoutEvent;

    public override void Quit(Action<string>? quitEvent) => QuitEvent = quitEvent;

    public override string GetPhoneBindMessage() => "";

    public override string GetProperties(PropEnum prop) => "";

    public override string GetDeviceInfo() => GetDeviceInfo("0");

    public override string GetDeviceInfo(string encode) => "";

    public override string getSystemLanguage() => "zh-CN";
}
