using Engine;
using Engine.Graphics;
using Engine.Widgets;

/// <summary>
/// Shows a large texture by its asset path, and holds it only while it is shown. A path can be set at any time; the
/// texture appears once it is loaded.
/// </summary>
public sealed partial class FUITexture : Picture
{
    [Stored("path")] private string mTextureAssetPath = "";

    /// <summary>The template's placeholder, shown until the texture has loaded.</summary>
    [Stored("preview")] private Texture? mPreviewTexture;

    /// <summary>The paths that are being loaded, the oldest first.</summary>
    private readonly LinkedList<string> mLoadingPaths = [];

    /// <summary>The blend mode; a name containing "Premultiplied" selects premultiplied alpha.</summary>
    [Stored] public string shader = "Unlit/Transparent Colored";

    /// <summary>The current texture's path. Setting it loads another texture, which replaces this one once it has loaded.</summary>
    public string assetPath
    {
        get => mTextureAssetPath;
        set
        {
            if (value == newestPath)
                return;
            if (IsActiveAndEnabled)
                Run(load(value));
            else
                mTextureAssetPath = value;
        }
    }

    public Texture? mainTexture
    {
        get => Texture;
        set => Texture = value;
    }

    private string newestPath => mLoadingPaths.Last?.Value ?? mTextureAssetPath;

    public bool premultipliedAlpha => shader.Contains("Premultiplied");

    protected override QuadStyle Style => premultipliedAlpha ? QuadStyle.Premultiplied : QuadStyle.Normal;

    /// <summary>Releases the texture; the path stays.</summary>
    public void unloadTexture()
    {
        if (mainTexture != null && mainTexture != mPreviewTexture && mTextureAssetPath.Length > 0)
            ResourceBank.getInstance().UnloadSafePath(mTextureAssetPath);
        mainTexture = null;
    }

    /// <summary>Loads the texture synchronously.</summary>
    public void applyTexture()
    {
        unloadTexture();
        mainTexture = ResourceBank.getInstance().tryLoad<Texture>(mTextureAssetPath, out _);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (mPreviewTexture != null)
            mainTexture = mPreviewTexture;
        if (mTextureAssetPath.Length > 0)
            Run(load(mTextureAssetPath));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopTasks();
        unloadTexture();
        mTextureAssetPath = newestPath;
        while (mLoadingPaths.First != null)
            abandonOldest();
    }

    private IEnumerator<Wait> load(string path)
    {
        var request = ResourceAsyncRequest.tryStart(path);
        var entry = mLoadingPaths.AddLast(path);
        yield return Wait.For(request);
        if (entry.List == null)
            yield break;
        // An earlier request that takes longer must not replace this one.
        while (mLoadingPaths.First != entry)
            abandonOldest();
        mLoadingPaths.RemoveFirst();
        unloadTexture();
        mTextureAssetPath = path;
        mainTexture = request.asset as Texture;
        if (mainTexture == null)
            ResourceBank.getInstance().UnloadSafePath(path);
    }

    private void abandonOldest()
    {
        ResourceBank.getInstance().UnloadSafePath(mLoadingPaths.First!.Value);
        mLoadingPaths.RemoveFirst();
    }
}
