using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small persistent values by key. Every change is on disk when the call returns, except between <see cref="Defer"/>
/// and <see cref="Flush"/> and while another program holds the file open.
/// </summary>
public static class Preferences
{
    private static Dictionary<string, string>? s_values;
    private static string s_folder = "";
    private static bool s_isDeferred, s_isDirty;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int missing = 0) =>
        Values.TryGetValue(key, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : missing;

    public static float GetFloat(string key, float missing = 0) =>
        Values.TryGetValue(key, out var text) && float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : missing;

    public static string GetText(string key, string missing = "") => Values.GetValueOrDefault(key, missing);

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var present) && present == value)
            return;
        Values[key] = value;
        Save();
    }

    public static void Remove(string key)
    {
        if (Values.Remove(key))
            Save();
    }

    /// <summary>Keeps changes in memory for now, because a value changes with every frame, as under a dragging finger.</summary>
    public static void Defer() => s_isDeferred = true;

    /// <summary>Writes what was deferred, and ends the deferral.</summary>
    public static void Flush()
    {
        s_isDeferred = false;
        if (s_isDirty)
            Save();
    }

    private static string FilePath => Path.Combine(Folders.Writable, "preferences.json");

    private static Dictionary<string, string> Values
    {
        get
        {
            if (s_values == null || s_folder != Folders.Writable)
                (s_values, s_folder) = (Read(), Folders.Writable);
            return s_values;
        }
    }

    private static Dictionary<string, string> Read()
    {
        if (SettingsFile.Read(FilePath) is not { } content)
            return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(content) ?? [];
        }
        catch (JsonException error)
        {
            Log.Error($"{FilePath} is damaged, all preferences start anew: {error.Message}");
            SettingsFile.Write(FilePath + ".damaged", content);
            return [];
        }
    }

    private static void Save()
    {
        s_isDirty = s_isDeferred;
        if (!s_isDeferred)
            SettingsFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(s_values));
    }
}
