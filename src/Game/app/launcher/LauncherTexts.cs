using System.Text.Json;
using System.Text.Json.Nodes;
using brav.localization;

/// <summary>The texts that are needed before the tables are loaded, by their Chinese version.</summary>
/// <exception cref="JsonException">The file is damaged.</exception>
/// <exception cref="InvalidOperationException">The file is damaged.</exception>
public sealed class LauncherTexts(string json)
{
    private readonly JsonObject m_texts = JsonText.parse(json)!.AsObject();

    /// <summary>Translates a Chinese text into the player's language.</summary>
    public string get(string key)
    {
        if (m_texts[key] is not { } translations)
            return "no " + key;
        var language = (LANG_TYPE)LocalizationConfigure.region switch
        {
            LANG_TYPE.EN => "EN",
            LANG_TYPE.TC => "CNT",
            LANG_TYPE.JP => "JP",
            LANG_TYPE.KR => "KR",
            _ => "",
        };
        return translations[language]?.ToString() ?? key;
    }
}
