using Engine;
using static brav.debuger;

namespace brav.resource;

/// <summary>
/// Puts a copy of an asset under its own node as soon as it is loaded. Disabling it pauses that, and enabling resumes.
/// </summary>
public sealed class AsyncLoader : Component, IFrameStep
{
    private string m_assetPath;
    private Node? m_assetGo;
    private bool m_isLoading;
    private ResourceAsyncRequest m_request;

    public Action<Node>? onLoadComplete;
    public bool isLoaded;

    public void Init(string assetPath)
    {
        isLoaded = false;
        m_isLoading = false;
        m_assetPath = assetPath;
        m_request = ResourceAsyncRequest.tryStart(assetPath);
    }

    public void Init()
    {
        if (!m_isLoading)
            Run(load());
    }

    public void OnFrame()
    {
        if (!m_assetGo.IsAlive())
            Init();
    }

    protected override void OnDisabled()
    {
        StopTasks();
        m_isLoading = false;
    }

    private IEnumerator<Wait> load()
    {
        m_isLoading = true;
        yield return Wait.For(m_request);
        if (!m_request.IsAssetReady)
            yield return Wait.For(Run(m_request.asyncLoadAsset()));
        m_assetGo = create(m_request.asset);
        m_assetGo.SetLocalPlace(Place.Identity);
        ParticleUtils.ClearEmiitedParticles(m_assetGo);
        onLoadComplete?.Invoke(m_assetGo);
        isLoaded = true;
    }

    private Node create(object? asset)
    {
        if (asset == null)
        {
            Log.WarningOnce($"There is no asset '{m_assetPath}'.");
            return new Node(ResourceBank.ERROR_ASSET, Node);
        }
        assert(asset is Node, $"错误的资源 路径 {m_assetPath} 类型 {asset.GetType().Name}");
        // Below its parent from the start: its components begin at once, such as a sound that is heard from there.
        return ((Node)asset).Clone(Node);
    }
}
