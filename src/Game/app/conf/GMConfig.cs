using System.Globalization;
using System.Text.Json.Nodes;
using brav.localization;
using Engine;

namespace brav.conf;

/// <summary>The patch configuration: where the game's services are, and what the channel of this installation shows.</summary>
public sealed class GMConfig
{
    private const string BASE_ADDRESS_FILE = "patch.conf";
    private const string NAMED_SERVER = "http://server.invalid";
    private const string CONFIG_PATH = "/patchconfig";
    private const string PLATFORM = "Android";
    private const string ANY_VERSION = "default";

    /// <summary>How long players wait for a service behind a spinner. After that, its last answer counts.</summary>
    public const int PATIENCE_SECONDS = 5;

    private const byte SARVIDO = 0;
    private const byte OTHER = 1;
    private const byte OVERSEA_DEBUG = 9;
    private const byte OVERSEA = 10;
    private const byte DEBUG = 255;

    private static GMConfig? s_instance;

    public static GMConfig Instance
    {
        get
        {
            if (s_instance == null)
                ModuleInstances.onCreated(static () => s_instance = null);
            return s_instance ??= new GMConfig();
        }
    }

    /// <summary>The address of the configuration service; if null, the one in the package is used.</summary>
    public static string? baseAddress;

    /// <summary>
    /// Tables can't know where a server that is named at the start will be, so their addresses call it <see cref="NAMED_SERVER"/>.
    /// Returns such an address at that server, or an empty text without one; any other address is returned as it is.
    /// </summary>
    public static string resolveAddress(string address)
    {
        if (!address.StartsWith(NAMED_SERVER + "/", StringComparison.Ordinal))
            return address;
        return baseAddress == null ? "" : baseAddress + address[NAMED_SERVER.Length..];
    }

    /// <summary>Every command queue shows what it is running.</summary>
    public bool showCommand;

    public string? webConfigUrl;
    public string? noticeUrl;
    public readonly List<AreaConfig> areaConfigList = [];

    /// <summary>Where the lobby's banner leads.</summary>
    public int activityClassify;
    public int showGuildMask;
    public byte channel;
    public bool showGift;
    public readonly ReviewConfig review = new();
    public readonly PatchConfig patchConfig = new();
    public readonly FwordConfig fwordConfig = new();
    public string? nwordUrl;

    /// <summary>The last reply to <see cref="asyncLoad"/> couldn't be used, or there was none.</summary>
    public bool hasParseError;

    private JsonNode? m_banner_url_jso;
    private string? m_default_FwordUrl;
    private string? m_sensitive_url;

    /// <summary>The key of the encrypted word lists.</summary>
    public static string keyForFword => ServiceSettings.get("wordListKey");

    /// <summary>The service that checks what players write.</summary>
    public string sensitive_url => m_sensitive_url ?? ServiceSettings.get("sensitiveWordAddress");

    public string banner_url => m_banner_url_jso switch
    {
        JsonValue address when address.TryGetValue(out string? text) => text,
        JsonObject byRegion => byRegion[LocalizationConfigure.regionStr]?.ToString() ?? "",
        _ => "",
    };

    public string? fwordUrl => fwordConfig.fword_url is { Length: > 0 } own ? own : m_default_FwordUrl;

    public string gfwordUrl => fwordConfig.gfword_url;

    public static bool showShopRefreshLeftTime() => Instance.channel is OVERSEA or OVERSEA_DEBUG;

    public bool isDebugChannel() => channel is OVERSEA_DEBUG or DEBUG;

    public bool isOverseaDebugChannel() => channel == OVERSEA_DEBUG;

    /// <summary>The publisher's own channel.</summary>
    public bool isSarvidoChannel() => channel == SARVIDO;

    public bool isOtherChannel() => channel == OTHER;

    public bool isOverSeaChannel() => channel == OVERSEA;

    public bool showGuilde() => showGuildMask == 1;

    public bool showVCash() => true;

    /// <summary>Starts to fetch the configuration. Hand the reply to <see cref="tryLoad"/>.</summary>
    /// <param name="secondsAtMost">0 for no limit.</param>
    public static WebRequest request(double secondsAtMost = 0)
    {
        var address = baseAddress ?? FileText.Decode(SettingsFile.Read($"{Folders.Packaged}/{BASE_ADDRESS_FILE}") ?? []).Trim();
        return WebRequest.Get(address + CONFIG_PATH, secondsAtMost, AsyncWebDataRequest.MAX_TEXT_BYTES);
    }

    /// <summary>A task that fetches the configuration; <see cref="hasParseError"/> holds the outcome.</summary>
    /// <param name="secondsAtMost">0 for no limit.</param>
    public IEnumerator<Wait> asyncLoad(double secondsAtMost = 0)
    {
        using var reply = request(secondsAtMost);
        yield return Wait.For(reply);
        hasParseError = !tryLoad(reply);
    }

    /// <summary>Returns false if there is no reply or it can't be used.</summary>
    public bool tryLoad(WebRequest reply)
    {
        try
        {
            _load(reply.Text);
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"The patch configuration can't be used: {reply.Error ?? error.Message}");
            return false;
        }
    }

    public void _load(string text) => _load(JsonText.parse(text));

    /// <summary>Reads the settings for this version of the application. A missing or unusable member fails the load and changes nothing.</summary>
    public void _load(JsonNode? source)
    {
        new GMConfig().read(source);
        read(source);
    }

    private void read(JsonNode? source)
    {
        var platform = source.need(PLATFORM);
        if (platform["showCommand"] is { } show)
            showCommand = show.GetValue<bool>();

        var own = platform[Config.APP_VERSION.ToString()] ?? platform.need(ANY_VERSION);
        webConfigUrl = own.need("webconf_url").ToString();
        noticeUrl = own.need("notice_url").ToString();
        m_banner_url_jso = own.need("banner_url");
        if (own["server_url"] is { } areas)
            loadAreas(areas);
        activityClassify = number(own["activityClassify"]);
        showGuildMask = number(own["showGuildMask"]);
        m_default_FwordUrl = own.need("fword_url").ToString();
        channel = checked((byte)number(own.need("channel")));
        showGift = own.need("show_gift").GetValue<bool>();
        review.load(own.need("review"));
        patchConfig.load(own.need("patch"));
        fwordConfig.load(own["fword"]);
        nwordUrl = own["nword"]?.ToString() ?? nwordUrl;
        m_sensitive_url = own["sensitive_url"]?.ToString() ?? m_sensitive_url;
    }

    private void loadAreas(JsonNode areas)
    {
        debuger.assert(areas is JsonObject or JsonArray, "gm json fomart error");
        areaConfigList.Clear();
        if (areas is JsonArray)
        {
            var area = new AreaConfig();
            area.loadFromStr(areas);
            areaConfigList.Add(area);
            return;
        }
        foreach (var (_, source) in areas.AsObject())
        {
            var area = new AreaConfig { areaName = AreaConfig.localName(source) ?? "" };
            area.loadFromJson(source);
            areaConfigList.Add(area);
        }
    }

    private static int number(JsonNode? text) => text == null ? 0 : int.Parse(text.ToString(), CultureInfo.InvariantCulture);
}
