/*
 * Covers the ways to get assets above the bundle level: ResourceBank, AsyncObject placeholders,
 * the pool of light scene objects, and ParticleReaper. ResourceBankConfig.isLoadFromResources
 * chooses between bundles and built-in resources; AssetTest sets it to bundles, and tests switch
 * it before they load. Frames are stepped by hand, so loading and timing advance only when a test
 * says so.
 */
using brav.resource;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace Game.Tests.core.assets;

public sealed class ResourceBankTests : AssetTest
{
    private static ResourceBank bank => ResourceBank.getInstance();

    [Fact]
    public void The_configuration_selects_bundles_or_built_in_resources()
    {
        writeBundle("ui/window", "Title");

        // The path handed back is the normalised bundle name, and Unload needs that one to release
        // the reference.
        Assert.IsType<Node>(bank.LoadResource("UI\\Window", out var path));
        Assert.Equal(("ui/window", 1), (path, AssetBundleUtils.getFAssetBundle(path).RefCount));
        bank.Unload(path);
        Assert.Equal(0, AssetBundleUtils.getFAssetBundle(path).RefCount);

        ResourceBankConfig.isLoadFromResources = true;
        var missing = (Node)bank.LoadResource("UI\\Other", out path);
        Assert.Equal(("Error Asset!", "UI\\Other"), (missing.Name, path));
        bank.UnloadSafePath(path);
    }

    /// <summary>Such as the music of a floor, or a part of a hero's clothes.</summary>
    [Fact]
    public void What_is_missing_or_of_another_type_is_left_out()
    {
        writeBundle("ui/window", "Title");
        writeBundle("ui/half", "Title");
        // Only the bundle file goes; its manifest stays, so the bundle is known but cannot be
        // read.
        File.Delete(AssetBundleUtils.getFAssetBundle("ui/half").file);
        Assert.Null(bank.tryLoad<Node>("none", out _));
        Assert.Null(bank.tryLoad<Node>("ui/half", out _));
        Assert.Null(bank.tryLoad<Texture>("ui/window", out _));
        // The window was loaded before its type was found wrong, so its reference must have been
        // given back.
        Assert.Equal(0, AssetBundleUtils.getFAssetBundle("ui/window").RefCount);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Loaded_content_is_attached_to_its_placeholder_once_that_is_active(bool fromResources)
    {
        ResourceBankConfig.isLoadFromResources = fromResources;
        // The effect in this bundle does not start by itself, so the emission checked at the end
        // has to be started by the loading code.
        writeBundle("effects/fire", [], ("assets/resources/effects/fire.tree", ".: particles burst=5 startsbyitself=0"));
        if (fromResources)
        {
            File.WriteAllText(Path.Combine(folder, "fire.tree"), ".: particles burst=5");
            AssetStore.AddFolder(folder);
        }
        Node? content = null;
        // The content is caught in the callback, to show that the node reported is the one placed
        // under the placeholder.
        var asked = new AsyncObject(fromResources ? "Fire" : "Effects/Fire") { onLoadComplete = node => content = node };

        // Hiding the placeholder interrupts loading.
        runFrame(0.02f);
        asked.getProxy().Active = false;
        runFrame(0.02f);
        Assert.False(asked.isLoaded());
        asked.getProxy().Active = true;
        stepUntil(asked.isLoaded);

        Assert.Same(asked.getProxy(), content!.Parent);
        Assert.True(content.Get<ParticleSystem>()!.IsEmitting);
    }

    [Fact]
    public void A_missing_asset_loads_a_placeholder_and_one_of_the_wrong_type_fails()
    {
        ResourceBankConfig.isLoadFromResources = true;
        File.WriteAllText(Path.Combine(folder, "table.bytes"), "rows");
        AssetStore.AddFolder(folder);
        var missing = new AsyncObject("none");
        var wrong = new AsyncObject("table");
        stepUntil(missing.isLoaded);

        Assert.Equal("Error Asset!", missing.getProxy().Children[0].Name);
        stepUntil(() => errors.Count > 0);
        Assert.False(wrong.isLoaded());
        Assert.Contains("错误的资源 路径 table 类型 RawAsset", Assert.Single(errors));
        errors.Clear();
    }

    [Fact]
    public void Pooled_objects_are_reused_oldest_first_and_reset()
    {
        writeBundle("a", "A");
        var (first, second) = (SceneObjectLightPool.get("a"), SceneObjectLightPool.get("a"));
        // The changed position, scale and angles must be gone when the node comes out of the pool
        // again.
        first.LocalPosition = first.LocalScale = first.LocalAngles = new(3, 4, 5);
        SceneObjectLightPool.release(first);
        SceneObjectLightPool.release(second);
        Assert.False(first.ActiveInTree);

        // first was released before second, so it is returned first. second remains in the pool,
        // and clear destroys it.
        Assert.Same(first, SceneObjectLightPool.get("a"));
        Assert.Equal(Place.Identity, new Place(first.LocalPosition, first.LocalRotation, first.LocalScale));
        Assert.True(first.ActiveInTree);
        SceneObjectLightPool.clear();
        Assert.False(second.IsAlive());
    }

    [Fact]
    public void A_reaper_ends_emission_before_it_calls_back()
    {
        var effect = new Node("effect");
        // The system loops, so its emission does not run out before the reaper stops it.
        var system = effect.Add(new ParticleSystem { Loop = true, Rate = 10, Lifetime = 0.1f });
        var finished = 0;
        // Emission ends after 0.5 seconds, at frame 5 of 0.1 seconds each. The callback follows 1
        // second later, at frame 15, and does not repeat up to frame 20.
        ParticleReaper.Attach(effect, 0.5f, 1, () => { finished++; effect.Active = false; });
        for (var frame = 1; frame <= 20; frame++)
        {
            World.Step(0.1f);
            Assert.Equal(frame < 5, system.IsEmitting);
            Assert.Equal(frame < 15 ? 0 : 1, finished);
        }
        Assert.False(effect.Get<ParticleReaper>()!.Enabled);

        effect.Active = true;
        ParticleReaper.Attach(effect, 0.1f, 0.1f, () => finished++);
        // Switching the node off cancels the pending reaper. Two steps of a second would be more
        // than enough for its callback, yet the count stays 1.
        effect.Active = false;
        effect.Active = true;
        World.Step(1);
        World.Step(1);
        Assert.Equal(1, finished);
    }
}
