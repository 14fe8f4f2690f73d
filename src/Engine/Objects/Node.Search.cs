namespace Engine;

public sealed partial class Node
{
    /// <summary>Grows when a search could find another node than before: a new name or another order of children.</summary>
    private static int s_searchEpoch;

    /// <summary>Another one than before when children anywhere may stand in another order.</summary>
    internal static int OrderEpoch => s_searchEpoch;

    private Dictionary<string, Node>? _found;
    private int _foundEpoch;

    /// <summary>
    /// The first node at a path of names below this one, inactive ones included, or null.
    /// Names may hold slashes themselves; one at the end of the path doesn't matter.
    /// </summary>
    public Node? Find(string path)
    {
        if (_found != null && _foundEpoch == s_searchEpoch && _found.TryGetValue(path, out var known) && known.IsAlive())
            return known;
        var node = Search(_children, path.AsSpan().TrimEnd('/'));
        if (node == null)
            return null;
        if (_found == null || _foundEpoch != s_searchEpoch)
        {
            _found = [];
            _foundEpoch = s_searchEpoch;
        }
        _found[path] = node;
        return node;
    }

    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>The first node of a name below this one: a direct child first, then depth first.</summary>
    public Node? FindBelow(string name)
    {
        if (name.Length == 0)
            return null;
        foreach (var child in _children)
            if (child._name == name)
                return child;
        foreach (var child in _children)
            if (child.FindBelow(name) is { } match)
                return match;
        return null;
    }

    /// <summary>Something left this node: its old path leads to another one now, or to none.</summary>
    private static void ForgetFound(Node? node)
    {
        for (; node != null; node = node.Parent)
            node._found?.Clear();
    }

    internal static Node? Search(List<Node> nodes, ReadOnlySpan<char> path)
    {
        if (path.IsEmpty)
            return null;
        foreach (var node in nodes)
        {
            if (!path.StartsWith(node._name, StringComparison.Ordinal))
                continue;
            var rest = path[node._name.Length..];
            if (rest.IsEmpty)
                return node;
            if (rest[0] == '/' && Search(node._children, rest[1..]) is { } match)
                return match;
        }
        return null;
    }
}
