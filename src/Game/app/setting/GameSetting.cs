using Engine;

namespace brav.setting;

/// <summary>
/// The player's settings for the selected character. They can be used once <see cref="CharacterPref.refreshValue"/> has
/// selected the character.
/// </summary>
public static partial class GameSetting
{
    private const int BASE_SENSITIVITY = 15;
    private const int SENSITIVITY_AMOUNT = 85; // the slider's range
    private const int SENSITIVITY_COEF = 100;
    private const int DEFAULT_SENSITIVITY = 57;
    private const int HIGHEST_DEMAND = 4;

    /// <summary>The battle's presentation collects garbage at moments of its own choice.</summary>
    public static bool shouldControlGC { get; private set; } = true;

    public static bool AutoaimEnable
    {
        get => isOn(CharacterPref.AUTO_AIM);
        set => switchTo(CharacterPref.AUTO_AIM, value);
    }

    public static bool CustomaimEnable
    {
        get => isOn(CharacterPref.CUSTOM_AIM);
        set => switchTo(CharacterPref.CUSTOM_AIM, value);
    }

    public static bool showHelmet
    {
        get => isOn(CharacterPref.HELMETABLE);
        set => switchTo(CharacterPref.HELMETABLE, value);
    }

    /// <summary>The priority for choosing a target.</summary>
    public static int SearchRule
    {
        get => Preferences.GetInt(CharacterPref.SEARCH_RULE, missing: 1);
        set => Preferences.Set(CharacterPref.SEARCH_RULE, value);
    }

    /// <summary>From 15 to 115; other values are ignored.</summary>
    public static int Sensitivity
    {
        get => Preferences.GetInt(CharacterPref.SENSITIVITY, DEFAULT_SENSITIVITY);
        set
        {
            if (value is >= BASE_SENSITIVITY and <= BASE_SENSITIVITY + SENSITIVITY_COEF)
                Preferences.Set(CharacterPref.SENSITIVITY, value);
        }
    }

    public static float JoystickGapConfigH => Preferences.GetFloat(CharacterPref.JOYSTICK_GAP_H, missing: 1);

    public static float JoystickGapConfigV => Preferences.GetFloat(CharacterPref.JOYSTICK_GAP_V, missing: 1);

    /// <summary>The lowest quality of equipment that the player wants in rolls, an ITEM_QUALITY_TYPE from 0 to 4.</summary>
    public static int DemandQuality
    {
        get => Preferences.GetInt(CharacterPref.DEMAND_LV, missing: 1);
        set => Preferences.Set(CharacterPref.DEMAND_LV, Math.Clamp(value, 0, HIGHEST_DEMAND));
    }

    /// <summary>When the player closed the advertisement, in seconds.</summary>
    public static int AdvertisementTimestamp
    {
        get => Preferences.GetInt(CharacterPref.ADVERTISEMENT_TIMESTAMP);
        set => Preferences.Set(CharacterPref.ADVERTISEMENT_TIMESTAMP, value);
    }

    public static int DirectGiftTimetamp
    {
        get => Preferences.GetInt(CharacterPref.DIRECTGIFT_TIMESTAMP);
        set => Preferences.Set(CharacterPref.DIRECTGIFT_TIMESTAMP, value);
    }

    /// <summary>The sensitivity as a slider value in [0, 1].</summary>
    public static float getSensitivitySlider() => (Sensitivity - BASE_SENSITIVITY) / (float)SENSITIVITY_AMOUNT;

    public static void setSensitivityBySlider(float value)
    {
        if (value is >= 0 and <= 1)
            Sensitivity = BASE_SENSITIVITY + (int)(value * SENSITIVITY_AMOUNT);
    }

    /// <summary>Returns false if the value is unchanged.</summary>
    public static bool setJoystickGapH(float value) => change(CharacterPref.JOYSTICK_GAP_H, JoystickGapConfigH, value);

    public static bool setJoystickGapV(float value) => change(CharacterPref.JOYSTICK_GAP_V, JoystickGapConfigV, value);

    public static void CheckControlGCCondition() => shouldControlGC = true;

    private static bool isOn(string key) => Preferences.GetInt(key, missing: 1) != 0;

    private static void switchTo(string key, bool value) => Preferences.Set(key, value ? 1 : 0);

    private static bool change(string key, float present, float value)
    {
        if (value == present)
            return false;
        Preferences.Set(key, value);
        return true;
    }
}
