using System.Numerics;

namespace Engine.Widgets;

/// <summary>On a row of a list: passes presses, drags and the wheel on to the scroll view above.</summary>
public sealed class ScrollForward : Component, ITouchHandler
{
    private ScrollView? _view;

    private ScrollView? View => _view.IsAlive() && Node.IsBelow(_view.Node) ? _view : _view = Node.GetAbove<ScrollView>();

    void ITouchHandler.OnPress(bool isDown) => View?.OnPress(isDown);
    void ITouchHandler.OnDrag(Vector2 delta) => View?.OnDrag(delta);
    void ITouchHandler.OnScroll(float amount) => View?.OnScroll(amount);
}
