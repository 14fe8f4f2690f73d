using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace brav.conf;

/// <summary>
/// Reads and writes the player configuration: what belongs to this device and not to an account, as one JSON file with a
/// member for each section.
/// </summary>
public static class PlayerConfigCenter
{
    private static readonly IPlayerConfig[] m_playerConfig = [.. Registrations.playerConfigs.Select(section => section.create())];

    /// <summary>Members that the file lacks keep their values; every section is notified in any case.</summary>
    public static void load()
    {
        var stored = read();
        foreach (var section in m_playerConfig)
        {
            if (stored?[nameOf(section)] is JsonObject fields)
                parse(section, fields);
            section.onDataLoaded();
        }
    }

    public static void save()
    {
        var all = new JsonObject();
        foreach (var section in m_playerConfig)
        {
            var fields = new JsonObject();
            JsonUtils.dumpObject(section, fields);
            all[nameOf(section)] = fields;
        }
        SettingsFile.Write(Config.CONFIG_PATH, JsonSerializer.SerializeToUtf8Bytes(all));
    }

    public static void clear()
    {
        if (File.Exists(Config.CONFIG_PATH))
            File.Delete(Config.CONFIG_PATH);
    }

    private static string nameOf(IPlayerConfig section) => section.GetType().Name;

    private static JsonObject? read()
    {
        if (SettingsFile.Read(Config.CONFIG_PATH) is not { } content)
            return null;
        try
        {
            return JsonText.parse(Encoding.UTF8.GetString(content)) as JsonObject;
        }
        catch (JsonException error)
        {
            Log.Error($"The player configuration is damaged and starts anew: {error.Message}");
            return null;
        }
    }

    private static void parse(IPlayerConfig section, JsonObject fields)
    {
        try
        {
            JsonUtils.parseObject(section, fields);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException or InvalidCastException or FormatException or OverflowException)
        {
            Log.Error($"The player configuration's {nameOf(section)} is damaged: {error.Message}");
        }
    }
}
