using Engine;

namespace brav.ui;

/// <summary>Sits on the root of a screen's template and names the screen's class.</summary>
public sealed partial class UIDataLoader : Component
{
    /// <summary>The full name, with namespaces.</summary>
    [Stored(Main = true)] public string typename = "";

    /// <summary>Adds the screen's component to this node, which deactivates the node.</summary>
    public UIBaseData? loadUIData()
    {
        if (ComponentKind.OfClass(typename)?.Make() is UIBaseData window)
            return Node.Add(window);
        Node.Destroy();
        debuger.assert(false, "can not find ui data " + typename);
        return null;
    }
}
