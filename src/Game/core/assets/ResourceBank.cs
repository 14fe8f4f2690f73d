using Engine;
using sdk;

namespace brav.resource;

/// <summary>
/// The one entry point for loading and unloading assets and scenes by path: from the built-in resources or
/// from bundles, as <see cref="ResourceBankConfig.isLoadFromResources"/> says at the time.
/// </summary>
public sealed class ResourceBank : Module<ResourceBank>
{
    internal const string ERROR_ASSET = "Error Asset!";

    public HotFixDomain? appdomain;

    /// <summary>The bundles that don't exist. The launcher installs all patches before any asset is loaded here.</summary>
    private readonly HashSet<string> m_missing = [];

    /// <summary>
    /// The asset, or a new empty object when there is none. <paramref name="cPath"/> is what <see cref="Unload"/> takes.
    /// </summary>
    public object LoadResource(string path, out string cPath) => find(cPath = getLoadName(path)) ?? new Node(ERROR_ASSET);

    public object LoadResource(string path) => LoadResource(path, out _);

    /// <summary>Returns the asset, or null with a logged warning if the path has none of that type. Then there is nothing to unload.</summary>
    public T? tryLoad<T>(string path, out string cPath) where T : class
    {
        cPath = getLoadName(path);
        if (tryRead(cPath, find) is T asset)
            return asset;
        Log.WarningOnce($"There is no {typeof(T).Name} asset '{path}'.");
        Unload(cPath);
        return null;
    }

    /// <summary>Whether the package or a patch has the bundle of an asset, which is logged once if not. Built-in resources need none.</summary>
    public bool hasBundle(string path) =>
        ResourceBankConfig.isLoadFromResources || tryRead(AssetBundleUtils.formatLoadName(path), AssetBundleUtils.getFAssetBundle) != null;

    public bool LoadScene(string scenePath) =>
        ResourceBankConfig.isLoadFromResources ? Scenes.Load(scenePath) : AssetBundleUtils.LoadScene(scenePath);

    public void Unload(string assetPath)
    {
        if (!ResourceBankConfig.isLoadFromResources && hasBundle(assetPath))
            AssetBundleUtils.unLoad(assetPath);
    }

    public void UnloadSafePath(string assetPath) => Unload(getLoadName(assetPath));

    public void UnLoadUnusedResource()
    {
        if (!ResourceBankConfig.isLoadFromResources)
            AssetBundleUtils.unLoadeUnused();
        AssetStore.UnloadUnused();
    }

    /// <summary>Loads the library that a patch brought, if it is signed.</summary>
    public IEnumerator<Wait> LoadHotFixDll()
    {
        appdomain = new HotFixDomain();
        var address = $"file:///{SDKInterface.getDataPath()}/../DyncDll.dll";
        using var library = WebRequest.Get(address);
        using var signature = WebRequest.Get(address + ".signature");
        while (!library.IsDone || !signature.IsDone)
            yield return Wait.NextFrame;
        if ((library.Error ?? signature.Error) is { } error)
            Log.Error(error);
        else if (!HotFixDomain.isSigned(library.Bytes, signature.Bytes))
            Log.Error("The hot-fix library is not signed by its publisher and was not loaded.");
        else
        {
            appdomain.load(library.Bytes);
            Log.Info("load dll Succeed");
        }
    }

    /// <summary>Returns null if a file of the bundle is missing, which is logged once.</summary>
    private T? tryRead<T>(string name, Func<string, T?> read) where T : class
    {
        if (m_missing.Contains(name))
            return null;
        try
        {
            return read(name);
        }
        catch (IOException error)
        {
            Log.Warning(error.Message);
            m_missing.Add(name);
            return null;
        }
    }

    private static string getLoadName(string path) =>
        ResourceBankConfig.isLoadFromResources ? path : AssetBundleUtils.formatLoadName(path);

    private static object? find(string cPath) =>
        ResourceBankConfig.isLoadFromResources ? AssetStore.Load(cPath) : AssetBundleUtils.load(cPath);
}
