using Engine;

namespace brav.resource;

/// <summary>Loads bundles over several frames, dependencies first.</summary>
public sealed class FAssetBundleAsyncLoader : Component
{
    public static FAssetBundleAsyncLoader Instance;

    private readonly HashSet<FAssetBundle> m_loadingMap = [];

    public bool hasRequest(FAssetBundle fassetBundle) => m_loadingMap.Contains(fassetBundle);

    public void pushRequest(FAssetBundle fassetBundle) => Run(loadTree(buildTree(fassetBundle)));

    /// <summary>Cancels all loads; a cancelled bundle loads again when it is next requested.</summary>
    public void GarbageCollect()
    {
        StopTasks();
        m_loadingMap.Clear();
    }

    /// <summary>Returns the dependencies level by level; the bundle itself comes last.</summary>
    private static LinkedList<LinkedList<FAssetBundle>> buildTree(FAssetBundle bundle)
    {
        var levels = new LinkedList<LinkedList<FAssetBundle>>();
        var current = levels.AddFirst(new LinkedList<FAssetBundle>([bundle]));
        while (current != null)
        {
            LinkedListNode<LinkedList<FAssetBundle>>? next = null;
            foreach (var depend in current.Value.SelectMany(user => user.depends))
                (next ??= levels.AddFirst(new LinkedList<FAssetBundle>())).Value.AddFirst(depend);
            current = next;
        }
        return levels;
    }

    private IEnumerator<Wait> loadTree(LinkedList<LinkedList<FAssetBundle>> levels)
    {
        foreach (var level in levels)
        {
            foreach (var bundle in level)
            {
                if (bundle.isLoaded || !m_loadingMap.Add(bundle))
                    continue;
                Run(load(bundle));
            }
            while (!level.All(bundle => bundle.isLoaded))
                yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> load(FAssetBundle bundle)
    {
        var request = AssetPack.OpenAsync(bundle.file);
        yield return Wait.For(request);
        // A synchronous load may have been quicker.
        if (bundle.isLoaded)
            request.Pack?.Close();
        else
            bundle.onAsyncLoadingFInish(request.Pack);
        m_loadingMap.Remove(bundle);
    }
}
