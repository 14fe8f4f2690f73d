using System.Text.Json;

namespace Assets.SarvidoSdk.Bean;

/// <summary>An answer of the account service.</summary>
public class BaseBean
{
    private const string SUCCESS = "1";

    public string? status { get; set; }

    public string? resultMsg { get; set; }

    public bool isSuccess => status == SUCCESS;

    /// <summary>Parses an answer; returns null if it is malformed.</summary>
    public static T? read<T>(string data) where T : BaseBean
    {
        try
        {
            return JsonSerializer.Deserialize<T>(data);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

/// <summary>The answer to a sign-in.</summary>
public sealed class LoginCallbackBean : BaseBean
{
    public string? userId { get; set; }

    public string? token { get; set; }

    public string? userName { get; set; }

    public string? bind { get; set; }

    public string? game { get; set; }

    public string? channelNo { get; set; }

    public string? registTime { get; set; }

    public string? isGuest { get; set; }

    public string? adult { get; set; }

    public string? age { get; set; }

    public string? memo { get; set; }
}

/// <summary>The answer to <see cref="global::SarvidoSdk.GetChannelExtInfo"/>.</summary>
public sealed class ChannelExtInfo : BaseBean
{
    public string? adult { get; set; }
}
