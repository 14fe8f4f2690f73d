namespace Engine.Widgets;

public enum Sorting
{
    /// <summary>As the children stand in the tree.</summary>
    None,
    ByName,
}

/// <summary>
/// Places the children of its node, at once and only when told. Hidden children take no room unless they are asked to.
/// </summary>
public abstract partial class Arrangement : Component, IArranged
{
    private readonly List<Node> _placed = [];

    [Stored] public Sorting Sorting { get; set; }

    /// <summary>Keeps the room of hidden children free.</summary>
    [Stored] public bool KeepsHidden { get; set; }

    /// <summary>The children that the last arrangement placed, in its order.</summary>
    public IReadOnlyList<Node> Placed => _placed;

    public void Reposition()
    {
        _placed.Clear();
        for (var i = 0; i < Node.ChildCount; i++)
            if (Node.GetChild(i) is { } child && (child.Active || KeepsHidden))
                _placed.Add(child);
        if (Sorting == Sorting.ByName)
            _placed.Sort(NameOrder.Instance);
        Arrange(_placed);
    }

    void IArranged.Arrange() => Reposition();

    protected abstract void Arrange(List<Node> children);
}
