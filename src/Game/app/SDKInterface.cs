using Engine;

namespace sdk;

/// <summary>What the game asks of the device it runs on.</summary>
public static class SDKInterface
{
    /// <summary>The directory that the game may write to; empty until it is asked for.</summary>
    public static string g_dataPath = "";

    public static string getDataPath()
    {
        if (g_dataPath.Length > 0)
            return g_dataPath;
        g_dataPath = Folders.Writable;
        Log.Info("get android data path : " + g_dataPath);
        return g_dataPath;
    }

    /// <summary>As the device names it: "zh-CN", "ja-JP".</summary>
    [Pending]
    public static string getSystemLanguage() => "";

    /// <summary>A file of the application package. One that doesn't exist is an error.</summary>
    public static byte[] loadAsset(string path) => File.ReadAllBytes(Path.Combine(Folders.Packaged, path));
}
