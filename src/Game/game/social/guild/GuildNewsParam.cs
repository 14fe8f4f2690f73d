using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace brav.vrk.guild;

/// <summary>The parameters of a news entry: a JSON array of up to two names and a number, which may end with a comma.</summary>
public static class GuildNewsParam
{
    public const int NO_NUMBER = -1;

    public static string format(string? name1, string? name2 = null, int number = NO_NUMBER)
    {
        var text = new StringBuilder("[");
        foreach (var name in new[] { name1, name2 }.OfType<string>())
            text.Append(" \"").Append(JsonEncodedText.Encode(name, JavaScriptEncoder.UnsafeRelaxedJsonEscaping).Value).Append("\",");
        if (number != NO_NUMBER)
            text.Append(CultureInfo.InvariantCulture, $" {number} ");
        return text.Append("]\n").ToString();
    }

    /// <summary>Returns the elements as texts; none if the parameters aren't an array.</summary>
    public static string[] parse(string? param)
    {
        try
        {
            using var json = JsonDocument.Parse(param ?? "", new() { AllowTrailingCommas = true });
            return [.. json.RootElement.EnumerateArray().Select(static element => element.ToString())];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return [];
        }
    }
}
