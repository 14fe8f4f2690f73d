using sdk;

namespace brav.resource;

/// <summary>The folders of bundles.</summary>
public static class FAssetBundleConstants
{
    public const string PLATFORM = "android";
    public const string PLATFORM_HEAD = "assetbundle/" + PLATFORM + "/";

    /// <summary>The directory of downloaded bundles, which take precedence over the packaged ones.</summary>
    public static string ASSETBUNDLE_PATH_ROOT => $"{SDKInterface.getDataPath()}/{PLATFORM_HEAD}";

    /// <summary>The directory of unpacked data files.</summary>
    public static string DATA_PATH_ROOT => $"{SDKInterface.getDataPath()}/{PLATFORM_HEAD}data";
}
