using Engine;
using Engine.Graphics;
using sdk;

namespace brav.resource;

/// <summary>
/// Loads bundles with their dependencies, and counts references to them. An unreferenced bundle stays loaded until
/// <see cref="unLoadeUnused"/>.
/// </summary>
public static class AssetBundleUtils
{
    private const string SHADERS = "shaders";

    public static readonly Dictionary<string, FAssetBundle> g_activeAssetBundles = [];
    public static readonly Dictionary<string, FAssetBundleRequest> g_asyncLoadingMap = [];
    public static AssetPack? g_shaderBundle;

    public static string formatLoadName(string inName) => inName.Replace('\\', '/').ToLowerInvariant();

    public static FAssetBundle getFAssetBundle(string path) =>
        g_activeAssetBundles.TryGetValue(path, out var known) ? known : readBundle(path, neededBy: []);

    /// <param name="neededBy">The bundles whose manifests led here; naming one of them again would recurse forever.</param>
    private static FAssetBundle readBundle(string path, string[] neededBy)
    {
        var bundle = new FAssetBundle(path);
        bundle.manifest = new FAssetBundleManifest(FileText.Decode(readFile(bundle.loadPath + ".manifest", bundle.streamingPath + ".manifest")));
        foreach (var depend in bundle.manifest.depends)
        {
            if (depend == path || neededBy.Contains(depend))
                InstalledFiles.reportDamaged($"The manifest of {path}");
            else
                bundle.depends.Add(g_activeAssetBundles.GetValueOrDefault(depend) ?? readBundle(depend, [.. neededBy, path]));
        }
        g_activeAssetBundles.Add(path, bundle);
        return bundle;
    }

    /// <summary>Returns the main asset; each call adds a reference to the bundle.</summary>
    public static object? load(string path)
    {
        var bundle = getFAssetBundle(path);
        load(bundle);
        return bundle.asset;
    }

    public static void load(FAssetBundle assetbundle)
    {
        foreach (var depend in assetbundle.depends)
            load(depend);
        if (!assetbundle.isLoaded)
            assetbundle.onAsyncLoadingFInish(AssetPack.Open(loadBundleBytes(assetbundle)));
        assetbundle.RefCount++;
    }

    /// <summary>Starts or joins an asynchronous load; each call adds a reference to the bundle.</summary>
    public static FAssetBundleRequest loadAsync(string path)
    {
        var name = formatLoadName(path);
        var bundle = getFAssetBundle(name);
        bundle.addRefCount();
        if (g_asyncLoadingMap.TryGetValue(name, out var known))
            return known;
        if (!bundle.isLoaded && !FAssetBundleAsyncLoader.Instance.hasRequest(bundle))
            FAssetBundleAsyncLoader.Instance.pushRequest(bundle);
        return g_asyncLoadingMap[name] = new FAssetBundleRequest(bundle);
    }

    public static void unLoad(string path) => _unload(getFAssetBundle(path));

    public static void unLoadeUnused()
    {
        g_asyncLoadingMap.Clear();
        var loader = FAssetBundleAsyncLoader.Instance;
        loader?.GarbageCollect();
        foreach (var bundle in g_activeAssetBundles.Values)
        {
            if (bundle.isLoaded && bundle.RefCount == 0)
                bundle.unload();
            else if (!bundle.isLoaded && bundle.RefCount > 0)
                loader?.pushRequest(bundle); // its load was cancelled as well, but somebody still waits for it
        }
    }

    /// <returns>False if the bundle is damaged or holds no scene.</returns>
    public static bool LoadScene(string path)
    {
        var bundle = getFAssetBundle(formatLoadName(path));
        load(bundle);
        var isLoaded = bundle.assetbundle?.Scenes.FirstOrDefault() is { } scene && Scenes.Load(scene);
        _unload(bundle);
        return isLoaded;
    }

    public static Shader? FindShader(string shader)
    {
        if (g_shaderBundle == null)
        {
            var bundle = getFAssetBundle(SHADERS);
            load(bundle);
            g_shaderBundle = bundle.assetbundle;
        }
        return g_shaderBundle?.Load($"{AssetPack.NameRoot}{SHADERS}/{shader}.shader") as Shader;
    }

    public static byte[] loadBundleBytes(FAssetBundle fassetbundle) => readFile(fassetbundle.loadPath, fassetbundle.streamingPath);

    public static AssetPack? loadBundleFromFile(FAssetBundle fassetbundle) => AssetPack.OpenAsync(fassetbundle.file).Pack;

    private static void _unload(FAssetBundle bundle)
    {
        foreach (var depend in bundle.depends)
            _unload(depend);
        bundle.RefCount = Math.Max(0, bundle.RefCount - 1);
    }

    /// <summary>The downloaded copy if there is one, else the packaged one.</summary>
    private static byte[] readFile(string patchPath, string packagePath) =>
        File.Exists(patchPath) ? SafeFile.ReadBytes(patchPath) : SDKInterface.loadAsset(packagePath);
}
