using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Stage;

namespace Engine.Widgets;

/// <summary>
/// The widgets, 3D models and touch areas of one panel, in drawing order. They are collected
/// again lazily after something was shown, hidden, reparented or given another depth.
/// </summary>
internal sealed class PanelContents(Panel panel)
{
    private readonly List<Item> _items = [];
    private readonly List<Spot> _spots = [];
    private readonly List<long> _drawn = [];
    private readonly List<long> _touched = [];
    private bool _isStale = true;
    private int _treeEpoch;

    /// <summary>A widget, or a renderer that is drawn with the nearest widget above it.</summary>
    /// <param name="Above">The index of the nearest widget above, whose alpha this one inherits; -1 for none.</param>
    public record struct Item(Widget? Widget, Renderer? Figure, int Above, float Alpha);

    private readonly record struct Spot(TouchArea Area, int Widget);

    /// <summary>In tree order, so that parents come before the widgets that inherit their alpha.</summary>
    public Span<Item> Items => CollectionsMarshal.AsSpan(_items);

    /// <summary>The enabled items, as indices into <see cref="Items"/>, bottom first.</summary>
    public int DrawnCount => _drawn.Count;
    public int DrawnAt(int position) => (int)_drawn[position];

    public void MarkStale() => _isStale = true;

    public void Update()
    {
        if (!_isStale && _treeEpoch == Node.OrderEpoch)
            return;
        _isStale = false;
        _treeEpoch = Node.OrderEpoch;
        _items.Clear();
        _spots.Clear();
        _drawn.Clear();
        _touched.Clear();
        Collect(panel.Node, -1, 0);
        _drawn.Sort();
        _touched.Sort();
    }

    /// <summary>The topmost touch area at a point of the world.</summary>
    public TouchArea? Hit(Vector3 point)
    {
        Update();
        for (var i = _touched.Count - 1; i >= 0; i--)
        {
            var area = _spots[(int)_touched[i]].Area;
            if (area.IsActiveAndEnabled && area.Contains(point) && Fading.Above(area.Node) > 0)
                return area;
        }
        return null;
    }

    private void Collect(Node node, int above, int depth)
    {
        var widgetAbove = above;
        foreach (var component in node.Components)
        {
            (component as PanelMember)?.JoinContents(panel);
            if (component is Widget widget)
            {
                if (above == widgetAbove)
                    (above, depth) = (_items.Count, widget.Depth);
                if (widget.Enabled)
                    _drawn.Add(Key(widget.Depth, _items.Count));
                _items.Add(new Item(widget, null, widgetAbove, 1));
            }
            else if (component is Renderer { Enabled: true } figure && !panel.InWorld)
            {
                figure.Panel = panel;
                _drawn.Add(Key(depth, _items.Count));
                _items.Add(new Item(null, figure, above, 1));
            }
            else if (component is TouchArea { Enabled: true } area)
                _spots.Add(new Spot(area, above));
        }
        for (var i = _spots.Count - 1; i >= 0 && _spots[i].Area.Node == node; i--)
            _touched.Add(Key(depth, i));
        for (var i = 0; i < node.ChildCount; i++)
            if (node.GetChild(i) is { ActiveInTree: true } child && !StartsPanel(child))
                Collect(child, above, depth);
    }

    private static bool StartsPanel(Node node)
    {
        foreach (var component in node.Components)
            if (component is Panel { Enabled: true })
                return true;
        return false;
    }

    /// <summary>Sorts by depth, then by tree order; the low half is the index in the tree.</summary>
    private static long Key(int depth, int place) => ((long)depth << 32) | (uint)place;
}
