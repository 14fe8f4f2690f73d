namespace Engine;

public sealed partial class Node
{
    /// <summary>Incremented when a search could give another result: after a rename or a reordering of children.</summary>
    private static int s_searchEpoch;

    /// <summary>Changes whenever children anywhere may have been reordered.</summary>
    internal static int OrderEpoch => s_searchEpoch;

    private Dictionary<string, Node>? _found;
    private int _foundEpoch;

    /// <summary>
    /// Returns the first node at a path below this one, including inactive ones, or null.
    /// Names may contain slashes themselves; a trailing slash is ignored.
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

    /// <summary>Returns the first node with a name below this one: a direct child first, then depth first.</summary>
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

    /// <summary>Invalidates cached searches after a descendant was removed.</summary>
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
