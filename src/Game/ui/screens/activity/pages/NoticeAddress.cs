/*
 * Turns an activity's notice into the address to open. build is the way in: for most kinds it
 * returns the parsed address as it is, and for quest, summary and reserve notices it gathers the
 * local player in an instance and appends the query of that kind. Each of the three queries
 * carries a hash that includes the notice's key, while the key itself is not sent. Hashes are
 * taken from the raw values, and toQuery escapes the values afterwards.
 */
using Assets.Scripts.game;
using brav.conf;
using brav.vrk.account;
using static ProtoC.NOTICE_TYPE;

namespace game.ui.uidata.activity;

/// <summary>Builds the web address of a notice. Some kinds add who the player is, and sign that with the notice's key.</summary>
public sealed class NoticeAddress
{
    private const string GAME_CODE = "qimu";
    private const string DEFAULT_CHANNEL = "110001";

    private readonly DeviceData m_device = SarvidoSdkUtils.Instance.getDeviceData();
    private readonly ActivityInfo m_activity;
    private readonly Account m_account;
    private readonly CharacterDetailData m_character;

    private NoticeAddress(ActivityInfo activity, Account account, CharacterDetailData character)
    {
        m_activity = activity;
        m_account = account;
        m_character = character;
    }

    private string key => $"{m_activity.body.notice.md5Key}";

    private string userID => $"{m_account.userData.userID}";

    private string nickname => m_character.nickname;

    /// <summary>
    /// The query and the hash both read this property, so they agree on the fallback too.
    /// </summary>
    private string channel => string.IsNullOrEmpty(m_device.channel) ? DEFAULT_CHANNEL : m_device.channel;

    /// <summary>Returns null if there is nothing to open. The address may hold the login token, so it must never be logged.</summary>
    public static string? build(ActivityInfo activity)
    {
        var type = (NOTICE_TYPE)activity.body.notice.type;
        var address = AnalysisUrlUtils.AnalysisUrl($"{activity.body.notice.url}");
        if (address == "")
            return null;
        if (type is not (NT_QUEST or NT_SUMMARY or NT_RESERVE))
            return address;
        if (LocalPlayer.hero == null || LocalPlayer.account is not { } account || LocalPlayer.character is not { } character)
            return null;

        var player = new NoticeAddress(activity, account, character.getCharDetailData());
        // Quest and summary start a query with "?", while reserve goes on with "&", so the url of
        // a reserve notice has to contain the start of a query already.
        return type switch
        {
            NT_QUEST => $"{address}?{player.buildQuestQuery()}",
            NT_SUMMARY => $"{address}?{player.buildSummaryQuery()}",
            _ => $"{address}&{player.buildReserveQuery()}",
        };
    }

    /// <summary>
    /// Escapes the values but not the names, so a name has to be fit for a url as written. A null
    /// value keeps its parameter: ("sid", null) gives "sid=".
    /// </summary>
    private static string toQuery(params IEnumerable<(string name, string? value)> parameters) =>
        string.Join(
            '&', parameters.Select(static parameter => $"{parameter.name}={Uri.EscapeDataString(parameter.value ?? "")}"));

    /// <summary>
    /// Joins the parts without a separator, so their order is part of the signature and swapping
    /// two of them changes the hash. A null part counts as empty.
    /// </summary>
    private static string sign(params ReadOnlySpan<string?> parts) => HashUtils.md5hash(string.Concat(parts)).ToLowerInvariant();

    private string buildQuestQuery()
    {
        var actflag = $"{GMConfig.Instance.channel}_{m_activity.id}";
        var sid = string.IsNullOrEmpty(m_device.userId) ? userID : m_device.userId;
        // The date string and the key go into the hash but not into the query.
        var token = sign(
            GAME_CODE, actflag, nickname, m_device.terminInfo, m_device.osVer, sid, userID, channel, time.nowDateString(), key);
        return toQuery(
            ("role_name", nickname), ("rid", userID), ("game_type", GAME_CODE), ("actflag", actflag), ("token", token),
            ("device", m_device.terminInfo), ("version", m_device.osVer), ("channel", channel), ("sid", sid));
    }

    private string buildSummaryQuery()
    {
        // The hash covers the hex text that is sent, not the single fields, and a comma sets the
        // key apart from it.
        var identity = HashUtils.bin2hex($"{m_account.account},{userID},{m_character.characterID},0,{nickname},{time.now()}");
        return toQuery(("userid", identity), ("sign", HashUtils.md5hash($"{identity},{key}")));
    }

    private string buildReserveQuery()
    {
        // Both ids go into the query and into the hash, whose order differs from the query's.
        var roleID = $"{userID}-{m_character.characterID}";
        var zoneID = $"{GMConfig.Instance.channel}-{m_account.selectWorldID}";
        return toQuery(
            ("token", SarvidoSdkUtils.Instance.sdkToken), ("game", GAME_CODE), ("userId", m_device.userId), ("channelNo", channel),
            ("roleId", roleID), ("roleName", nickname), ("zoneId", zoneID), ("type", "sign"),
            ("sign", sign(m_device.userId, GAME_CODE, channel, roleID, zoneID, key)));
    }
}
