using System.Numerics;

namespace Engine.Widgets;

public enum Movement { Vertical, Horizontal, Both, None }

public enum DragEffect
{
    /// <summary>The content stops with the finger.</summary>
    None,
    /// <summary>It glides on and stops at its end.</summary>
    Momentum,
    /// <summary>It can be dragged past its end, and springs back.</summary>
    MomentumAndSpring,
}

/// <summary>
/// Scrolls the content of the clipping panel on its node. The node moves and the clip region moves against it, so that
/// the viewport stays where it is.
/// </summary>
public partial class ScrollView : Component, ITouchHandler, ILateFrameStep
{
    private const float Friction = 4;
    private const float SpringStrength = 13;
    private const float WheelStep = 120;
    private const float StandstillSpeed = 4;

    private Area _bounds;
    private bool _areBoundsKnown;
    private Vector2 _draggedThisFrame;
    private Vector2? _springTarget;
    private float _springStrength;
    private WrapGrid? _wrapGrid;
    private Action<ScrollView>? _dragStarted, _dragEnded, _moved, _stopped;

    [Stored] public Movement Movement { get; set; }
    [Stored] public DragEffect DragEffect { get; set; } = DragEffect.MomentumAndSpring;

    /// <summary>Keeps the content from leaving the viewport.</summary>
    [Stored] public bool Restricts { get; set; } = true;

    /// <summary>Content that fits into the viewport can't be dragged.</summary>
    [Stored] public bool RestsIfFits { get; set; } = true;

    /// <summary>Where short content lies in the viewport after a reset.</summary>
    [Stored] public Vector2 ContentPivot { get; set; } = Pivots.TopLeft;

    [Stored] public ScrollBar? HorizontalBar { get; set; }
    [Stored] public ScrollBar? VerticalBar { get; set; }

    public event Action<ScrollView>? DragStarted { add => _dragStarted = Hooks.Add(_dragStarted, value); remove => _dragStarted = Hooks.Remove(_dragStarted, value); }
    public event Action<ScrollView>? DragEnded { add => _dragEnded = Hooks.Add(_dragEnded, value); remove => _dragEnded = Hooks.Remove(_dragEnded, value); }
    public event Action<ScrollView>? Moved { add => _moved = Hooks.Add(_moved, value); remove => _moved = Hooks.Remove(_moved, value); }
    public event Action<ScrollView>? Stopped { add => _stopped = Hooks.Add(_stopped, value); remove => _stopped = Hooks.Remove(_stopped, value); }

    public Panel? Panel => Node.Get<Panel>();
    public bool IsPressed { get; private set; }
    public bool IsDragging { get; private set; }

    /// <summary>The speed at which the content glides, in units a second.</summary>
    public Vector2 Momentum { get; set; }

    public bool MovesHorizontally => Movement is Movement.Horizontal or Movement.Both;
    public bool MovesVertically => Movement is Movement.Vertical or Movement.Both;

    /// <summary>The content's bounds in the node's space. Cached until <see cref="ForgetBounds"/>.</summary>
    public Area Content
    {
        get
        {
            if (!_areBoundsKnown)
                _bounds = WrapGrid is { Enabled: true } grid ? grid.Content : ContentBounds();
            _areBoundsKnown = true;
            return _bounds;
        }
    }

    /// <summary>Whether the content is larger than the viewport.</summary>
    public bool HasMore
    {
        get
        {
            var room = Panel?.ViewSize ?? Screen.Size;
            return (MovesHorizontally && Content.Width > room.X + 1) || (MovesVertically && Content.Height > room.Y + 1);
        }
    }

    private WrapGrid? WrapGrid => _wrapGrid.IsAlive() ? _wrapGrid : _wrapGrid = Node.GetBelow<WrapGrid>();

    public void ForgetBounds() => _areBoundsKnown = false;

    /// <summary>Scrolls the content. A recycling grid fills its rows before this returns.</summary>
    public void MoveBy(Vector2 way)
    {
        if (way == Vector2.Zero)
            return;
        Node.LocalPosition += new Vector3(way, 0);
        if (Panel is { } panel)
            panel.ClipOffset -= way;
        if (WrapGrid is { Enabled: true } grid)
            grid.Wrap();
        UpdateBars();
        Hooks.Raise(_moved, this);
    }

    /// <summary>Back to the start, at rest.</summary>
    public void ResetPosition()
    {
        ForgetBounds();
        ScrollTo(ContentPivot.X, 1 - ContentPivot.Y);
    }

    /// <summary>Scrolls to a fraction of the content: 0 is its left or upper end, 1 the right or lower one.</summary>
    public void ScrollTo(float x, float y)
    {
        Halt();
        if (Content.IsEmpty || Panel is not { } panel)
            return;
        var window = Inner(panel);
        var spare = Content.Size - window.Size;
        var lowest = Content.Min + new Vector2(spare.X * x, spare.Y * (1 - y));
        MoveBy(AlongMovement(window.Min - lowest));
    }

    /// <summary>Lets the node glide to a position.</summary>
    public void SpringTo(Vector2 position, float strength = SpringStrength)
    {
        _springTarget = position;
        _springStrength = strength;
        Momentum = Vector2.Zero;
    }

    public void StopSpring() => _springTarget = null;

    /// <summary>Stops all movement.</summary>
    public void Halt()
    {
        StopSpring();
        Momentum = Vector2.Zero;
    }

    /// <summary>Moves content that has left the viewport back into it; returns false if it hadn't.</summary>
    public bool Restrict(bool instantly)
    {
        if (Panel is not { } panel)
            return false;
        var way = AlongMovement(Content.MoveInto(Inner(panel)));
        if (way.LengthSquared() < 0.1f)
            return false;
        Momentum = Vector2.Zero;
        if (instantly)
            MoveBy(way);
        else
            SpringTo(Position + way);
        return true;
    }

    public virtual void OnPress(bool isDown)
    {
        IsPressed = isDown;
        if (isDown)
        {
            ForgetBounds();
            Halt();
            return;
        }
        if (Restricts)
            Restrict(instantly: DragEffect == DragEffect.None);
        if (!IsDragging)
            return;
        IsDragging = false;
        Hooks.Raise(_dragEnded, this);
    }

    public virtual void OnDrag(Vector2 delta)
    {
        if (!IsActiveAndEnabled || (RestsIfFits && !HasMore))
            return;
        if (!IsDragging)
        {
            IsDragging = true;
            Touches.Current?.TakeDrag();
            Hooks.Raise(_dragStarted, this);
        }
        var way = AlongMovement(delta);
        _draggedThisFrame += way;
        var isOutside = Panel is { } panel && Content.MoveInto(Inner(panel)).LengthSquared() > 1;
        MoveBy(isOutside && DragEffect == DragEffect.MomentumAndSpring ? way / 2 : way);
        if (Restricts && DragEffect != DragEffect.MomentumAndSpring)
            Restrict(instantly: true);
    }

    public virtual void OnScroll(float amount)
    {
        ForgetBounds();
        if (!IsActiveAndEnabled || !HasMore)
            return;
        StopSpring();
        var isSideways = MovesHorizontally && !MovesVertically;
        Momentum -= new Vector2(isSideways ? -amount : 0, isSideways ? 0 : amount) * WheelStep * Friction;
    }

    void ILateFrameStep.OnLateFrame()
    {
        UpdateBars(); // new content of another length needn't have moved
        var seconds = World.Delta;
        if (seconds <= 0)
            return;
        if (IsPressed)
            MeasureDrag(seconds);
        else if (_springTarget is { } target)
            Spring(target, seconds);
        else if (Momentum != Vector2.Zero)
            Glide(seconds);
    }

    protected override void OnDisabled()
    {
        IsPressed = IsDragging = false;
        Halt();
    }

    private Vector2 Position => new(Node.LocalPosition.X, Node.LocalPosition.Y);

    private void MeasureDrag(float seconds)
    {
        var speed = _draggedThisFrame / seconds;
        _draggedThisFrame = Vector2.Zero;
        if (DragEffect != DragEffect.None)
            Momentum = Vector2.Lerp(Momentum, speed, 1 - MathF.Exp(-25 * seconds));
    }

    private void Spring(Vector2 target, float seconds)
    {
        var way = target - Position;
        if (way.LengthSquared() < 0.25f)
        {
            _springTarget = null;
            MoveBy(way);
            Hooks.Raise(_stopped, this);
            return;
        }
        MoveBy(way * (1 - MathF.Exp(-_springStrength * seconds)));
    }

    private void Glide(float seconds)
    {
        var kept = MathF.Exp(-Friction * seconds);
        MoveBy(AlongMovement(Momentum * (1 - kept) / Friction));
        Momentum *= kept;
        if (Restricts && Restrict(instantly: DragEffect != DragEffect.MomentumAndSpring))
            return;
        if (Momentum.LengthSquared() > StandstillSpeed * StandstillSpeed)
            return;
        Momentum = Vector2.Zero;
        Hooks.Raise(_stopped, this);
    }

    private void UpdateBars()
    {
        if ((HorizontalBar == null && VerticalBar == null) || Panel is not { } panel)
            return;
        var window = Inner(panel);
        HorizontalBar?.Show(window.Min.X - Content.Min.X, window.Width, Content.Width);
        VerticalBar?.Show(Content.Max.Y - window.Max.Y, window.Height, Content.Height);
    }

    private Vector2 AlongMovement(Vector2 way) => new(MovesHorizontally ? way.X : 0, MovesVertically ? way.Y : 0);

    private static Area Inner(Panel panel) => new(panel.Region.Min + panel.Softness, panel.Region.Max - panel.Softness);

    private Area ContentBounds()
    {
        var area = Area.Empty;
        for (var i = 0; i < Node.ChildCount; i++)
            if (Node.GetChild(i) is { Active: true } child)
                area = area.With(Bounds.Of(child, Node, withInactive: false));
        return area;
    }
}
