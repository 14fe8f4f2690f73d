using System.Numerics;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// Dispatches finger, mouse and key input to the nodes that it hits. All handlers run inside the call. They may
/// close screens, destroy the node they sit on, or hand the touch to another node.
/// </summary>
public static class Touches
{
    /// <summary>The mouse is a touch that stays when its button is up.</summary>
    public const int Mouse = 0;

    private const double DoubleClickTime = 0.35;

    private static readonly List<Touch> Active = [];
    private static Node? s_selected;
    private static double s_lastClickAt;
    private static Press? s_lastPress;

    /// <summary>The touch whose event is being handled; null outside of handlers.</summary>
    public static Touch? Current { get; set; }

    /// <summary>Where anything was touched last, in units of the screen.</summary>
    public static Vector2 LastPosition { get; private set; }
    public static Vector3 LastWorldPoint => Screen.ToWorld(LastPosition);

    public static Node? LastClicked { get; private set; }

    /// <summary>Enables multi-touch; otherwise a touch has to end before the next begins.</summary>
    public static bool Several { get; set; } = true;

    /// <summary>The node with the keyboard focus. Touching another node takes it away.</summary>
    public static Node? Selected
    {
        get => s_selected.IsAlive() ? s_selected : null;
        set => Select(Current, value);
    }

    /// <summary>The node that a touch at a point of the screen would reach.</summary>
    public static Node? NodeAt(Vector2 position) => Panels.Hit(Screen.ToWorld(position));

    /// <summary>Whether something on a higher panel takes the touches at a node's place.</summary>
    public static bool IsCovered(Node node) =>
        Panels.Hit(node.WorldPosition) is { } top && Panels.Compare(top, node) > 0;

    public static Touch? Find(int id)
    {
        foreach (var touch in Active)
            if (touch.Id == id)
                return touch;
        return null;
    }

    public static void Press(int id, Vector2 position)
    {
        if (!Several && Active.Exists(touch => touch.IsDown && touch.Id != id))
            return;
        var touch = Find(id) ?? Add(id);
        if (touch.IsDown)
            return;
        Locate(touch, position);
        Press(touch, touch.Current, Key.None);
    }

    /// <summary>Presses a node at a point in world space, for a key that stands for it.</summary>
    public static Touch PressOn(int id, Node node, Vector3 point, Key key)
    {
        var touch = Find(id) ?? Add(id);
        touch.Position = LastPosition = Screen.FromWorld(point);
        if (!touch.IsDown)
            Press(touch, node, key);
        return touch;
    }

    /// <summary>Call it in every frame, moved or not: what lies under the touch may have changed.</summary>
    public static void Move(int id, Vector2 position)
    {
        var touch = Find(id);
        if (touch == null)
        {
            if (id != Mouse)
                return;
            touch = Add(id);
        }
        var turn = touch.Turn;
        var delta = position - touch.Position;
        touch.Travel += delta;
        Locate(touch, position);
        if (touch.IsDown && touch.Turn == turn && delta != Vector2.Zero)
            Drag(touch, delta);
    }

    public static void Release(int id)
    {
        var touch = Find(id);
        if (touch is not { IsDown: true })
            return;
        touch.IsDown = false;
        if (s_lastPress is { } last && last.TouchId == id)
            s_lastPress = last with { Position = touch.Position };
        var turn = touch.Turn;
        Locate(touch, touch.Position);
        if (touch.IsDragging && touch.Turn == turn)
            Drop(touch);
        if (touch.Turn == turn)
        {
            var isClick = touch.IsClick;
            Release(touch);
            if (isClick && touch.Turn == turn)
                Click(touch, touch.Current);
        }
        if (touch.Turn == turn)
            touch.End();
        if (id != Mouse && !touch.IsDown)
            Active.Remove(touch);
    }

    /// <summary>Cancels all touches, as when the window loses the focus.</summary>
    public static void ReleaseAll()
    {
        while (Active.Find(static touch => touch.IsDown) is { } touch)
            Cancel(touch.Id);
    }

    /// <summary>Ends a touch over nothing: its node gets the release, but no click or drop.</summary>
    public static void Cancel(int id)
    {
        if (Find(id) is not { } touch)
            return;
        touch.IsCancelled = true;
        Release(id);
        touch.IsCancelled = false;
    }

    /// <summary>The mouse wheel was turned.</summary>
    public static void Scroll(float amount)
    {
        var touch = Find(Mouse);
        Send(touch, touch?.Current, amount, static (handler, a) => handler.OnScroll(a));
    }

    /// <summary>A text was confirmed on a node.</summary>
    public static void Submit(Node node) => Send(Current, node, 0, static (handler, _) => handler.OnSubmit());

    /// <summary>Clears all state, for a new world.</summary>
    public static void Reset()
    {
        Active.Clear();
        Current = null;
        s_lastPress = null;
        LastClicked = s_selected = null;
        LastPosition = Vector2.Zero;
        s_lastClickAt = double.NegativeInfinity;
        Several = true;
    }

    internal static void TakeOver(Touch touch, HandOverAs how)
    {
        if (how == HandOverAs.Click)
        {
            var turn = touch.Turn;
            Release(touch);
            if (touch.Turn == turn)
                Click(touch, touch.Pressed);
            if (touch.Turn == turn)
                touch.End();
            return;
        }
        touch.IsDown = true;
        TellPress(touch);
        if (touch.IsDown)
            StartDrag(touch);
    }

    internal static void Release(Touch touch) =>
        Send(touch, touch.Pressed, false, static (handler, down) => handler.OnPress(down), captured: true);

    private static Touch Add(int id)
    {
        var touch = new Touch(id);
        Active.Add(touch);
        return touch;
    }

    private static void Press(Touch touch, Node? node, Key key)
    {
        touch.IsDown = true;
        var press = new Press(touch.Id, node, key, touch.Position, World.Now);
        if (s_lastPress is { } last && node?.Get<RepeatGuard>()?.Refuses(press, last) == true)
            node = null;
        s_lastPress = press;
        touch.Begin(node);
        Select(touch, node);
        if (touch.Pressed == node)
            TellPress(touch);
    }

    private static void TellPress(Touch touch)
    {
        touch.Hearers.Clear();
        if (touch.Pressed is not { } node)
            return;
        foreach (var component in node.Components)
            if (component is ITouchHandler && component.Enabled)
                touch.Hearers.Add(component);
        Send(touch, node, true, static (handler, down) => handler.OnPress(down));
    }

    private static void Select(Touch? touch, Node? node)
    {
        if (s_selected == node)
            return;
        var old = s_selected;
        s_selected = node;
        Send(touch, old, false, static (handler, on) => handler.OnSelect(on), captured: true);
        if (s_selected == node)
            Send(touch, node, true, static (handler, on) => handler.OnSelect(on));
    }

    private static void Drag(Touch touch, Vector2 delta)
    {
        if (!touch.IsDragging)
        {
            if (touch.Travel.LengthSquared() <= Touch.DragThreshold * Touch.DragThreshold)
                return;
            StartDrag(touch);
        }
        if (touch.IsDragging)
            Send(touch, touch.Dragged, delta, static (handler, d) => handler.OnDrag(d));
    }

    private static void StartDrag(Touch touch)
    {
        touch.IsDragging = true;
        touch.Dragged = touch.Pressed;
        Send(touch, touch.Dragged, 0, static (handler, _) => handler.OnDragStart());
    }

    private static void Drop(Touch touch)
    {
        var dragged = touch.Dragged;
        var target = touch.Current;
        Send(touch, dragged, 0, static (handler, _) => handler.OnDragEnd(), captured: true);
        if (dragged != null && target != dragged)
            Send(touch, target, dragged, static (handler, node) => handler.OnDrop(node));
    }

    private static void Click(Touch touch, Node? node)
    {
        if (!node.IsAlive())
            return;
        var isDouble = LastClicked == node && World.Now - s_lastClickAt <= DoubleClickTime;
        LastClicked = node;
        s_lastClickAt = isDouble ? double.NegativeInfinity : World.Now;
        Send(touch, node, 0, static (handler, _) => handler.OnClick());
        if (isDouble)
            Send(touch, node, 0, static (handler, _) => handler.OnDoubleClick());
    }

    /// <summary>Finds the node under a touch, and sends the hover and drag-over events.</summary>
    private static void Locate(Touch touch, Vector2 position)
    {
        // A mouse that rests while fingers are busy isn't the last touch.
        if (touch.IsDown || touch.Position != position)
            LastPosition = position;
        touch.Position = position;
        var old = touch.Current;
        var now = touch.IsCancelled ? null : Panels.Hit(touch.WorldPoint);
        if (now == old)
            return;
        touch.Last = old;
        touch.Current = now;
        var turn = touch.Turn;
        if (touch.IsDragging && touch.Dragged is { } dragged)
        {
            Send(touch, old, dragged, static (handler, node) => handler.OnDragOut(node));
            if (touch.Turn == turn)
                Send(touch, now, dragged, static (handler, node) => handler.OnDragOver(node));
        }
        else if (touch.Id == Mouse)
        {
            Send(touch, old, false, static (handler, over) => handler.OnHover(over));
            if (touch.Turn == turn)
                Send(touch, now, true, static (handler, over) => handler.OnHover(over));
        }
    }

    /// <summary>Calls all touch handlers on a node. A captured event also reaches a node that has been hidden.</summary>
    private static void Send<T>(Touch? touch, Node? node, T value, Action<ITouchHandler, T> call, bool captured = false)
    {
        if (!node.IsAlive() || !(captured || node.ActiveInTree))
            return;
        var outer = Current;
        Current = touch;
        foreach (var component in node.Components)
            if (component is ITouchHandler handler && component.IsAlive() && (component.Enabled || (captured && touch?.Hearers.Contains(component) == true)))
                Guard.Call((handler, value, call), static all => all.call(all.handler, all.value));
        Current = outer;
    }
}
