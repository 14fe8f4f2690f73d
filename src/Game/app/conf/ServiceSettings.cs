using System.Text.Json;
using Engine;

namespace brav.conf;

/// <summary>
/// Keys, identifiers and addresses that are agreed with the services around the game. They come with the program in the
/// file services.json, so that each channel can have its own.
/// </summary>
public static class ServiceSettings
{
    private const string FILE = "services.json";

    private static Dictionary<string, string> s_values = [];
    private static string? s_folder;

    /// <summary>Returns an empty string for an unknown name.</summary>
    public static string get(string name)
    {
        if (s_folder != Folders.Packaged)
            (s_values, s_folder) = (read(), Folders.Packaged);
        return s_values.GetValueOrDefault(name, "");
    }

    private static Dictionary<string, string> read()
    {
        try
        {
            var settings = JsonText.parse(SafeFile.ReadText(Path.Combine(Folders.Packaged, FILE)))!.AsObject();
            return settings.ToDictionary(setting => setting.Key, setting => setting.Value?.ToString() ?? "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            Log.Warning($"Without {FILE} no service around the game can be used: {error.Message}");
            return [];
        }
    }
}
