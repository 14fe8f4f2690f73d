using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// Calls game code for the touches on one node. Each event has one handler: setting it replaces the old one, and null
/// clears it. The node is passed on, so that many of them can share a handler.
/// </summary>
public sealed class Listener : Component, ITouchHandler
{
    public Action<Node, bool>? Hovered { get; set; }
    public Action<Node, bool>? Pressed { get; set; }
    public Action<Node>? Clicked { get; set; }
    public Action<Node>? DoubleClicked { get; set; }
    public Action<Node>? DragStarted { get; set; }
    public Action<Node, Vector2>? Dragged { get; set; }
    public Action<Node>? DragEnded { get; set; }

    /// <summary>Gets this node and the dragged one.</summary>
    public Action<Node, Node>? DragOver { get; set; }
    public Action<Node, Node>? DragOut { get; set; }
    public Action<Node, Node>? Dropped { get; set; }

    public Action<Node, float>? Scrolled { get; set; }
    public Action<Node, bool>? Selected { get; set; }
    public Action<Node>? Submitted { get; set; }

    /// <summary>Returns a node's listener, and adds one if it has none.</summary>
    public static Listener Of(Node node) => node.GetOrAdd<Listener>();

    void ITouchHandler.OnHover(bool isOver) => Hovered?.Invoke(Node, isOver);
    void ITouchHandler.OnPress(bool isDown) => Pressed?.Invoke(Node, isDown);
    void ITouchHandler.OnClick() => Clicked?.Invoke(Node);
    void ITouchHandler.OnDoubleClick() => DoubleClicked?.Invoke(Node);

    void ITouchHandler.OnDragStart()
    {
        if (DragStarted != null || Dragged != null)
            Touches.Current?.TakeDrag();
        DragStarted?.Invoke(Node);
    }

    void ITouchHandler.OnDrag(Vector2 delta) => Dragged?.Invoke(Node, delta);
    void ITouchHandler.OnDragEnd() => DragEnded?.Invoke(Node);
    void ITouchHandler.OnDragOver(Node dragged) => DragOver?.Invoke(Node, dragged);
    void ITouchHandler.OnDragOut(Node dragged) => DragOut?.Invoke(Node, dragged);
    void ITouchHandler.OnDrop(Node dragged) => Dropped?.Invoke(Node, dragged);
    void ITouchHandler.OnScroll(float amount) => Scrolled?.Invoke(Node, amount);
    void ITouchHandler.OnSelect(bool isSelected) => Selected?.Invoke(Node, isSelected);
    void ITouchHandler.OnSubmit() => Submitted?.Invoke(Node);
}
