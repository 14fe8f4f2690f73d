using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// A value from 0 to 1, shown by how much of a sprite is filled. With a touch area it can be set by hand, without one
/// it's a progress bar. Only changes by hand are told, so that code may write the value as often as it likes.
/// </summary>
public partial class Slider : Component, ITouchHandler
{
    [Stored("value")] private float _value;
    private Action<Slider>? _changed, _dragEnded;

    /// <summary>The sprite that fills up: the one on the node, unless it's set.</summary>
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

    /// <summary>Comes when the value is changed by hand. It is a set: adding a handler twice counts once.</summary>
    public event Action<Slider>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }

    /// <summary>Comes when the finger lets go, wherever that is.</summary>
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
