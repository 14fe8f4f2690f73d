using Engine;

namespace brav.localization;

/// <summary>The language that texts are shown in.</summary>
public static class LocalizationConfigure
{
    private const string STORED_REGION = "LOCALIZE_REGION";

    public static int regionCode =
        Preferences.GetInt(STORED_REGION, missing: getDefaultRegion(SarvidoSdk.Instance.getSystemLanguage()));

    /// <summary>Setting it raises the change event first; during that, the old language still applies.</summary>
    public static int region
    {
        get => regionCode;
        set
        {
            if (value == regionCode)
                return;
            LangChangeEvent.Instance.setParam(regionCode, value);
            EventModule.getInstance().dispatchEvent(LangChangeEvent.Instance);
            regionCode = value;
            Preferences.Set(STORED_REGION, value);
        }
    }

    public static string regionStr => getRegionStr((LANG_TYPE)regionCode);

    public static string getRegionStr(LANG_TYPE region) => region switch
    {
        LANG_TYPE.EN => "EN",
        LANG_TYPE.TC => "TC",
        LANG_TYPE.JP => "JP",
        LANG_TYPE.KR => "KR",
        _ => "CN",
    };

    /// <param name="language">As the device names it: "zh-TW", "ja-JP".</param>
    public static int getDefaultRegion(string? language)
    {
        if (string.IsNullOrEmpty(language))
            return (int)LANG_TYPE.CN;
        if (language.StartsWith("zh"))
            return (int)(language.EndsWith("CN") ? LANG_TYPE.CN : LANG_TYPE.TC);
        return (int)(language.Split('-')[0] switch
        {
            "ja" => LANG_TYPE.JP,
            "ko" => LANG_TYPE.KR,
            _ => LANG_TYPE.EN,
        });
    }
}
