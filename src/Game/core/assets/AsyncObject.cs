using Engine;

namespace brav.resource;

/// <summary>An object that is in the scene at once, while what belongs into it is still being loaded.</summary>
public sealed class AsyncObject
{
    private readonly Node m_objectProxy;
    private readonly AsyncLoader m_asyncLoader;

    public Action<Node>? onLoadComplete;

    public AsyncObject(string particleAssetPath)
    {
        m_objectProxy = new Node(particleAssetPath);
        m_asyncLoader = m_objectProxy.Add<AsyncLoader>();
        m_asyncLoader.Init(particleAssetPath);
        m_asyncLoader.onLoadComplete = onAsyncLoadComplete;
    }

    public void onAsyncLoadComplete(Node assetGo) => onLoadComplete?.Invoke(assetGo);

    public Node getProxy() => m_objectProxy;

    public bool isLoaded() => m_asyncLoader.isLoaded;
}
