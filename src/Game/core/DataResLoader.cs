using System.Security.Cryptography;
using System.Text;
using Engine;
using sdk;

namespace brav.resource;

/// <summary>Finds and decrypts data files (tables, skills, maps).</summary>
public static class DataResLoader
{
    public static readonly Encoding utf8 = Encoding.UTF8;

    /// <summary>The key of data files, set when the program is built.</summary>
    public static readonly byte[] XXTEA_KEY = utf8.GetBytes(AppContext.GetData("DataFileKey") as string ?? "");

    public static string PATCH_ROOT => SDKInterface.getDataPath();

    /// <summary>Returns the content of a data file, named without extension, or null if it is damaged.</summary>
    public static byte[]? getDataAsset(string path)
    {
        path = path.Replace('\\', '/');
        if (ResourceBankConfig.isLoadFromResources)
            return loadFromResources(path);
        try
        {
            if (XXTEA.decrypt(loadBytesFromFile(path), XXTEA_KEY) is { } content)
                return content;
            InstalledFiles.reportDamaged(path);
            return null;
        }
        catch (Exception error)
        {
            throw new Exception($"path {path} exception {error.Message}", error);
        }
    }

    /// <summary>Runs the code that reads a data file's records. If they are damaged, the next start installs the file again.</summary>
    /// <exception cref="OutOfBoundException">The records are damaged.</exception>
    public static void readRecords(string path, System.Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error is OutOfBoundException or ArgumentException)
        {
            InstalledFiles.reportDamaged(path);
            throw new OutOfBoundException($"{path} is damaged: {error.Message}");
        }
    }

    /// <summary>Returns a data file's raw bytes; a patched file takes precedence over the packaged one.</summary>
    public static byte[] loadBytesFromFile(string path)
    {
        var name = $"{path.Replace('\\', '/').ToLowerInvariant()}.assetbundle";
        var patched = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name;
        return File.Exists(patched) ? SafeFile.ReadBytes(patched) : SDKInterface.loadAsset(FAssetBundleConstants.PLATFORM_HEAD + name);
    }

    public static string getHashedPath(string path) =>
        Convert.ToHexStringLower(MD5.HashData(utf8.GetBytes(path.ToLowerInvariant().Replace('\\', '_').Replace('/', '_'))));

    /// <summary>Whether data files come from the game's resources instead of its bundles. Doesn't look for a patch.</summary>
    public static bool hasPatch() => ResourceBankConfig.isLoadFromResources;

    private static byte[]? loadFromResources(string path)
    {
        var loaded = ResourceBank.getInstance().LoadResource(path);
        if (loaded is RawAsset asset)
            return asset.Bytes;
        if (loaded is Node { Name: ResourceBank.ERROR_ASSET } placeholder)
            placeholder.Destroy();
        debuger.error("failed to load data {0}", path);
        return null;
    }
}
