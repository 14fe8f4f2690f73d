namespace Engine;

/// <summary>
/// A node of the scene tree, which holds both the 3D world and the widgets. Everything takes effect inside the call:
/// activity, callbacks, order of children, transforms. Calls on a destroyed node do nothing.
/// </summary>
public sealed partial class Node
{
    private readonly List<Node> _children = [];
    private string _name;
    private bool _active = true;

    public Node(string name = "", Node? parent = null)
    {
        _name = name;
        if (parent.IsAlive())
        {
            Parent = parent;
            parent._children.Add(this);
            ActiveInTree = parent.ActiveInTree;
        }
        else
        {
            World.Roots.Add(this);
            ActiveInTree = true;
        }
    }

    internal bool Alive { get; private set; } = true;

    /// <summary>It may contain spaces, brackets and slashes.</summary>
    public string Name
    {
        get => _name;
        set
        {
            if (_name == value)
                return;
            _name = value;
            s_searchEpoch++;
        }
    }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => _children;
    public int ChildCount => _children.Count;

    /// <summary>The render layer; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    /// <summary>A short label to find single objects by, such as the main light.</summary>
    public string Tag { get; set; } = "";

    /// <summary>Survives the loading of another scene.</summary>
    public bool Persistent { get; set; }

    /// <summary>The node's own flag.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (!Alive || _active == value)
                return;
            _active = value;
            RefreshActivity();
        }
    }

    /// <summary>True if the node and all its ancestors are active.</summary>
    public bool ActiveInTree { get; private set; }

    public Node? GetChild(int index) => (uint)index < (uint)_children.Count ? _children[index] : null;

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (!Alive)
                return;
            var siblings = Siblings;
            value = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[value] == this)
                return;
            siblings.Remove(this);
            siblings.Insert(value, this);
            s_searchEpoch++;
        }
    }

    /// <summary>Moves the node under another one, or to the top, keeping its local or its world transform.</summary>
    public void SetParent(Node? parent, bool keepWorldPlace = false)
    {
        if (!Alive || parent == Parent || parent is { Alive: false } || (parent != null && parent.IsBelow(this)))
            return;
        var place = keepWorldPlace ? WorldPlace : default;
        Siblings.Remove(this);
        ForgetFound(Parent);
        Parent = parent;
        Siblings.Add(this);
        MarkMoved();
        if (keepWorldPlace)
            WorldPlace = place;
        RefreshActivity();
        NotifyReparented();
    }

    /// <summary>Moves the node under another one and resets its local transform.</summary>
    public void Attach(Node? parent)
    {
        SetParent(parent);
        SetLocalPlace(Place.Identity);
    }

    public bool IsBelow(Node ancestor)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == ancestor)
                return true;
        return false;
    }

    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayerBelow(layer);
    }

    /// <summary>Removes and destroys the subtree.</summary>
    public void Destroy()
    {
        if (!Alive)
            return;
        Siblings.Remove(this);
        Retire();
        Parent = null;
    }

    public void DestroyChildren()
    {
        while (_children.Count > 0)
            _children[^1].Destroy();
    }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";

    private List<Node> Siblings => Parent?._children ?? World.Roots;

    private void Retire()
    {
        Alive = false;
        ActiveInTree = false;
        foreach (var component in _components)
            component.Retire();
        // A callback may still have changed the list.
        while (_children.Count > 0)
        {
            var child = _children[^1];
            _children.RemoveAt(_children.Count - 1);
            child.Retire();
            child.Parent = null;
        }
    }

    private void NotifyReparented()
    {
        foreach (var component in _components)
            component.TellReparented();
        foreach (var child in _children)
            child.NotifyReparented();
    }

    /// <summary>
    /// Recomputes which descendants are active, then runs the callbacks, parents first. Callbacks may change the tree,
    /// so they run over a copy and each component checks its own state again.
    /// </summary>
    private void RefreshActivity()
    {
        var active = _active && Alive && (Parent?.ActiveInTree ?? !_isTemplate);
        if (active == ActiveInTree)
            return;
        var affected = Pools.Components.Rent();
        SpreadActivity(active, affected);
        if (active)
            foreach (var component in affected)
                component.Create();
        foreach (var component in affected)
        {
            component.UpdateState();
            if (!component.Node.ActiveInTree)
                component.StopTasks();
        }
        Pools.Components.Return(affected);
    }

    private void SpreadActivity(bool parentActive, List<Component> affected)
    {
        var active = parentActive && _active;
        if (active == ActiveInTree)
            return;
        ActiveInTree = active;
        affected.AddRange(_components);
        foreach (var child in _children)
            child.SpreadActivity(active, affected);
    }
}
