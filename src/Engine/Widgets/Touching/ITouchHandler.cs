using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// A component that handles touches on its node. Only the node whose touch area lies on top gets them, and all
/// components on it do; nothing is passed on to parents. <see cref="Touches.Current"/> is the touch in question.
/// </summary>
public interface ITouchHandler
{
    /// <summary>The pointer came over the node, or left it.</summary>
    void OnHover(bool isOver) { }

    /// <summary>Down, and later up. Every press gets its release, wherever the finger is and whatever was hidden meanwhile.</summary>
    void OnPress(bool isDown) { }

    /// <summary>Pressed and released on this node; called after the release.</summary>
    void OnClick() { }

    /// <summary>The second of two quick clicks; called after its click.</summary>
    void OnDoubleClick() { }

    void OnDragStart() { }

    /// <param name="delta">The movement in units of the screen.</param>
    void OnDrag(Vector2 delta) { }

    /// <summary>Called before the release.</summary>
    void OnDragEnd() { }

    /// <summary>Another node is dragged over this one.</summary>
    void OnDragOver(Node dragged) { }

    void OnDragOut(Node dragged) { }

    /// <summary>Another node was released over this one.</summary>
    void OnDrop(Node dragged) { }

    /// <summary>The wheel was turned over the node; up is positive.</summary>
    void OnScroll(float amount) { }

    /// <summary>The node gained or lost the keyboard focus.</summary>
    void OnSelect(bool isSelected) { }

    /// <summary>A text was confirmed.</summary>
    void OnSubmit() { }
}
