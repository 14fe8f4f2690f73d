using System.Numerics;

namespace Engine.Widgets;

public enum Clipping
{
    None,
    /// <summary>Nothing shows or can be touched outside the region; it fades out towards the edges.</summary>
    Soft,
}

/// <summary>
/// Draws the widgets below it, up to the next panel, in the order of their depth. Panels are ordered by their own depth
/// over the whole screen; of two with one depth the one whose depth was set last lies on top.
/// </summary>
public sealed partial class Panel : Component
{
    private static long s_placed;

    private int _depth;
    private Clipping _clipping;
    private Vector2 _center;
    private Vector2 _size;
    private Vector2 _clipOffset;
    private Vector2 _softness;

    internal static int Epoch { get; private set; } = 1;

    /// <summary>Orders panels of equal depth by when their depth was set.</summary>
    internal long Placed { get; private set; } = ++s_placed;

    internal readonly PanelContents Contents;

    public Panel() => Contents = new PanelContents(this);

    [Stored]
    public int Depth
    {
        get => _depth;
        set
        {
            if (_depth == value && Placed == s_placed)
                return;
            _depth = value;
            Placed = ++s_placed;
            Panels.MarkOrder();
        }
    }

    [Stored] public float Alpha { get; set; } = 1;

    /// <summary>The widgets are rendered by the world's cameras and take no touches.</summary>
    [Stored] public bool InWorld { get; set; }

    [Stored]
    public Clipping Clipping
    {
        get => _clipping;
        set
        {
            if (_clipping == value)
                return;
            _clipping = value;
            MarkRegion();
        }
    }

    /// <summary>The centre of the clip region before scrolling.</summary>
    [Stored]
    public Vector2 ClipCenter
    {
        get => _center;
        set => Set(ref _center, value);
    }

    [Stored]
    public Vector2 ClipSize
    {
        get => _size;
        set => Set(ref _size, value);
    }

    /// <summary>How far the region has been moved. A scroll view moves it against the node, so that it stays in place.</summary>
    [Stored]
    public Vector2 ClipOffset
    {
        get => _clipOffset;
        set => Set(ref _clipOffset, value);
    }

    /// <summary>The width of the border over which the content fades out.</summary>
    [Stored]
    public Vector2 Softness
    {
        get => _softness;
        set => Set(ref _softness, value);
    }

    public bool Clips => _clipping != Clipping.None;

    /// <summary>The width of the clip region, or of the screen when the panel doesn't clip.</summary>
    public float Width => ViewSize.X;
    public float Height => ViewSize.Y;
    public Vector2 ViewSize => Clips && _size != Vector2.Zero ? _size : Screen.Size;

    /// <summary>What can be seen, in the space of the node: the scrolled clip region or the screen.</summary>
    public Area Region => Area.Centred(Clips ? _center + _clipOffset : Vector2.Zero, ViewSize);

    /// <summary>The alpha multiplied by that of all widgets and panels above.</summary>
    public float FinalAlpha => Fading.Above(Node);

    /// <summary>Returns the move that would bring content inside the region; zero if it is inside.</summary>
    public Vector2 MoveInside(Area content)
    {
        var region = Region;
        return content.MoveInto(new Area(region.Min + _softness, region.Max - _softness));
    }

    /// <summary>Returns false if this panel or one above clips a world point.</summary>
    public bool Shows(Vector3 worldPoint)
    {
        for (var panel = this; panel != null; panel = panel.Node.Parent == null ? null : Above(panel.Node.Parent))
            if (panel.Clips && !panel.Region.Contains(Flat.ToLocal(panel.Node, worldPoint)))
                return false;
        return true;
    }

    /// <summary>The nearest panel on a node or above.</summary>
    internal static Panel? Above(Node node)
    {
        for (var above = node; above != null; above = above.Parent)
            if (above.Get<Panel>() is { Enabled: true } panel)
                return panel;
        return null;
    }

    protected override void OnEnabled() => Join(true);
    protected override void OnDisabled() => Join(false);
    protected override void OnReparented() => Epoch++;

    private void Join(bool on)
    {
        Epoch++;
        Contents.MarkStale();
        if (Node.Parent != null)
            Above(Node.Parent)?.Contents.MarkStale();
        if (on)
            Panels.Add(this);
        else
            Panels.Remove(this);
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkRegion();
    }

    private void MarkRegion() => Node?.TellFollowers();
}
