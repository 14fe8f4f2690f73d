using System.Globalization;
using System.Text.Json.Nodes;

namespace brav.conf;

/// <summary>Which versions there are, and where to get them.</summary>
public sealed class PatchConfig
{
    public readonly AppVersion min_app_version = new();
    public int patch_version;
    public string? patch_url;
    private readonly ChannelUrlMap m_channelUrlMap = new();

    /// <summary>Where this channel's players get the application.</summary>
    public string app_url => m_channelUrlMap.ofThisChannel;

    internal void load(JsonNode source)
    {
        min_app_version.load(source.need("min_app_version").ToString());
        patch_version = int.Parse(source.need("patch_version").ToString(), CultureInfo.InvariantCulture);
        patch_url = source.need("url").ToString();
        m_channelUrlMap.load(source.need("app_url"));
    }
}

/// <summary>Whether players are asked for a review, and where they write it.</summary>
public sealed class ReviewConfig
{
    public bool enabled;
    private readonly ChannelUrlMap m_channelUrlMap = new();

    public string url => m_channelUrlMap.ofThisChannel;

    internal void load(JsonNode source)
    {
        enabled = source.need("enable").GetValue<bool>();
        m_channelUrlMap.load(source.need("url"));
    }
}

/// <summary>Where the lists of forbidden words are.</summary>
public sealed class FwordConfig
{
    private readonly ChannelUrlMap m_fwordUrlMap = new();

    public string fword_url => m_fwordUrlMap.ofThisChannel;

    public string gfword_url => m_fwordUrlMap["game"];

    internal void load(JsonNode? source) => m_fwordUrlMap.load(source ?? new JsonObject());
}

/// <summary>Addresses by the type of the channel that the game was installed from.</summary>
internal sealed class ChannelUrlMap
{
    private readonly Dictionary<string, string> m_urls = [];

    public string this[string key] => m_urls.GetValueOrDefault(key, "");

    public string ofThisChannel => this[SarvidoSdk.Instance.GetProperties(PropEnum.channelType) ?? ""];

    public void load(JsonNode source)
    {
        m_urls.Clear();
        foreach (var (key, url) in source.AsObject())
            m_urls[key] = url?.ToString() ?? "";
    }
}
