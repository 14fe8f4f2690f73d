using Raylib_cs;

namespace Engine.Desktop.Input;

/// <summary>
/// Reads the left mouse button so that a click that begins and ends between two frames counts as held for one. The library
/// keeps only the button's last state, but every button event also resets its current gesture. So a gesture that a mouse
/// can't make is set before each poll; if it is gone although the button stayed up, there was a click.
/// </summary>
internal static class MouseButtonReader
{
    /// <summary>The automation event that sets the current gesture.</summary>
    private const uint SetGesture = 17;

    private const Gesture Marker = Gesture.PinchOut;

    public static bool IsDown => Raylib.IsMouseButtonDown(MouseButton.Left) || (Raylib.GetGestureDetected() != Marker && !HasAnyButtonChanged());

    public static unsafe void BeforePoll()
    {
        var marking = new AutomationEvent { Type = SetGesture };
        marking.Params[0] = (int)Marker;
        Raylib.PlayAutomationEvent(marking);
    }

    private static bool HasAnyButtonChanged()
    {
        for (var button = MouseButton.Left; button <= MouseButton.Back; button++)
        {
            if (Raylib.IsMouseButtonPressed(button) || Raylib.IsMouseButtonReleased(button))
                return true;
        }
        return false;
    }
}
