using sdk;

namespace brav.resource;

/// <summary>Where bundles lie.</summary>
public static class FAssetBundleConstants
{
    public const string PLATFORM = "android";
    public const string PLATFORM_HEAD = "assetbundle/" + PLATFORM + "/";

    /// <summary>The directory of downloaded bundles, which go before the packaged ones.</summary>
    public static readonly string ASSETBUNDLE_PATH_ROOT = $"{SDKInterface.getDataPath()}/{PLATFORM_HEAD}";

    public static readonly string DATA_PATH_ROOT = $"{SDKInterface.getDataPath()}/{PLATFORM_HEAD}data";
}
