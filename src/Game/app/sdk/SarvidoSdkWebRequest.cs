/*
 * Sends a text or nickname to the sensitive-word service and turns its verdict into an error and a
 * text for the callback. Both public checks go to check, which answers an empty text itself and
 * otherwise runs PostUrl on this component. PostUrl posts the signed JSON, waits, and lets judge
 * read the answer. The user and device values come from SarvidoSdkUtils, which fills them at
 * sign-in, so a check relies on that having happened.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using brav.conf;
using brav.vrk.battle.logic.net;
using Engine;

/// <summary>
/// Asks the publisher's sensitive-word service whether players may write a text. The callback gets an error to show, or
/// an empty one, and the text to use; without a verdict, that is the text as it was. It isn't called once the scene that
/// asked is gone.
/// </summary>
public sealed class SarvidoSdkWebRequest : Component
{
    private const string TEXT_URL = "/common/sensitive/detection/text";
    private const string NICKNAME_URL = "/common/sensitive/detection/nickname";

    /// <summary>
    /// Verdicts that the service gives in data.code; judge handles any other number as a failed
    /// check.
    /// </summary>
    private const int CLEAN = 1;
    private const int SENSITIVE_WITH_PROPOSAL = 2;
    private const int SENSITIVE = 3;

    private static readonly LangText s_noAnswer = StringTable.getText("网络不佳，敏感词验证失败");
    private static readonly LangText s_sensitive = StringTable.getText("文本包含敏感词");

    private static readonly KeyValuePair<string, string>[] s_headers = [new("Content-Type", "application/json;charset=UTF-8")];

    private static SarvidoSdkWebRequest? s_instance;

    /// <summary>
    /// The node isn't persistent and goes with its scene, so a dead instance is replaced by a new
    /// node at the next use.
    /// </summary>
    public static SarvidoSdkWebRequest Instance =>
        s_instance.IsAlive() ? s_instance : s_instance = new Node("SomeObjName").Add<SarvidoSdkWebRequest>();

    public void checkSensitiveText(string nickName, string? content, Action<string, string>? callback) =>
        check(TEXT_URL, content, nickName, callback);

    /// <summary>
    /// The name is sent twice, as the text to judge and as the player's nickname.
    /// </summary>
    public void checkSensitiveNickname(string? nickName, Action<string, string>? callback) =>
        check(NICKNAME_URL, nickName, nickName, callback);

    /// <summary>Builds the request with the user and the text, signed with a shared key.</summary>
    public static JsonObject buildSensitiveJson(string content, string nickName)
    {
        var device = SarvidoSdkUtils.Instance.getDeviceData();
        var center = GameDataCenter.getInstance();
        // Zone and level are empty texts while there is no account or character. The signature is
        // the lower-case MD5 of game, user ID, "%" and the key, in that order: for game "qimu" and
        // user "42" it hashes "qimu42%" followed by the key.
        return new JsonObject
        {
            ["game"] = device.game,
            ["sid"] = device.userId,
            ["imei"] = device.imei,
            ["zone"] = center.currentAccount?.getZoneID() ?? "",
            ["os"] = 1,
            ["username"] = "",
            ["nickName"] = nickName,
            ["content"] = content,
            ["ip"] = BattleSessionModule.getInstance().getSession().getLocalIP(),
            ["isYd"] = 1,
            ["channelId"] = device.channel,
            ["gameLevel"] = center.currentCharacter?.charData.level.ToString(CultureInfo.InvariantCulture) ?? "",
            ["sign"] = HashUtils.md5hash($"{device.game}{device.userId}%{ServiceSettings.get("sensitiveWordKey")}").ToLowerInvariant(),
        };
    }

    private void check(string path, string? content, string? nickName, Action<string, string>? callback)
    {
        // An empty text needs no request: the callback runs before this method returns, with null
        // turned into an empty text. Otherwise it runs later, so callers must cope with both.
        if (string.IsNullOrEmpty(content))
            callback?.Invoke("", content ?? "");
        else
            Run(PostUrl(GMConfig.Instance.sensitive_url + path, content, nickName ?? "", callback));
    }

    private static IEnumerator<Wait> PostUrl(string url, string content, string nickName, Action<string, string>? callback)
    {
        var body = Encoding.UTF8.GetBytes(buildSensitiveJson(content, nickName).ToJsonString());
        using var request = WebRequest.Post(url, body, s_headers, GMConfig.PATIENCE_SECONDS);
        yield return Wait.For(request);
        // A failed request has no answer to judge, so the caller gets the network error and the
        // text unchanged.
        var (error, text) = request.Error == null ? judge(request.Text, content) : ($"{s_noAnswer}", content);
        callback?.Invoke(error, text);
    }

    private static (string error, string text) judge(string answer, string content)
    {
        try
        {
            var verdict = JsonText.parse(answer);
            // A status other than 0 means that the service didn't judge the text. Its own message
            // is shown if it has one, otherwise the general error.
            if (verdict.need("status").GetValue<int>() != 0)
                return (verdict["message"]?.ToString() is { Length: > 0 } message ? message : $"{s_noAnswer}", content);
            var data = verdict.need("data");
            var code = data.need("code").GetValue<int>();
            // Code 2 with the text "a**" gives the sensitive-word error and "a**" as replacement;
            // code 3 gives the same error and an empty text; an unknown code 9 gives an error
            // ending in 9 and keeps the text.
            return code switch
            {
                CLEAN => ("", content),
                SENSITIVE_WITH_PROPOSAL => ($"{s_sensitive}", data["text"]?.ToString() ?? ""),
                SENSITIVE => ($"{s_sensitive}", ""),
                _ => ($"{StringTable.getText("敏感词验证失败， code=")}{code}", content),
            };
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            // A malformed or incomplete answer is treated like a failed request, so the callback
            // still runs and the caller isn't left waiting.
            return ($"{s_noAnswer}", content);
        }
    }
}
