using Engine;

namespace brav.resource;

/// <summary>A node that is in the scene at once, while its content is still being loaded.</summary>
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
