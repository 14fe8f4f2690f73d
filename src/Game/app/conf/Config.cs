using Engine;

namespace brav.conf;

/// <summary>Fixed paths, the application's version and the game server in use.</summary>
public static class Config
{
    /// <summary>The folders of the data files.</summary>
    public const string DatFilePath = "Data/config/";
    public const string MapDataPath = "Data/mapdata/";
    public const string MapDataPath2 = "Data/mapdata2/";
    public const string JsonFilePath = "Data/json/";

    /// <summary>The suffix of a glittering item's name.</summary>
    public const string FLASH_EQUIP = "\u00B7\uAB46";

    public static readonly AppVersion APP_VERSION = new();

    public static string? SELECTED_SERVER_IP;
    public static ushort SELECTED_SERVER_PORT;
    public static byte SELECTED_SERVER_INDEX;

    /// <summary>The settings of this device.</summary>
    public static string TMP_DIRECTORY => Folders.Writable + "/config";

    /// <summary>The player configuration.</summary>
    public static string CONFIG_PATH => TMP_DIRECTORY + "/playerconfig";

    /// <summary>The cache of downloaded images.</summary>
    public static string TMP_IMAGE_CACHE => Path.Combine(TMP_DIRECTORY, "imageCache");

    /// <summary>Root of every diagnostic log, with a slash at its end.</summary>
    public static string LogRootDir => Folders.Writable + "/";

    /// <summary>Whether the player has seen a guide.</summary>
    public static bool hasGuided(string guideKey) => Preferences.Has(guideKey);

    public static void setGuided(string guideKey) => Preferences.Set(guideKey, 1);

    /// <summary>A task that reads the version that came with the program.</summary>
    public static IEnumerator<Wait> loadAppVersion()
    {
        using var file = WebRequest.Get($"file:///{Folders.Packaged}/bundleversion");
        yield return Wait.For(file);
        APP_VERSION.load(file.Text.Trim());
    }
}
