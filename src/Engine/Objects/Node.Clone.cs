namespace Engine;

public sealed partial class Node
{
    private readonly bool _isTemplate;

    /// <summary>Only set while the subtree of this node is being copied.</summary>
    internal Node? CopyInMaking;

    private Node(string name, bool isTemplate)
    {
        _name = name;
        _isTemplate = isTemplate;
    }

    /// <summary>The path of the template that this node is the root of; empty for other nodes.</summary>
    public string TemplatePath { get; internal set; } = "";

    /// <summary>Returns a detached node that is never active, as a prototype for clones.</summary>
    public static Node NewTemplate(string name) => new(name, isTemplate: true);

    /// <summary>
    /// Clones the subtree in its current state: activity, transforms and stored fields. References inside
    /// the subtree point into the copy. Callbacks that code bound are not copied.
    /// </summary>
    public Node Clone(Node? parent = null)
    {
        if (!Alive || parent is { Alive: false })
            return NewDead(_name);
        var copy = CopyNodes();
        CopyFields();
        copy.Parent = parent;
        copy.Siblings.Add(copy);
        copy.RefreshActivity();
        return copy;
    }

    private Node CopyNodes()
    {
        var copy = new Node(_name, isTemplate: false)
        {
            _active = _active,
            _position = _position,
            _rotation = _rotation,
            _angles = _angles,
            _anglesKnown = _anglesKnown,
            _scale = _scale,
            Layer = Layer,
            Tag = Tag,
            TemplatePath = TemplatePath,
        };
        CopyInMaking = copy;
        if (_components.Length > 0)
            copy._components = CopyComponents(copy);
        copy._children.Capacity = _children.Count;
        foreach (var child in _children)
        {
            var childCopy = child.CopyNodes();
            childCopy.Parent = copy;
            copy._children.Add(childCopy);
        }
        return copy;
    }

    private Component[] CopyComponents(Node copy)
    {
        var copies = new Component[_components.Length];
        var count = 0;
        foreach (var component in _components)
        {
            if (component.MakeAnother() is not { } another)
                continue;
            another.Node = copy;
            component.CopyInMaking = another;
            copies[count++] = another;
        }
        return count == copies.Length ? copies : copies[..count];
    }

    private void CopyFields()
    {
        foreach (var component in _components)
            component.CopyInMaking?.TakeOver(component);
        foreach (var child in _children)
            child.CopyFields();
        // References to this subtree may come from anywhere in it, so the marks are only cleared after the walk.
        if (CopyInMaking!.Parent == null)
            ForgetCopies();
    }

    private void ForgetCopies()
    {
        CopyInMaking = null;
        foreach (var component in _components)
            component.CopyInMaking = null;
        foreach (var child in _children)
            child.ForgetCopies();
    }
}
