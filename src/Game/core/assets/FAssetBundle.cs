using Engine;

namespace brav.resource;

/// <summary>What is known of one bundle: what it needs, whether it is loaded, and how many hold it.</summary>
public sealed class FAssetBundle
{
    private const string EFFECTS = AssetPack.NameRoot + "effects";
    private const double EFFECT_TIME = 0.3;
    private const double ASSET_TIME = 1.5;

    /// <summary>The load name.</summary>
    public readonly string path;

    /// <summary>None before loading, and when the bundle's file is damaged.</summary>
    public AssetPack? assetbundle;

    public FAssetBundleManifest manifest;
    public bool isLoaded;

    /// <summary>The downloaded copy; it goes before the packaged one.</summary>
    public readonly string loadPath;

    /// <summary>The packaged copy, seen from the package.</summary>
    public readonly string streamingPath;

    /// <summary>The copy that counts at the moment.</summary>
    public string file => File.Exists(loadPath) ? loadPath : $"{Folders.Packaged}/{streamingPath}";

    public readonly List<FAssetBundle> depends = [];
    private object? m_asset;

    /// <summary>The loads of this bundle and of those that need it, once for each way through what needs what.</summary>
    public int RefCount;

    public FAssetBundle(string path)
    {
        this.path = AssetBundleUtils.formatLoadName(path);
        loadPath = $"{FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT}{this.path}.assetbundle";
        streamingPath = $"{FAssetBundleConstants.PLATFORM_HEAD}{this.path}.assetbundle";
    }

    /// <summary>The main asset, loaded now if need be; none without one.</summary>
    public object? asset => m_asset ??= assetbundle is { Names.Count: > 0 } pack ? pack.Load(pack.Names[0]) : null;

    public bool IsAssetReady => m_asset != null;

    /// <summary>Loads the main asset beside the frames, but not for long: after that, asking for it loads it at once.</summary>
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

    /// <summary>Lets go of the bundle; objects made from it stay.</summary>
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
