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

    /// <summary>
    /// The asset, or a new empty object when there is none. <paramref name="cPath"/> is what <see cref="Unload"/> takes.
    /// </summary>
    public object LoadResource(string path, out string cPath) => find(path, out cPath) ?? new Node(ERROR_ASSET);

    public object LoadResource(string path) => LoadResource(path, out _);

    /// <summary>Returns the asset, or null with a logged warning if the path has none of that type.</summary>
    public T? tryLoad<T>(string path, out string cPath) where T : class
    {
        var asset = find(path, out cPath) as T;
        if (asset == null)
            Log.WarningOnce($"There is no {typeof(T).Name} asset '{path}'.");
        return asset;
    }

    public bool LoadScene(string scenePath) =>
        ResourceBankConfig.isLoadFromResources ? Scenes.Load(scenePath) : AssetBundleUtils.LoadScene(scenePath);

    public void Unload(string assetPath)
    {
        if (!ResourceBankConfig.isLoadFromResources)
            AssetBundleUtils.unLoad(assetPath);
    }

    public void UnloadSafePath(string assetPath)
    {
        if (!ResourceBankConfig.isLoadFromResources)
            AssetBundleUtils.unLoad(AssetBundleUtils.formatLoadName(assetPath));
    }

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

    private static object? find(string path, out string cPath)
    {
        cPath = ResourceBankConfig.isLoadFromResources ? path : AssetBundleUtils.formatLoadName(path);
        return ResourceBankConfig.isLoadFromResources ? AssetStore.Load(path) : AssetBundleUtils.load(cPath);
    }
}
