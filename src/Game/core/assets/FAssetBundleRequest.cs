using Engine;

namespace brav.resource;

/// <summary>Is pending until its bundle is loaded.</summary>
public sealed class FAssetBundleRequest(FAssetBundle bundle) : IPending
{
    public FAssetBundle? fassetbundle = bundle;

    public FAssetBundle? Current => fassetbundle;

    public bool IsDone => fassetbundle == null || fassetbundle.isLoaded;

    public void Reset() => fassetbundle = null;
}
