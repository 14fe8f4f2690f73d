using Raylib_cs;

namespace Engine.Desktop.Input;

/// <summary>
/// Reads the left mouse button, with presses that begin and end between two frames. The library keeps only the button's last
/// state, but every button event also resets its current gesture. So a gesture that a mouse can't make is set before each
/// poll; if it is gone although no button seems to have changed, one came up and went down, or the other way round.
/// </summary>
internal static class MouseButtonReader
{
    /// <summary>The automation event that sets the current gesture.</summary>
    private const uint SetGesture = 17;

    private const Gesture Marker = Gesture.PinchOut;

    public static bool IsDown => Raylib.IsMouseButtonDown(MouseButton.Left);

    /// <summary>Whether the button went down since the last frame; it may have come up again.</summary>
    public static bool WentDown => Raylib.IsMouseButtonPressed(MouseButton.Left) || (Raylib.GetGestureDetected() != Marker && !HasAnyButtonChanged());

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
