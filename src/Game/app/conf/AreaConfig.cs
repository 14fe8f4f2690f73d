using System.Globalization;
using System.Text.Json.Nodes;
using brav.localization;

namespace brav.conf;

/// <summary>A region with its game servers.</summary>
public sealed class AreaConfig
{
    public string areaName = "";
    public readonly List<ServerConfig> serverConfigList = [];

    /// <summary>Reads the servers of an area object; entries without a name in the player's language or a complete address are skipped.</summary>
    public void loadFromJson(JsonNode? area)
    {
        serverConfigList.Clear();
        if (area is not JsonObject || area["ipList"] is not JsonArray entries)
            return;
        if (area["serverIndex"]?.ToString() is not { Length: > 0 } index)
            return;

        var serverIndex = byte.Parse(index, CultureInfo.InvariantCulture);
        foreach (var entry in entries)
        {
            var name = localName(entry);
            var address = (entry as JsonObject)?["address"]?.ToString().Split(':');
            if (name != null && address is [var ip, var port])
                add(name, ip, port, serverIndex);
        }
    }

    /// <summary>Parses servers written as "name:ip:port".</summary>
    public void loadFromStr(JsonNode? servers)
    {
        serverConfigList.Clear();
        foreach (var server in (JsonArray)servers!)
            if (server?.ToString().Split(':') is [var name, var ip, var port])
                add(name, ip, port, serverIndex: 0);
    }

    /// <summary>The name of an area or a server in the player's language.</summary>
    internal static string? localName(JsonNode? owner) =>
        owner is JsonObject && owner["name"] is JsonObject names && names[LocalizationConfigure.regionStr] is JsonValue name
            && name.TryGetValue(out string? text) ? text : null;

    private void add(string name, string ip, string port, byte serverIndex)
    {
        _ = ushort.TryParse(port, CultureInfo.InvariantCulture, out var number);
        var server = new ServerConfig();
        server.load(name, ip, number, serverIndex);
        serverConfigList.Add(server);
    }
}
