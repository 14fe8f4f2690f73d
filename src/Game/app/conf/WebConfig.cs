using System.Text.Json;
using System.Text.Json.Nodes;

namespace brav.conf;

/// <summary>Flags that are fetched once the connection to the game server stands.</summary>
public sealed class WebConfig
{
    /// <summary>The bits of <see cref="maintaining"/>.</summary>
    public const byte ANDROID_MASK = 1;
    public const byte IOS_MASK = 2;

    public static readonly WebConfig Instance = new();

    /// <summary>Every session writes the frames that it sends and receives to the net log.</summary>
    public bool netlog;

    /// <summary>Battles never switch to single-player frames.</summary>
    public bool forceMultiple;

    /// <summary>The servers are open to testers only.</summary>
    public bool prePublish;

    /// <summary>The platforms to which the servers are open.</summary>
    public byte maintaining = ANDROID_MASK | IOS_MASK;

    /// <summary>There are no flags yet, or the last ones couldn't be read.</summary>
    public bool hasError = true;

    public void load(string content)
    {
        try
        {
            load(JsonText.parse(content));
        }
        catch (JsonException)
        {
            hasError = true;
        }
    }

    public void load(JsonNode? source)
    {
        hasError = true;
        try
        {
            (forceMultiple, maintaining, prePublish) = (
                source.need("forceMultiple").GetValue<bool>(),
                source["maintaining"] is { } mask ? unchecked((byte)mask.GetValue<int>()) : maintaining,
                source["prePublish"]?.GetValue<bool>() ?? prePublish);
            hasError = false;
        }
        catch (Exception error) when (error is KeyNotFoundException or InvalidOperationException or FormatException)
        {
            debuger.warning("web config: {0}", error.Message);
        }
    }

    public void reset() => hasError = true;
}
