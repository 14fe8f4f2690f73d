/*
 * Checks the loading, reference counting and unloading of asset bundles through AssetBundleUtils.
 * The constructor writes three small bundles that depend on each other, and counts reads their
 * reference counts in a fixed order. Asynchronous loads advance only as the tests step frames with
 * stepUntil.
 */
using brav.resource;
using Engine;
using Engine.Graphics;

namespace Game.Tests.core.assets;

public sealed class AssetBundleTests : AssetTest
{
    public AssetBundleTests()
    {
        // ui/a needs ui/b and c, and ui/b needs c as well, so c is reached by two ways.
        writeBundle("ui/a", "A", "ui/b", "c");
        writeBundle("ui/b", "B", "c");
        writeBundle("c", "C");
    }

    private static int[] counts() => [.. ((string[])["ui/a", "ui/b", "c"]).Select(name => AssetBundleUtils.getFAssetBundle(name).RefCount)];

    /// <summary>
    /// Names start after the platform folder, lose their extension and are lower case. A name that
    /// is wrapped onto an indented line is joined with one space.
    /// </summary>
    [Theory]
    [InlineData("Assets: x\nDependencies:\n- /x/assetbundle/android/ui/common.assetbundle\n- C:/AssetBundle/Android/font.assetbundle\n", "ui/common,font")]
    [InlineData("Dependencies:\n- /x/assetbundle/android/a long  \n  name.assetbundle\n", "a long name")]
    [InlineData("Dependencies: []\n", "")]
    [InlineData("Assets: x\n", "")]
    public void A_manifest_lists_the_dependencies_of_a_bundle(string text, string depends) =>
        Assert.Equal(depends, string.Join(',', new FAssetBundleManifest(text).depends));

    [Fact]
    public void Reference_counts_include_all_dependencies()
    {
        Assert.IsType<Node>(AssetBundleUtils.load("ui/a"));
        // c counts 2, once for ui/a itself and once through ui/b.
        Assert.Equal([1, 1, 2], counts());
        AssetBundleUtils.unLoad("ui/a");
        // One unload more than there were loads must leave the counts at 0, not below.
        AssetBundleUtils.unLoad("ui/a");
        Assert.Equal([0, 0, 0], counts());

        AssetBundleUtils.load("ui/b");
        // Only ui/a has no reference left, since loading ui/b also holds c.
        AssetBundleUtils.unLoadeUnused();
        Assert.Equal([false, true, true], ((string[])["ui/a", "ui/b", "c"]).Select(name => AssetBundleUtils.getFAssetBundle(name).isLoaded));
    }

    [Fact]
    public void Asynchronous_loads_share_one_request_and_load_dependencies_first()
    {
        // Backslashes and capitals are normalised, so both spellings find the same request. Each
        // call still counts its references, which doubles the counts to 2, 2 and 4.
        var request = AssetBundleUtils.loadAsync("UI\\A");
        Assert.Same(request, AssetBundleUtils.loadAsync("ui/a"));
        Assert.Equal([2, 2, 4], counts());
        Assert.False(request.IsDone);

        stepUntil(() => request.IsDone);
        Assert.All(AssetBundleUtils.g_activeAssetBundles.Values, bundle => Assert.True(bundle.isLoaded));
    }

    [Fact]
    public void An_abandoned_load_starts_again()
    {
        AssetBundleUtils.loadAsync("c");
        // No frame has passed since the first request. The new one must finish even so.
        AssetBundleUtils.unLoadeUnused();
        var request = AssetBundleUtils.loadAsync("c");
        stepUntil(() => request.IsDone);
    }

    [Fact]
    public void A_load_that_somebody_waits_for_survives_unloading()
    {
        var request = AssetBundleUtils.loadAsync("ui/a");
        // Unloading comes before the request has made any progress, and it must still complete.
        AssetBundleUtils.unLoadeUnused();
        stepUntil(() => request.IsDone);
    }

    [Fact]
    public void Damaged_bundles_count_as_loaded_and_missing_ones_fail()
    {
        var file = Path.Combine(folder, FAssetBundleConstants.PLATFORM_HEAD, "c.assetbundle");
        File.WriteAllBytes(file, [1, 2, 3]);

        // A damaged file gives null, one logged error and a bundle marked as loaded. The error is
        // cleared below because AssetTest.Dispose fails on leftovers.
        Assert.Null(AssetBundleUtils.load("c"));
        Assert.True(AssetBundleUtils.getFAssetBundle("c").isLoaded);
        Assert.Single(errors);
        errors.Clear();
        Assert.ThrowsAny<IOException>(() => AssetBundleUtils.load("none"));
        // A failed load must not leave an entry among the active bundles.
        Assert.DoesNotContain("none", AssetBundleUtils.g_activeAssetBundles);
    }

    [Fact]
    public void Shaders_and_scenes_are_loaded_from_their_bundles()
    {
        // Shaders are looked up in the bundle named "shaders", by their path below the shaders
        // folder and without extension.
        writeBundle("shaders", [], ("assets/resources/shaders/Effect/Ring.shader", "Effect/Ring"));
        writeBundle("scenes/battle", [], ("assets/resources/Scenes/Battle.tree", "Root"));

        Assert.Same(Shader.Ring, AssetBundleUtils.FindShader("Effect/Ring"));
        Assert.Null(AssetBundleUtils.FindShader("Effect/None"));

        AssetBundleUtils.LoadScene("Scenes/Battle");
        World.Step(0.1f);
        Assert.NotNull(World.Find("Root"));
        // The scene stays in the world although its bundle is no longer referenced.
        Assert.Equal(0, AssetBundleUtils.getFAssetBundle("scenes/battle").RefCount);
    }
}
