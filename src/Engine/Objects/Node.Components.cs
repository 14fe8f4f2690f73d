namespace Engine;

public sealed partial class Node
{
    private Component[] _components = [];

    public ReadOnlySpan<Component> Components => _components;

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds the component; its callbacks run before this returns.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Node = this;
        if (!Alive)
        {
            component.Alive = false;
            return component;
        }
        _components = [.. _components, component];
        component.UpdateState();
        // A disabled component is still created.
        component.Create();
        return component;
    }

    /// <summary>Returns the first component of this or a derived type on this node, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T match)
                return match;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Returns the first component of a type on this node or below, depth first, or null.</summary>
    public T? GetBelow<T>(bool withInactive = true) where T : class
    {
        if (!withInactive && !ActiveInTree)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
            if (child.GetBelow<T>(withInactive) is { } match)
                return match;
        return null;
    }

    /// <summary>Returns the nearest component of a type on this node or above, or null.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } match)
                return match;
        return null;
    }

    /// <summary>Appends all components of a type on this node.</summary>
    public void GetAll<T>(List<T> into) where T : class
    {
        foreach (var component in _components)
            if (component is T match)
                into.Add(match);
    }

    /// <summary>Appends all components of a type on this node and below, in tree order.</summary>
    public void GetAllBelow<T>(List<T> into, bool withInactive = true) where T : class
    {
        if (!withInactive && !ActiveInTree)
            return;
        GetAll(into);
        foreach (var child in _children)
            child.GetAllBelow(into, withInactive);
    }

    internal void RemoveComponent(Component component)
    {
        var index = Array.IndexOf(_components, component);
        if (index >= 0)
            _components = [.. _components.AsSpan(0, index), .. _components.AsSpan(index + 1)];
    }
}
