using System.Text.Json;
using System.Text.Json.Nodes;
using Assets.SarvidoSdk.Bean;
using Engine;

/// <summary>The user who is signed in with the publisher, and the device's data.</summary>
public sealed class SarvidoSdkUtils
{
    public static readonly SarvidoSdkUtils Instance = new();

    /// <summary>Signs the player in to the game server. It is a secret: no log or report may hold it.</summary>
    public string? sdkToken;

    private readonly DeviceData m_deviceData = new();

    public DeviceData getDeviceData() => m_deviceData;

    /// <summary>Stores the signed-in user.</summary>
    public void signIn(LoginCallbackBean answer)
    {
        if (!string.IsNullOrEmpty(answer.userId) && answer.userId != m_deviceData.userId)
            buildDeviceData(answer.userId);
        sdkToken = answer.token;
    }

    /// <summary>Queries the device's properties from the publisher's service again.</summary>
    public void buildDeviceData(string userID)
    {
        var sdk = SarvidoSdk.Instance;
        var game = sdk.GetProperties(PropEnum.game);
        var channel = sdk.GetProperties(PropEnum.channelType);
        var osVer = sdk.GetProperties(PropEnum.osVer);
        var terminInfo = sdk.GetProperties(PropEnum.terminInfo);
        var mac = sdk.GetProperties(PropEnum.mac);
        var imei = sdk.GetProperties(PropEnum.imei);
        var media = sdk.GetProperties(PropEnum.media);
        var oaid = readOaid(sdk.GetDeviceInfo());

        m_deviceData.userId = copyField("userId", userID);
        m_deviceData.game = copyField("game", game);
        m_deviceData.channel = copyField("channel", channel);
        m_deviceData.osVer = copyField("osVer", osVer);
        m_deviceData.terminInfo = copyField("terminInfo", terminInfo);
        m_deviceData.mac = copyField("mac", mac);
        m_deviceData.imei = copyField("imei", imei);
        m_deviceData.oaid = copyField("oaid", oaid);
        m_deviceData.media = copyField("media", media);
    }

    /// <summary>The value, or a default one for a field that the device doesn't know.</summary>
    public static string copyField(string fieldName, string? fieldValue, string defaultValue = "")
    {
        if (fieldValue != null)
            return fieldValue;
        Log.Info($"field {fieldName} is null");
        return defaultValue;
    }

    private static string readOaid(string? deviceInfo)
    {
        if (string.IsNullOrEmpty(deviceInfo))
            return "";
        try
        {
            return (JsonText.parse(deviceInfo) as JsonObject)?["oaid"]?.ToString() ?? "";
        }
        catch (JsonException)
        {
            return "";
        }
    }
}
