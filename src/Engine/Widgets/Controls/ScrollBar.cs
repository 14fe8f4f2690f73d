/*
 * Links a thumb on a track with a list's scroll position, in both directions. A touch goes through
 * Follow into Value, which redraws the thumb, scrolls the view and raises the event. A position
 * reported through Show only redraws, so it neither scrolls nor raises. Both paths share the value
 * and the visible fraction, from which Draw derives the thumb's size and place.
 */
using System.Numerics;

namespace Engine.Widgets;

/// <summary>Shows and changes a list's scroll position. The widget on the node is the track. Invisible while everything fits.</summary>
public partial class ScrollBar : Component, ITouchHandler
{
    private const float ShortestThumb = 0.08f;

    private float _value;
    private float _shown = 1;
    /// <summary>
    /// Lets the first Show draw even if its result equals the initial 0 and 1.
    /// </summary>
    private bool _isThumbPlaced;
    private Action<ScrollBar>? _changed;

    /// <summary>The thumb on the track, whose length is the visible fraction.</summary>
    [Stored] public Widget? Thumb { get; set; }

    [Stored] public Direction Direction { get; set; } = Direction.Vertical;

    /// <summary>The list that is moved.</summary>
    [Stored] public ScrollView? View { get; set; }

    /// <summary>0 at the top or left end, 1 at the other.</summary>
    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value)
                return;
            _value = value;
            Draw();
            if (View is { } view)
                view.ScrollTo(Direction == Direction.Horizontal ? value : 0, Direction == Direction.Vertical ? value : 0);
            Hooks.Raise(_changed, this);
        }
    }

    public event Action<ScrollBar>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }

    public virtual void OnPress(bool isDown)
    {
        if (isDown)
            Follow();
    }

    public virtual void OnDrag(Vector2 delta) => Follow();

    /// <summary>Shows the position of a viewport within longer content.</summary>
    internal void Show(float start, float window, float content)
    {
        var spare = content - window;
        // A window of 100 at 100 in content of 500 gives 100 / 400 = 0.25, with 0.2 shown.
        var value = spare > 0 ? Math.Clamp(start / spare, 0, 1) : 0;
        var shown = content > 0 ? Math.Clamp(window / content, ShortestThumb, 1) : 1;
        if (_isThumbPlaced && _value == value && _shown == shown)
            return;
        (_value, _shown, _isThumbPlaced) = (value, shown, true);
        Draw();
    }

    private void Follow()
    {
        // A thumb as long as the track can't move, and 1 - _shown would make the divisor below 0.
        if (Node.Get<Widget>() is not { } track || Touches.Current is not { } touch || _shown >= 1)
            return;
        var area = track.Area;
        var point = (Flat.ToLocal(Node, touch.WorldPoint) - area.Min) / Vector2.Max(area.Size, Vector2.One);
        var along = Direction == Direction.Horizontal ? point.X : 1 - point.Y;
        // Centres the thumb on the touch, as the inverse of the middle in Draw: with 0.2 shown, a
        // touch at 0.3 gives (0.3 - 0.1) / 0.8 = 0.25. Within half a thumb of an end, the setter
        // clamps the result.
        Value = (along - _shown / 2) / (1 - _shown);
    }

    private void Draw()
    {
        if (Thumb is not { } thumb || Node.Get<Widget>() is not { } track)
            return;
        track.Enabled = thumb.Enabled = _shown < 1;
        var middle = _value * (1 - _shown) + _shown / 2;
        var isHorizontal = Direction == Direction.Horizontal;
        thumb.Size = isHorizontal ? new Vector2(track.Width * _shown, thumb.Height) : new Vector2(thumb.Width, track.Height * _shown);
        var point = track.Area.At(isHorizontal ? new Vector2(middle, 0.5f) : new Vector2(0.5f, 1 - middle));
        thumb.Node.WorldPosition = Node.ToWorld(new Vector3(point, 0));
    }
}
