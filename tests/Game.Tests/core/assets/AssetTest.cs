/*
 * Prepares a test for loading from bundles, writes bundle files with their manifests, and collects
 * logged errors. A test that expects errors must clear the list before it ends, because Dispose
 * fails on what remains.
 */
using brav.resource;
using Engine;

/// <summary>The base of tests that load assets from bundles.</summary>
public abstract class AssetTest : GameFixture
{
    protected readonly List<string> errors = [];

    protected AssetTest()
    {
        Log.Written += note;
        ResourceBankConfig.isLoadFromResources = false;
        // Asynchronous loads need this component in the world, so it is made anew for each test.
        FAssetBundleAsyncLoader.Instance = new Node("core").Add<FAssetBundleAsyncLoader>();
    }

    public override void Dispose()
    {
        // The base goes first so that errors logged while it cleans up are still noted. The log
        // handler is removed before the check, because a failed check would otherwise leave it
        // attached.
        base.Dispose();
        Log.Written -= note;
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
        var path = Path.Combine(folder, FAssetBundleConstants.PLATFORM_HEAD, name + ".assetbundle");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var stream = File.Create(path))
            AssetPack.Write(stream, [.. files.Select(file => (file.name, System.Text.Encoding.UTF8.GetBytes(file.text)))]);
        // Dependencies are written as full build paths, from which the manifest reader has to
        // extract the bundle names.
        File.WriteAllText(path + ".manifest", "Dependencies:\n" + string.Concat(depends.Select(depend => $"- /build/AssetBundle/Android/{depend}.assetbundle\n")));
    }
}
