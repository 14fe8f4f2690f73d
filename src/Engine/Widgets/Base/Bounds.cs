using System.Numerics;

namespace Engine.Widgets;

/// <summary>Measures the bounds of the widgets in a subtree.</summary>
public static class Bounds
{
    /// <summary>The rectangle around all widgets on a node and below, in the node's own space.</summary>
    public static Area Of(Node node, bool withInactive = true) => Of(node, node, withInactive);

    /// <summary>The rectangle around all widgets on a node and below, in the space of another node.</summary>
    public static Area Of(Node node, Node space, bool withInactive = true)
    {
        if (!Matrix4x4.Invert(space.WorldMatrix, out var toSpace))
            return Area.Empty;
        return Measure(node, toSpace, withInactive, isTop: true);
    }

    private static Area Measure(Node node, in Matrix4x4 toSpace, bool withInactive, bool isTop)
    {
        if (!withInactive && !(isTop || node.Active))
            return Area.Empty;
        // Of a clipped list only its viewport counts.
        if (!isTop && node.Get<Panel>() is { Clips: true } panel)
            return panel.Region.Through(node.WorldMatrix * toSpace);
        var area = Area.Empty;
        foreach (var component in node.Components)
            if (component is Widget { Enabled: true } widget)
                area = area.With(widget.Area.Through(node.WorldMatrix * toSpace));
        for (var i = 0; i < node.ChildCount; i++)
            area = area.With(Measure(node.GetChild(i)!, toSpace, withInactive, isTop: false));
        return area;
    }
}
