using Engine;

namespace brav.resource;

/// <summary>The pooled scene objects of a battle. New ones exist at once and get their content later.</summary>
[RegisterControl(typeof(Battle))]
public sealed class SceneObjectResourcePoolControl(Battle owner) : BattleControlBase(owner)
{
    private readonly Dictionary<string, Queue<SceneObjectResourcePoolItem>> m_resourcePool = [];

    /// <summary>Also those that are in use or still dying out.</summary>
    private readonly List<Node> m_created = [];

    public Node get(string path) => m_resourcePool.take(path)?.go.detached() ?? newOne(path);

    /// <summary>Returns an object to the pool unchanged; the caller hides it.</summary>
    public void release(Node go, Action<Node>? resetFunc = null)
    {
        var item = go.Get<SceneObjectResourcePoolItem>()!;
        resetFunc?.Invoke(go);
        m_resourcePool[item.resourcePath].Enqueue(item);
    }

    public override void close()
    {
        foreach (Node go in m_created)
            go.Destroy();
        m_created.Clear();
        m_resourcePool.Clear();
    }

    private Node newOne(string path)
    {
        var go = getOwner().resourceControl.loadAsync(path).getProxy();
        var item = go.Add<SceneObjectResourcePoolItem>();
        item.resourcePath = path;
        item.go = go;
        item.putAway = () => release(go, static go => go.Active = false);
        m_created.Add(go);
        return go;
    }
}

/// <summary>Records which asset a pooled object was created from.</summary>
public sealed class SceneObjectResourcePoolItem : Component
{
    public string resourcePath;
    public Node go;

    /// <summary>Hides the object and releases it to its pool.</summary>
    public Action putAway;
}
