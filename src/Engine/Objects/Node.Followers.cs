namespace Engine;

/// <summary>Works out a node's local position from other nodes.</summary>
internal interface IPlacer
{
    void Place();
}

// A node may follow others, as an anchored widget does. It is told when they move and works out its position
// when somebody reads it, so that a move is seen within the same call.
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

    /// <summary>Something about this node changed that its followers stand on, such as its size.</summary>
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
        // Whoever was read on the way counts as known from now on, so that its next move is told.
        _ = WorldMatrix;
    }
}
