using System.Numerics;

namespace Engine.Widgets;

public enum DragRestriction
{
    None,
    /// <summary>Only a drag to the side takes the item; any other scrolls the list around it.</summary>
    Horizontal,
    Vertical,
}

/// <summary>
/// Something that can be dragged out of its place. While it is dragged it lies above all panels and touches pass through
/// it. The steps are virtual methods, in the order in which they run, for subclasses with more state.
/// </summary>
public partial class DragItem : Component, ITouchHandler
{
    private Node? _home;
    private Vector3 _homePosition;

    [Stored] public DragRestriction Restriction { get; set; }

    /// <summary>Drags a copy, and leaves the item where it is.</summary>
    [Stored("clones")] public bool ClonesOnDrag { get; set; }

    [Stored] public bool IsInteractable { get; set; } = true;

    public bool IsDragging { get; private set; }

    /// <summary>The touch that drags the item.</summary>
    public Touch? Touch { get; protected set; }

    /// <summary>Makes the item the one that a touch drags, from now on.</summary>
    public void TakeTouch(Touch touch)
    {
        // The list that the item lies in won't see the finger go up.
        if (touch.Pressed?.GetAbove<ScrollView>() is { IsPressed: true } view)
            view.OnPress(false);
        touch.Travel = Vector2.Zero;
        touch.Last = touch.Current = touch.Pressed = touch.Dragged = Node;
        touch.IsDragging = true;
        touch.TakeDrag();
        Touch = touch;
        StartUp();
        IsDragging = true;
        Lift();
        OnDragBegin();
    }

    /// <summary>Prepares the item; may be called more than once.</summary>
    protected virtual void StartUp() { }

    /// <summary>A drag is about to begin: the time to say what the item stands for.</summary>
    protected virtual void OnReady() { }

    /// <summary>This is a copy that was made for the drag.</summary>
    protected virtual void OnCloned(DragItem original) { }

    protected virtual void OnDragBegin() { }

    /// <summary>Moves the item with the touch.</summary>
    protected virtual void OnDragMove(Vector2 delta) => Node.WorldPosition += Screen.ToWorld(delta);

    /// <summary>The touch ended over a node, or over nothing. A copy is destroyed; the item itself returns.</summary>
    protected virtual void OnReleased(Node? target)
    {
        if (_home == null)
            Node.Destroy();
        else
            GoHome();
    }

    /// <summary>The touch was cancelled.</summary>
    protected virtual void OnCancelled() => OnReleased(null);

    /// <summary>Returns the item to where it was taken from.</summary>
    protected void GoHome()
    {
        if (!_home.IsAlive())
            return;
        Node.SetParent(_home, keepWorldPlace: true);
        Node.LocalPosition = _homePosition;
        if (Node.Get<TouchArea>() is { } area)
            area.Enabled = true;
    }

    public virtual void OnPress(bool isDown) { }

    void ITouchHandler.OnDragStart()
    {
        if (!IsInteractable || IsDragging || Touches.Current is not { } touch)
            return;
        if (IsRefused(touch.Travel))
        {
            if (Node.GetAbove<ScrollView>() is { } view)
                touch.HandOver(view.Node, HandOverAs.Held);
            return;
        }
        OnReady();
        if (!ClonesOnDrag)
        {
            _home = Node.Parent;
            _homePosition = Node.LocalPosition;
            TakeTouch(touch);
            return;
        }
        var copy = Node.Clone(Node.Parent).Get<DragItem>()!;
        copy.OnCloned(this);
        copy.TakeTouch(touch);
    }

    void ITouchHandler.OnDrag(Vector2 delta)
    {
        if (IsDragging)
            OnDragMove(delta);
    }

    void ITouchHandler.OnDragEnd()
    {
        if (!IsDragging)
            return;
        IsDragging = false;
        var touch = Touch;
        Touch = null;
        if (touch is { IsCancelled: true })
            OnCancelled();
        else
            OnReleased(touch?.Current);
    }

    private bool IsRefused(Vector2 way) => Restriction switch
    {
        DragRestriction.Horizontal => MathF.Abs(way.Y) > MathF.Abs(way.X),
        DragRestriction.Vertical => MathF.Abs(way.X) > MathF.Abs(way.Y),
        _ => false,
    };

    private void Lift()
    {
        if (Node.Get<TouchArea>() is { } area)
            area.Enabled = false;
        Node.SetParent(DragLayer.Of(Node), keepWorldPlace: true);
    }
}

/// <summary>The panel above all others in which dragged items lie.</summary>
internal static class DragLayer
{
    private const string Name = "Dragged";

    public static Node Of(Node node)
    {
        var top = node.GetAbove<ScreenRoot>()?.Node ?? Top(node);
        if (top.Find(Name) is { } layer)
            return layer;
        layer = new Node(Name, top);
        layer.Add<Panel>().Depth = int.MaxValue;
        return layer;
    }

    private static Node Top(Node node)
    {
        while (node.Parent != null)
            node = node.Parent;
        return node;
    }
}
