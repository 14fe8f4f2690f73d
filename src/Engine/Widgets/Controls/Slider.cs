using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// A value in [0, 1], shown as a sprite's fill. With a touch area the player can set it; without one
/// it is a progress bar. Only the player's changes raise events, so code may write the value as often as it likes.
/// </summary>
public partial class Slider : Component, ITouchHandler
{
    [Stored("value")] private float _value;
    private Action<Slider>? _changed, _dragEnded;

    /// <summary>The sprite that is filled; by default the one on the node.</summary>
    [Stored] public Sprite? Bar { get; set; }

    /// <summary>Moves along with the value.</summary>
    [Stored] public Node? Thumb { get; set; }

    [Stored] public Direction Direction { get; set; }

    /// <summary>How many steps there are between the ends; 0 for none.</summary>
    [Stored] public int Steps { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            value = Snap(Math.Clamp(value, 0, 1));
            if (_value == value)
                return;
            _value = value;
            Show();
        }
    }

    /// <summary>Raised when the player changes the value. Adding a handler twice counts once.</summary>
    public event Action<Slider>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }

    /// <summary>Raised when the finger is lifted, wherever that is.</summary>
    public event Action<Slider>? DragEnded { add => _dragEnded = Hooks.Add(_dragEnded, value); remove => _dragEnded = Hooks.Remove(_dragEnded, value); }

    public virtual void OnPress(bool isDown)
    {
        if (isDown)
            Follow();
        else
            Hooks.Raise(_dragEnded, this);
    }

    public virtual void OnDrag(Vector2 delta)
    {
        Touches.Current?.TakeDrag();
        Follow();
    }

    protected override void OnCreated() => Show();

    private void Follow()
    {
        if ((Bar ?? Node.Get<Widget>()) is not { } track || Touches.Current is not { } touch)
            return;
        var area = track.Area;
        var point = (Flat.ToLocal(track.Node, touch.WorldPoint) - area.Min) / Vector2.Max(area.Size, Vector2.One);
        var old = _value;
        Value = Direction == Direction.Horizontal ? point.X : point.Y;
        if (_value != old)
            Hooks.Raise(_changed, this);
    }

    private float Snap(float value) => Steps > 0 ? MathF.Round(value * Steps) / Steps : value;

    private void Show()
    {
        if (Node == null)
            return;
        var bar = Bar ?? Node.Get<Sprite>();
        if (bar != null)
            bar.Fill = _value;
        if (Thumb == null || (bar ?? Node.Get<Widget>()) is not { } track)
            return;
        var share = Direction == Direction.Horizontal ? new Vector2(_value, 0.5f) : new Vector2(0.5f, _value);
        Thumb.WorldPosition = track.Node.ToWorld(new Vector3(track.Area.At(share), 0));
    }
}
