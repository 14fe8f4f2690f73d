using Engine;
using Engine.Graphics;
using Engine.Widgets;

/// <summary>
/// Shows a large picture by its asset path, and holds it only as long as it is shown. A path can be set at any time; the
/// picture comes when it's loaded.
/// </summary>
public sealed partial class FUITexture : Picture
{
    [Stored("path")] private string mTextureAssetPath = "";

    /// <summary>Shows until the picture of the path is there. It belongs to the template.</summary>
    [Stored("preview")] private Texture? mPreviewTexture;

    /// <summary>The paths that are on their way, the oldest first.</summary>
    private readonly LinkedList<string> mLoadingPaths = [];

    /// <summary>How the picture is laid over what lies below; a name with "Premultiplied" stands for colours that have their alpha in them.</summary>
    [Stored] public string shader = "Unlit/Transparent Colored";

    /// <summary>What is shown now. Setting it loads another picture, which takes the place of this one when it's there.</summary>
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

    /// <summary>Gives the picture back; the path stays.</summary>
    public void unloadTexture()
    {
        if (mainTexture != null && mainTexture != mPreviewTexture && mTextureAssetPath.Length > 0)
            ResourceBank.getInstance().UnloadSafePath(mTextureAssetPath);
        mainTexture = null;
    }

    /// <summary>Loads the picture of the path while the caller waits.</summary>
    public void applyTexture()
    {
        unloadTexture();
        show(ResourceBank.getInstance().LoadResource(mTextureAssetPath));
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
        var request = new ResourceAsyncRequest(path);
        var entry = mLoadingPaths.AddLast(path);
        yield return Wait.For(request);
        if (entry.List == null)
            yield break;
        // One that was asked for earlier and takes longer must not show up later.
        while (mLoadingPaths.First != entry)
            abandonOldest();
        mLoadingPaths.RemoveFirst();
        unloadTexture();
        mTextureAssetPath = path;
        show(request.asset);
    }

    private void show(object? asset)
    {
        mainTexture = asset as Texture;
        if (mainTexture == null)
            ResourceBank.getInstance().UnloadSafePath(mTextureAssetPath);
    }

    private void abandonOldest()
    {
        ResourceBank.getInstance().UnloadSafePath(mLoadingPaths.First!.Value);
        mLoadingPaths.RemoveFirst();
    }
}
