using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// A component that wants to know of touches on its node. Only the node whose touch area lies on top gets them, and all
/// components on it do; nothing is passed on to parents. <see cref="Touches.Current"/> is the touch in question.
/// </summary>
public interface ITouchHandler
{
    /// <summary>The pointer came over the node, or left it.</summary>
    void OnHover(bool isOver) { }

    /// <summary>Down, and later up. Every press gets its release, wherever the finger is and whatever was hidden meanwhile.</summary>
    void OnPress(bool isDown) { }

    /// <summary>Pressed and released on this node; comes after the release.</summary>
    void OnClick() { }

    /// <summary>The second of two quick clicks; comes after its click.</summary>
    void OnDoubleClick() { }

    void OnDragStart() { }

    /// <param name="delta">The movement in units of the screen.</param>
    void OnDrag(Vector2 delta) { }

    /// <summary>Comes before the release.</summary>
    void OnDragEnd() { }

    /// <summary>Another node is dragged over this one.</summary>
    void OnDragOver(Node dragged) { }

    void OnDragOut(Node dragged) { }

    /// <summary>Another node was released over this one.</summary>
    void OnDrop(Node dragged) { }

    /// <summary>The wheel was turned over the node; up is positive.</summary>
    void OnScroll(float amount) { }

    /// <summary>The node became the one that gets what is typed, or no longer is.</summary>
    void OnSelect(bool isSelected) { }

    /// <summary>A text was confirmed.</summary>
    void OnSubmit() { }
}
