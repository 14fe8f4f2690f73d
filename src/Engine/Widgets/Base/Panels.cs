using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Widgets;

/// <summary>All enabled panels, the lowest first. Touches are tested in the opposite order.</summary>
internal static class Panels
{
    private static readonly List<Panel> Active = [];
    private static bool s_isSorted = true;

    public static ReadOnlySpan<Panel> InOrder
    {
        get
        {
            if (!s_isSorted)
                Active.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Placed.CompareTo(b.Placed));
            s_isSorted = true;
            return CollectionsMarshal.AsSpan(Active);
        }
    }

    public static void Add(Panel panel)
    {
        ScreenPainter.Register();
        Active.Add(panel);
        s_isSorted = false;
    }

    public static void Remove(Panel panel) => Active.Remove(panel);

    public static void MarkOrder() => s_isSorted = false;

    /// <summary>The node whose touch area lies on top at a point of the world.</summary>
    public static Node? Hit(Vector3 point)
    {
        var panels = InOrder;
        for (var i = panels.Length - 1; i >= 0; i--)
        {
            if (!panels[i].InWorld && panels[i].FinalAlpha > 0 && panels[i].Contents.Hit(point) is { } area && panels[i].Shows(point))
                return area.Node;
        }
        return null;
    }

    /// <summary>Compares the panels of two nodes: positive if the first lies above.</summary>
    public static int Compare(Node a, Node b)
    {
        return PlaceOf(a).CompareTo(PlaceOf(b));

        static int PlaceOf(Node node) => InOrder.IndexOf(Panel.Above(node)!);
    }
}
