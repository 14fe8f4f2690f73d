using brav.resource;
using Engine;

namespace Game.Tests.ui.framework.components;

/// <summary>Large pictures are loaded from bundles, which are reference counted.</summary>
public sealed class FUITextureTests : AssetTest
{
    private readonly FUITexture picture;

    public FUITextureTests()
    {
        picture = new Node("Picture").Add<FUITexture>();
        foreach (var name in (string[])["a", "b"])
            writeBundle(name, [], ($"assets/resources/{name}.texture", ".: size=8 shape=ring"));
        writeBundle("text", "No picture");
    }

    private static string held() =>
        string.Concat(((string[])["a", "b", "text"]).Select(name => AssetBundleUtils.getFAssetBundle(name).RefCount));

    [Fact]
    public void Only_the_path_that_was_set_last_is_shown_and_referenced()
    {
        picture.assetPath = "a";
        picture.assetPath = "a";
        Assert.Equal("100", held());
        picture.assetPath = "b";
        picture.assetPath = "a";
        Assert.Equal(("210", ""), (held(), picture.assetPath));
        stepUntil(() => held() == "100");
        Assert.Equal(("a", true), (picture.assetPath, picture.mainTexture != null));

        // Switches back to the shown picture while another one is loading.
        picture.assetPath = "b";
        picture.assetPath = "a";
        stepUntil(() => held() == "100");
        Assert.NotNull(picture.mainTexture);
    }

    [Fact]
    public void A_hidden_picture_releases_its_bundle_and_loads_it_again_when_shown()
    {
        picture.assetPath = "a";
        stepUntil(() => picture.mainTexture != null);
        picture.assetPath = "b";
        picture.assetPath = "a";
        picture.assetPath = "b";
        picture.Enabled = false;
        Assert.Equal(("000", null), (held(), picture.mainTexture));
        picture.Enabled = true;
        stepUntil(() => picture.mainTexture != null);
        Assert.Equal(("010", "b"), (held(), picture.assetPath));

        picture.Node.Active = false;
        picture.assetPath = "a";
        Assert.Equal("000", held());
        picture.Node.Active = true;
        stepUntil(() => picture.mainTexture != null);
        Assert.Equal("100", held());
    }

    [Theory]
    [InlineData("text")]
    [InlineData("none")]
    public void An_asset_that_is_missing_or_not_a_picture_shows_nothing(string path)
    {
        picture.assetPath = "a";
        stepUntil(() => picture.mainTexture != null);
        picture.assetPath = path;
        stepUntil(() => picture.assetPath == path);
        Assert.Equal(("000", null), (held(), picture.mainTexture));
        picture.assetPath = "a";
        picture.applyTexture();
        Assert.Null(picture.mainTexture);
        stepUntil(() => picture.mainTexture != null);
        Assert.Equal("100", held());
    }
}
