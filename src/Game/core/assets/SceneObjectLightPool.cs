using Engine;

namespace brav.resource;

/// <summary>Objects made from templates, kept for the whole run under one inactive root.</summary>
public static class SceneObjectLightPool
{
    private static readonly Dictionary<string, Queue<SceneObjectLightPoolItem>> m_goPool = [];
    private static Node? m_poolGoRoot;

    private static Node poolRoot => m_poolGoRoot.IsAlive()
        ? m_poolGoRoot
        : m_poolGoRoot = new Node(nameof(SceneObjectLightPool)) { Active = false, Persistent = true };

    public static Node get(string path) => m_goPool.take(path)?.Node.detached() ?? newOne(path);

    public static void release(Node go, Action<Node>? resetFunc = null)
    {
        var item = go.Get<SceneObjectLightPoolItem>()!;
        resetFunc?.Invoke(go);
        go.SetParent(poolRoot);
        m_goPool[item.templatePath].Enqueue(item);
    }

    public static void clear()
    {
        m_goPool.Clear();
        m_poolGoRoot?.Destroy();
        m_poolGoRoot = null;
    }

    private static Node newOne(string path)
    {
        var container = new Node(path);
        var asset = ResourceBank.getInstance().LoadResource(path.Replace('\\', '/'));
        (asset as Node)?.Clone(container).SetLocalPlace(Place.Identity);
        container.Add<SceneObjectLightPoolItem>().templatePath = path;
        return container;
    }
}

/// <summary>Records which template a pooled object was created from.</summary>
public sealed class SceneObjectLightPoolItem : Component
{
    public string templatePath;
}
