using System.Globalization;
using Engine;

namespace brav.resource;

/// <summary>The resources that the launcher has unpacked or downloaded.</summary>
public static class InstalledFiles
{
    /// <summary>The name of the file that holds their version.</summary>
    public const string RESOURCE_VERSION = "version";

    private static int s_version;

    /// <summary>
    /// The version of the resources in use: if none could be installed, the game runs on those that came with the program. While
    /// another program holds the file, the last answer counts.
    /// </summary>
    public static int version
    {
        get
        {
            try
            {
                s_version = Math.Max(
                    read(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + RESOURCE_VERSION), read($"{Folders.Packaged}/{RESOURCE_VERSION}"));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error($"The resources' version can't be read: {error.Message}");
            }
            return s_version;
        }
    }

    /// <summary>Forgets the installed version, so that the next start installs everything again.</summary>
    public static void reportDamaged(string path)
    {
        var version = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + RESOURCE_VERSION;
        if (ResourceBankConfig.isLoadFromResources || !File.Exists(version))
            return;
        Log.Warning($"{path} is damaged; the resources will be installed again at the next start.");
        try
        {
            File.Delete(version);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The installed files can't be changed: {error.Message}");
        }
    }

    private static int read(string path) =>
        int.TryParse(FileHelper.readFile2Text(path), CultureInfo.InvariantCulture, out var version) ? version : 0;
}
