using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>
/// A rectangle with a colour on a node. By itself it draws nothing: it fades what lies below it, carries a size,
/// and can block touches. Setting what is already set costs nothing.
/// </summary>
public partial class Widget : PanelMember
{
    [Stored("size")] private Vector2 _size = new(100, 100);
    private Vector2 _pivot = Pivots.Center;
    private Color _color = Color.White;
    private int _depth;
    private QuadList? _quads;
    private int _drawnVersion = -1;

    /// <summary>Incremented by each change that affects the widget's own quads.</summary>
    internal int Version { get; private set; }

    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    public Vector2 Size
    {
        get
        {
            UpdateSize();
            return _size;
        }
        set => Resize(Vector2.Max(value, Vector2.Zero));
    }

    /// <summary>The node's position within the widget, as a fraction of its size; see <see cref="Pivots"/>.</summary>
    [Stored]
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            _pivot = value;
            MarkResized();
        }
    }

    /// <summary>The order among the widgets of a panel; of two with one depth the later one in the tree lies on top.</summary>
    [Stored]
    public int Depth
    {
        get => _depth;
        set
        {
            if (_depth == value)
                return;
            _depth = value;
            MarkOrder();
        }
    }

    [Stored]
    public Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    /// <summary>The colour's alpha; it also fades all widgets below this one.</summary>
    public float Alpha
    {
        get => _color.A;
        set => Color = _color with { A = value };
    }

    /// <summary>The alpha multiplied by that of all widgets and panels above.</summary>
    public float FinalAlpha => Alpha * Fading.Above(Node);

    /// <summary>The rectangle in the space of the node.</summary>
    public Area Area
    {
        get
        {
            var size = Size;
            var min = -_pivot * size;
            return new Area(min, min + size);
        }
    }

    public Vector3 WorldCenter => Node.ToWorld(new Vector3(Area.Center, 0));

    /// <summary>The size as it was last set or computed.</summary>
    protected Vector2 OwnSize => _size;

    /// <summary>Updates a size that is derived from something else, such as anchors or a text.</summary>
    protected virtual void UpdateSize() => Node?.UpdatePlace();

    protected void Resize(Vector2 size)
    {
        if (_size == size)
            return;
        _size = size;
        MarkResized();
    }

    /// <summary>Builds the widget's quads in its own space. They are cached until the widget changes.</summary>
    protected internal virtual void Draw(QuadList quads) { }

    /// <summary>Adds the widget to a draw list.</summary>
    /// <param name="alpha">The alpha inherited from the widgets and panels above.</param>
    internal virtual void Show(DrawList list, float alpha, float pixelsPerUnit)
    {
        // Reading the transform first updates anchored sizes.
        ref readonly var place = ref Node.WorldMatrix;
        _quads ??= new QuadList();
        if (_drawnVersion != Version || _quads.PixelsPerUnit != pixelsPerUnit || IsStale)
        {
            _quads.Clear();
            _quads.PixelsPerUnit = pixelsPerUnit;
            Draw(_quads);
            _drawnVersion = Version;
        }
        _quads.Show(list, place, alpha);
    }

    protected void MarkChanged() => Version++;

    /// <summary>Sets a field that affects the quads, unless the value is unchanged.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    /// <summary>Whether something outside the widget has invalidated its cached quads.</summary>
    internal virtual bool IsStale => false;

    /// <summary>Notes that the rectangle has changed, or will have when it is next read.</summary>
    protected void MarkResized()
    {
        MarkChanged();
        if (Node == null)
            return;
        Node.MarkPlaceStale();
        Node.TellFollowers();
    }
}

/// <summary>The usual pivots.</summary>
public static class Pivots
{
    public static readonly Vector2 TopLeft = new(0, 1);
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Center = new(0.5f, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0);
    public static readonly Vector2 Bottom = new(0.5f, 0);
    public static readonly Vector2 BottomRight = new(1, 0);
}
