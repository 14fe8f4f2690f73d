using brav.conf;

/// <summary>The kinds of reports with which the publisher tracks the progress of new players.</summary>
public static class SarvidoSdkConfig
{
    public static readonly ReportKind REGISTER = new("Register", "2");
    public static readonly ReportKind CREATE = new("Charactar", "3");
    public static readonly ReportKind LOGIN = new("Login", "4");
    public static readonly ReportKind TUTORIAL = new("CompleteTutorial", "6");
    public static readonly ReportKind CONNECTSERVER = new("ConnectServer", "100");
    public static readonly ReportKind LOADSCENCE = new("LoadScence", "101");
    public static readonly ReportKind VERSIONCHECK = new("VersionCheck", "102");
    public static readonly ReportKind RESOURCEUPDATE = new("ResourceUpdate", "103");
    public static readonly ReportKind SDKLOGIN = new("SDKLogin", "104");
    public static readonly ReportKind ACCOUNTLOGIN = new("AccountLogin", "105");
    public static readonly ReportKind GAMEBOOT = new("GameBoot", "106");
    public static readonly ReportKind DIALOG = new("D", "107");
}

/// <summary>One kind of report: the name of its event and the number of its type.</summary>
public sealed record ReportKind(string name, string type)
{
    /// <summary>Names the event together with the token that the publisher's account has for it.</summary>
    public string eventKey => $"{ServiceSettings.get($"eventToken.{name}")},{name}";
}
