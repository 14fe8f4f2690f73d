using System.Numerics;
using Engine;

namespace brav.resource;

/// <summary>The logic that both pools of scene objects share.</summary>
internal static class SceneObjectQueues
{
    /// <summary>The oldest object of a path; a path that was never asked for gets an empty queue.</summary>
    public static T? take<T>(this Dictionary<string, Queue<T>> pool, string path) where T : class
    {
        if (!pool.TryGetValue(path, out var queue))
            pool.Add(path, queue = []);
        return queue.TryDequeue(out var item) ? item : null;
    }

    public static Node detached(this Node go)
    {
        go.WorldAngles = default;
        go.LocalPosition = default;
        go.LocalScale = Vector3.One;
        go.SetParent(null, keepWorldPlace: true);
        return go;
    }
}
