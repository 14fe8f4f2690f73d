namespace Engine;

/// <summary>Computes a node's local position from other nodes.</summary>
internal interface IPlacer
{
    void Place();
}

// A node may follow others, as an anchored widget does. It is marked dirty when they move and recomputes its position
// when that is read, so that a move is visible within the same call.
public sealed partial class Node
{
    private IPlacer? _placer;
    private List<Node>? _followers;
    private bool _placeStale;
    private bool _placing;

    internal IPlacer? Placer
    {
        get => _placer;
        set
        {
            _placer = value;
            MarkPlaceStale();
        }
    }

    internal void AddFollower(Node node)
    {
        _followers ??= [];
        if (!_followers.Contains(node))
            _followers.Add(node);
    }

    internal void MarkPlaceStale()
    {
        if (_placer == null || _placeStale)
            return;
        _placeStale = true;
        MarkMoved();
    }

    /// <summary>Marks the followers dirty after a change that they depend on, such as this node's size.</summary>
    internal void TellFollowers()
    {
        if (_followers == null)
            return;
        for (var i = _followers.Count - 1; i >= 0; i--)
        {
            if (_followers[i].Alive)
                _followers[i].MarkPlaceStale();
            else
                _followers.RemoveAt(i);
        }
    }

    internal void UpdatePlace()
    {
        if (!_placeStale || _placing)
            return;
        _placeStale = false;
        _placing = true;
        _placer?.Place();
        _placing = false;
        // Every node that was read on the way is clean now, so that its next move notifies again.
        _ = WorldMatrix;
    }
}
