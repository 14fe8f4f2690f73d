/*
 * Builds progress reports as JSON and sends them through SarvidoSdk.EventReport, which does
 * nothing on devices that don't override it. A report starts in begin with the user's ID, gets its
 * fields and type, and leaves through doReport under the event key of its kind. Two states are
 * kept besides: whether the login report has been sent, and whether the community's red point
 * shows. accountLogin resets both and must run at each sign-in, or the next login isn't reported.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using brav.conf;
using brav.vrk.account;

/// <summary>Reports the player's progress to the publisher, and polls the publisher's community for news.</summary>
public static class SarvidoSdkManager
{
    private const string PLUG_NAME = "AF";
    private const string OPEN_COMMUNITY = "1";
    private const string ASK_FOR_NEWS = "2";
    private const string YES = "1";
    private const string NO = "2";

    private static bool m_showRedPoint;
    private static bool m_reportLogin;
    private static int m_roleCnt; // characters that the account had when it signed in

    private static Account? account => GameDataCenter.getInstance().currentAccount;

    private static Character? character => GameDataCenter.getInstance().currentCharacter;

    /// <summary>
    /// Formatted without regard to the device's culture; reports use it as both the ID and the name
    /// of the server.
    /// </summary>
    private static string channel => GMConfig.Instance.channel.ToString(CultureInfo.InvariantCulture);

    public static void reportGameBoot() => report(SarvidoSdkConfig.GAMEBOOT);

    public static void reportConnectServer() => report(SarvidoSdkConfig.CONNECTSERVER);

    public static void reportSDKLogin() => report(SarvidoSdkConfig.SDKLOGIN);

    public static void reportAccountLogin() => report(SarvidoSdkConfig.ACCOUNTLOGIN);

    public static void reportVersionCheck() => report(SarvidoSdkConfig.VERSIONCHECK);

    public static void reportResourceUpdate() => report(SarvidoSdkConfig.RESOURCEUPDATE);

    public static void reportRegister()
    {
        if (account != null)
            report(SarvidoSdkConfig.REGISTER);
    }

    public static void reportCompleteTutorial()
    {
        if (account != null)
            report(SarvidoSdkConfig.TUTORIAL);
    }

    public static void reportCreateCharacter(CharacterData characterData)
    {
        // The character comes as an argument, so it needn't be the current one; just the account
        // must be there to form the combined ID.
        if (account == null)
            return;
        report(
            SarvidoSdkConfig.CREATE,
            ("roleId", account.getCharacterCombineID(characterData.characterID)),
            ("roleName", characterData.nickname.ToString()),
            ("serverId", channel),
            ("serverName", channel));
    }

    /// <summary>Reports the first character that is selected after a sign-in.</summary>
    public static void reportLogin()
    {
        // When the account or character is missing the flag stays false, so a later call can still
        // send the report.
        if (m_reportLogin || account == null || character == null)
            return;
        var detail = character.getCharDetailData();
        report(
            SarvidoSdkConfig.LOGIN,
            ("loginMode", "1"),
            ("loginType", "1"),
            ("newAccount", m_roleCnt < 1 ? NO : YES),
            ("creditAccount", account.paycontrol.rechargeRecords is { Count: > 0 } ? YES : NO),
            ("roleName", character.charData.nickname.ToString()),
            ("roleId", account.getCharacterCombineID()),
            ("roleLevel", character.charData.level),
            ("serverName", channel),
            ("serverId", channel),
            ("diamondAmount", detail.mcash.ToString(CultureInfo.InvariantCulture)),
            ("goldAmount", detail.gcash.ToString(CultureInfo.InvariantCulture)));
        // Selecting character A sends the report; selecting B afterwards sends nothing until
        // accountLogin runs again. Set last, so that a report that fails with an exception remains
        // due.
        m_reportLogin = true;
    }

    public static void reportLoadScence()
    {
        if (account == null || character == null)
            return;
        report(
            SarvidoSdkConfig.LOADSCENCE,
            ("roleName", character.charData.nickname.ToString()),
            ("roleId", account.getCharacterCombineID()),
            ("roleLevel", character.charData.level),
            ("serverName", channel),
            ("serverId", channel));
    }

    public static void reportDialog(uint id, uint contentid)
    {
        // Needs neither account nor character: before a sign-in the user's ID is an empty text.
        var jso = begin();
        jso["type"] = SarvidoSdkConfig.DIALOG.type;
        jso["dialogId"] = id;
        jso["contentId"] = contentid;
        doReport(SarvidoSdkConfig.DIALOG.eventKey, jso.ToJsonString());
    }

    public static void doReport(string eventKey, string eventValue) =>
        SarvidoSdk.Instance.EventReport(PLUG_NAME, eventKey, eventValue);

    /// <summary>An account has signed in to a world: its next character is to be reported.</summary>
    public static void accountLogin()
    {
        m_reportLogin = false;
        m_showRedPoint = false;
        // Counted at sign-in, so that characters created afterwards don't change it. Without an
        // account the earlier count remains.
        if (account != null)
            m_roleCnt = account.getCharacterList().Count;
    }

    public static void openMicroCommunity()
    {
        SarvidoSdk.Instance.MicroCommunity(OPEN_COMMUNITY);
        // Opening the community counts as having seen its news, so the mark goes at once; a later
        // answer can set it again.
        m_showRedPoint = false;
    }

    /// <summary>Asks whether the community has news; the answer comes later.</summary>
    public static void requestMicroCommunityRedPoint() => SarvidoSdk.Instance.MicroCommunity(ASK_FOR_NEWS);

    public static bool showMicroCommunityRedPoint() => m_showRedPoint;

    /// <summary>
    /// Just the exact text "1" shows the mark; an empty or different answer hides it. Reached from
    /// SarvidoSdkCallBack when MicroCommunityEvent has no listener.
    /// </summary>
    public static void changeMicroCommunityRedPoint(string state) => m_showRedPoint = state == "1";

    /// <summary>
    /// The type is written after the fields, so a field called "type" would be overwritten. Without
    /// fields, CONNECTSERVER for user "42" gives {"userId":"42","type":"100"}, sent under its
    /// token, a comma and "ConnectServer".
    /// </summary>
    private static void report(ReportKind kind, params ReadOnlySpan<(string name, JsonNode? value)> fields)
    {
        var jso = begin();
        foreach (var (name, value) in fields)
            jso[name] = value;
        jso["type"] = kind.type;
        doReport(kind.eventKey, jso.ToJsonString());
    }

    private static JsonObject begin() => new() { ["userId"] = SarvidoSdkUtils.Instance.getDeviceData().userId ?? "" };
}
