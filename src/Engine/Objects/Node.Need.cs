using Engine.Templates;

namespace Engine;

public sealed partial class Node
{
    /// <summary>
    /// Returns the node at a path that must exist. If it doesn't, that is reported and a destroyed node is returned, on which
    /// every call is harmless.
    /// </summary>
    public Node Need(string path)
    {
        if (Find(path) is { } node)
            return node;
        if (Alive)
            MissingParts.Report(this, path, nameof(Node));
        return NewDead(path);
    }

    /// <summary>Returns the component on the node at a path, or on this node; as with <see cref="Need(string)"/> it is never null.</summary>
    public T Need<T>(string path = "") where T : Component, new()
    {
        var component = path.Length == 0 ? Get<T>() : Find(path)?.Get<T>();
        if (component != null)
            return component;
        if (Alive)
            MissingParts.Report(this, path, typeof(T).Name);
        return NewDead(path).Add<T>();
    }

    private static Node NewDead(string name) => new(name, isTemplate: false) { Alive = false };
}
