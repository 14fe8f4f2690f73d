using System.Text.Json;
using System.Text.Json.Nodes;
using brav.localization;

namespace Assets.Scripts.game;

public static class AnalysisUrlUtils
{
    /// <summary>
    /// The address in a configured text: the text itself, or the entry for the player's region in a JSON object, or its
    /// entry for simplified Chinese.
    /// </summary>
    public static string AnalysisUrl(string? text)
    {
        if (string.IsNullOrEmpty(text) || text.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            return text ?? "";
        var checker = new JsonChecker();
        checker.Check(text);
        if (checker.hasError || tryParse(text) is not JsonObject byRegion)
            return "";
        return (byRegion[LocalizationConfigure.regionStr] ?? byRegion[LocalizationConfigure.getRegionStr(LANG_TYPE.CN)])?.ToString() ?? "";
    }

    private static JsonNode? tryParse(string text)
    {
        try
        {
            return JsonText.parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
