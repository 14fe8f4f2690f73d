using Engine;

namespace brav.ui;

/// <summary>Stands on the root of a screen's template and tells which class the screen is of.</summary>
public sealed partial class UIDataLoader : Component
{
    /// <summary>With its namespaces.</summary>
    [Stored(Main = true)] public string typename = "";

    /// <summary>Puts the screen's component beside this one; that makes the node inactive.</summary>
    public UIBaseData? loadUIData()
    {
        if (ComponentKind.OfClass(typename)?.Make() is UIBaseData window)
            return Node.Add(window);
        Node.Destroy();
        debuger.assert(false, "can not find ui data " + typename);
        return null;
    }
}
