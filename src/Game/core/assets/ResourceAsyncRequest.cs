using Engine;

namespace brav.resource;

/// <summary>An asset that is being loaded, from the built-in resources or from a bundle.</summary>
public sealed class ResourceAsyncRequest : IPending
{
    private static readonly ResourceAsyncRequest s_nothing = new();

    private readonly AssetRequest? m_res_request;
    private readonly FAssetBundleRequest? m_ab_request;

    public ResourceAsyncRequest(string assetPath)
    {
        if (ResourceBankConfig.isLoadFromResources)
            m_res_request = AssetStore.LoadAsync(assetPath);
        else
            m_ab_request = AssetBundleUtils.loadAsync(assetPath);
    }

    private ResourceAsyncRequest() { }

    /// <summary>Starts to load an asset. If its bundle is missing, which is logged once, the request ends at once without an asset.</summary>
    public static ResourceAsyncRequest tryStart(string assetPath) =>
        ResourceBank.getInstance().hasBundle(assetPath) ? new ResourceAsyncRequest(assetPath) : s_nothing;

    public bool IsDone => m_res_request?.IsDone ?? m_ab_request?.IsDone ?? true;

    /// <summary>The built-in resource's request or the bundle.</summary>
    public object? Current => m_res_request ?? (object?)m_ab_request?.Current;

    public bool IsAssetReady => m_ab_request == null || m_ab_request.fassetbundle is { IsAssetReady: true };

    public object? asset => m_res_request != null ? m_res_request.Asset : m_ab_request?.fassetbundle?.asset;

    public IEnumerator<Wait> asyncLoadAsset() =>
        m_ab_request?.fassetbundle?.asyncLoadAsset() ?? Enumerable.Empty<Wait>().GetEnumerator();

    public void Reset() => m_ab_request?.Reset();
}
