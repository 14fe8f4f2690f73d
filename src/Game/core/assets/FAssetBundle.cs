using Engine;

namespace brav.resource;

/// <summary>One bundle's dependencies, load state and reference count.</summary>
public sealed class FAssetBundle
{
    private const string EFFECTS = AssetPack.NameRoot + "effects";
    private const double EFFECT_TIME = 0.3;
    private const double ASSET_TIME = 1.5;

    /// <summary>The load name.</summary>
    public readonly string path;

    /// <summary>Null before loading, and if the bundle's file is damaged.</summary>
    public AssetPack? assetbundle;

    public FAssetBundleManifest manifest;
    public bool isLoaded;

    /// <summary>The path of the downloaded copy, which takes precedence over the packaged one.</summary>
    public readonly string loadPath;

    /// <summary>The path of the packaged copy, relative to the package.</summary>
    public readonly string streamingPath;

    /// <summary>The copy that is in use.</summary>
    public string file => File.Exists(loadPath) ? loadPath : $"{Folders.Packaged}/{streamingPath}";

    public readonly List<FAssetBundle> depends = [];
    private object? m_asset;

    /// <summary>Counts the loads of this bundle and of its dependants, once for each path through the dependencies.</summary>
    public int RefCount;

    public FAssetBundle(string path)
    {
        this.path = AssetBundleUtils.formatLoadName(path);
        loadPath = $"{FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT}{this.path}.assetbundle";
        streamingPath = $"{FAssetBundleConstants.PLATFORM_HEAD}{this.path}.assetbundle";
    }

    /// <summary>The main asset, loaded now if necessary; null if there is none.</summary>
    public object? asset => m_asset ??= assetbundle is { Names.Count: > 0 } pack ? pack.Load(pack.Names[0]) : null;

    public bool IsAssetReady => m_asset != null;

    /// <summary>Loads the main asset in the background for a short time; after that, an access loads it synchronously.</summary>
    public IEnumerator<Wait> asyncLoadAsset()
    {
        if (assetbundle is not { Names.Count: > 0 } pack)
            yield break;
        var name = pack.Names[0];
        var request = pack.LoadAsync(name);
        var limit = World.Now + (name.StartsWith(EFFECTS, StringComparison.OrdinalIgnoreCase) ? EFFECT_TIME : ASSET_TIME);
        while (!request.IsDone)
        {
            if (World.Now > limit)
                yield break;
            yield return Wait.NextFrame;
        }
        m_asset = request.Asset;
    }

    public void addRefCount()
    {
        foreach (var depend in depends)
            depend.addRefCount();
        RefCount++;
    }

    /// <summary>Unloads the bundle; objects created from it stay valid.</summary>
    public void unload()
    {
        m_asset = null;
        isLoaded = false;
        assetbundle?.Close();
        assetbundle = null;
    }

    public void onAsyncLoadingFInish(AssetPack? bundle)
    {
        if (bundle == null && File.Exists(loadPath))
            InstalledFiles.reportDamaged(loadPath);
        assetbundle = bundle;
        isLoaded = true;
    }
}
