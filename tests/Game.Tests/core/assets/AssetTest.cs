using brav.resource;
using Engine;

/// <summary>An empty world, and a package folder to put bundles into.</summary>
public abstract class AssetTest : GameFixture, IDisposable
{
    private readonly string m_packaged = Folders.Packaged;
    protected readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    protected readonly List<string> errors = [];

    protected AssetTest()
    {
        World.Reset();
        Folders.Packaged = folder.FullName;
        Log.Written += note;
        ResourceBankConfig.isLoadFromResources = false;
        FAssetBundleAsyncLoader.Instance = new Node("core").Add<FAssetBundleAsyncLoader>();
    }

    public virtual void Dispose()
    {
        AssetBundleUtils.g_activeAssetBundles.Clear();
        AssetBundleUtils.g_asyncLoadingMap.Clear();
        AssetBundleUtils.g_shaderBundle = null;
        FAssetBundleAsyncLoader.Instance = null!;
        ResourceBankConfig.isLoadFromResources = true;
        Folders.Packaged = m_packaged;
        Log.Written -= note;
        World.Reset();
        AssetStore.Clear();
        folder.Delete(recursive: true);
        Assert.Empty(errors);
    }

    private void note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            errors.Add(text);
    }

    /// <summary>A bundle with one template, which holds one node of the given name.</summary>
    protected void writeBundle(string name, string node, params string[] depends) =>
        writeBundle(name, depends, ($"assets/resources/{name}.tree", $"{node}"));

    protected void writeBundle(string name, string[] depends, params (string name, string text)[] files)
    {
        var path = Path.Combine(folder.FullName, FAssetBundleConstants.PLATFORM_HEAD, name + ".assetbundle");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var stream = File.Create(path))
            AssetPack.Write(stream, [.. files.Select(file => (file.name, System.Text.Encoding.UTF8.GetBytes(file.text)))]);
        File.WriteAllLines(path + ".manifest", ["Bundle manifest 1", "Dependencies:", .. depends.Select(depend => $"- /build/AssetBundle/Android/{depend}.assetbundle")]);
    }

    /// <summary>Steps frames until something holds; a background read may take a few.</summary>
    protected static void stepUntil(Func<bool> done)
    {
        // A busy machine may take its time over a background read.
        for (var end = Environment.TickCount64 + 20_000; !done() && Environment.TickCount64 < end;)
        {
            World.Step(0.02f);
            Thread.Sleep(1);
        }
        Assert.True(done());
    }
}
