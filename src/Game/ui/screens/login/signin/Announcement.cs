using System.Text.Json;
using System.Text.Json.Nodes;
using brav.localization;

namespace game.ui.uidata;

/// <param name="time">When it is published, in server time.</param>
/// <param name="index">The author's order; larger ones come first.</param>
public sealed record Announcement(string title, string detail, int time, int index)
{
    /// <summary>Parses a list, or an object with one list for each region.</summary>
    /// <returns>The published announcements in display order, or null if the document has neither form.</returns>
    public static List<Announcement>? parse(string json)
    {
        try
        {
            var document = JsonText.parse(json);
            var list = document is JsonObject regions && regions.ContainsKey("CN")
                ? regions[LocalizationConfigure.regionStr]
                : document;
            return (list as JsonArray)?.Select(read)
                .Where(entry => entry.time <= brav.time.now())
                .OrderByDescending(entry => entry.index).ThenBy(entry => entry.time)
                .ToList();
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static Announcement read(JsonNode? node)
    {
        if (node is not JsonObject entry || entry["title"] is not { } title || entry["content"] is not { } content)
            return new Announcement("", LoginStringTable.InfoFormatError!, 0, 0);
        var detail = content.ToString().Replace(@"\r", "").Replace(@"\n", "\n");
        return new Announcement(title.ToString(), detail, number(entry["time"]), number(entry["index"]));
    }

    private static int number(JsonNode? node) => int.TryParse(node?.ToString(), out var value) ? value : 0;
}
