namespace Engine.Widgets;

public enum Sorting
{
    /// <summary>In tree order.</summary>
    None,
    ByName,
}

/// <summary>
/// Lays out the children of its node, immediately and only on request. Hidden children take no space by default.
/// </summary>
public abstract partial class Arrangement : Component, IArranged
{
    private readonly List<Node> _placed = [];

    [Stored] public Sorting Sorting { get; set; }

    /// <summary>Reserves space for hidden children.</summary>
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
