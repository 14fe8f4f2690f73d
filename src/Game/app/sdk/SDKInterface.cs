using System.Globalization;
using System.Text.Json.Nodes;
using brav.conf;
using Engine;

namespace sdk;

/// <summary>The device's folders, and the character data that the game reports to the publisher.</summary>
public static class SDKInterface
{
    private const string COMMUNITY_PAGE = "/?user-validate.htm&userid={0}&sign={1}";
    private const string ACTIVITY_PAGE = "/qimu/202012/h5/?userid={0}&sign={1}";

    /// <summary>The directory that the game may write to; empty until it is asked for.</summary>
    public static string g_dataPath = "";

    public static string getDataPath()
    {
        if (g_dataPath.Length > 0)
            return g_dataPath;
        g_dataPath = Phone.current?.activity.call<string>("getDataPath") ?? Folders.Writable;
        Log.Info("get android data path : " + g_dataPath);
        return g_dataPath;
    }

    /// <summary>Reads a file of the application package. A missing file is an error.</summary>
    public static byte[] loadAsset(string path) =>
        Phone.current is { } phone ? loadAsset(phone, path) : SafeFile.ReadBytes(Path.Combine(Folders.Packaged, path));

    /// <summary>Describes the selected character to the publisher.</summary>
    public static string getReportData(CharacterDetailData character, bool hasRoleCTime)
    {
        var account = GameDataCenter.getInstance().currentAccount!;
        return describeRole(
            account.getZoneID(), character.characterID, character.nickname, character.level,
            hasRoleCTime ? character.createTime.ToString(CultureInfo.InvariantCulture) : null);
    }

    /// <summary>Describes a character that was made just now.</summary>
    public static string getCreateRoleReportData(CharacterData character) => describeRole(
        GMConfig.Instance.channel.ToString(CultureInfo.InvariantCulture), character.characterID, character.nickname, character.level,
        createTime: null);

    /// <summary>Opens the publisher's community for the selected character.</summary>
    public static void SarvidoWeCommunity()
    {
        var (account, character) = (GameDataCenter.getInstance().currentAccount, GameDataCenter.getInstance().currentCharacter);
        if (account != null && character != null)
            openSigned("community", COMMUNITY_PAGE, $"{account.userID},{character.charData.nickname},{time.now()}");
    }

    /// <summary>Opens the publisher's page of activities for the selected character.</summary>
    public static void sarvidoWebActivity()
    {
        var (account, character) = (GameDataCenter.getInstance().currentAccount, GameDataCenter.getInstance().currentCharacter);
        if (account == null || character == null)
            return;
        var user = $"{account.account},{account.userID},{character.charData.characterID},0,{character.charData.nickname},{time.now()}";
        openSigned("activity", ACTIVITY_PAGE, user);
    }

    private static void openSigned(string service, string page, string user)
    {
        var userid = HashUtils.bin2hex(user);
        var sign = HashUtils.md5hash($"{userid},{ServiceSettings.get(service + ".key")}");
        Browser.Open(ServiceSettings.get(service + ".address") + string.Format(CultureInfo.InvariantCulture, page, userid, sign));
    }

    private static string describeRole(string zone, ulong id, UTF8String name, int level, string? createTime)
    {
        var jo = new JsonObject
        {
            ["zoneID"] = zone,
            ["roleId"] = GameDataCenter.getInstance().currentAccount!.getCharacterCombineID(id),
            ["roleName"] = name.ToString(),
            ["roleLevel"] = level.ToString(CultureInfo.InvariantCulture),
            ["zoneName"] = zone,
        };
        if (createTime != null)
            jo["roleCTime"] = createTime;
        return jo.ToJsonString();
    }

    private static byte[] loadAsset(IPhone phone, string path)
    {
        using var assets = phone.activity.call<IPhoneObject>("getAssets");
        using var stream = assets.call<IPhoneObject>("open", path);
        var content = new byte[stream.call<int>("available")];
        var count = stream.call<int>("read", content);
        stream.call("close");
        return count == content.Length ? content : throw new EndOfStreamException($"{path} could only be read in part.");
    }
}
