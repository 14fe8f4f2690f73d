using System.Numerics;

namespace Engine.Input;

/// <summary>The keys that the game and text entry use.</summary>
public enum Key
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Space, Comma, Period, Enter, Escape, Tab, Backspace, Delete,
    Left, Right, Up, Down, Home, End, PageUp, PageDown, Shift, Control, Alt,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,

    /// <summary>Any key that puts an accent on the next letter on some keyboards, and types nothing by itself.</summary>
    Accent,
}

/// <summary>The mouse (number 0) or a finger, in units of the virtual screen.</summary>
/// <param name="WasPressed">It went down since the last frame. If it was down then, it came up in between.</param>
public readonly record struct Pointer(int Id, Vector2 Position, bool IsDown, bool WasPressed = false);

/// <summary>Pointer and keyboard input. The values hold for the current frame.</summary>
public interface IInputDevice
{
    /// <summary>The mouse, which is always listed, and each finger on the screen.</summary>
    ReadOnlySpan<Pointer> Pointers { get; }

    /// <summary>Turns of the wheel since the last frame, up positive.</summary>
    float Wheel { get; }

    /// <summary>
    /// What was typed since the last frame, in any script. A letter with Control types a control character, as in a terminal:
    /// the letter's <see cref="Key"/> as a number.
    /// </summary>
    ReadOnlySpan<char> TypedText { get; }

    /// <summary>Empty if the clipboard holds something else than text.</summary>
    string Clipboard { get; set; }

    /// <summary>Whether the window has the input focus.</summary>
    bool HasFocus { get; }

    /// <summary>Whether an input method, such as Pinyin, may take the keys to compose a text.</summary>
    bool UsesInputMethod { get; set; }

    /// <summary>Has the input method show its suggestions at the caret, whose ends are given on the virtual screen.</summary>
    void PlaceInputMethod(Vector2 top, Vector2 foot);

    bool IsHeld(Key key);

    /// <summary>True in the frame in which the key went down, even if it was down in the frame before and came up in between.</summary>
    bool WasPressed(Key key);

    /// <summary>
    /// How often the key went down since the last frame, as <see cref="TypedText"/> counts it, whereas
    /// <see cref="WasPressed"/> gives each press a frame of its own.
    /// </summary>
    int CountPresses(Key key);

    /// <summary>True in the frame in which the key went up.</summary>
    bool WasReleased(Key key);

    /// <summary>True when the key went down, and on auto-repeat: for editing text.</summary>
    bool WasRepeated(Key key);

    /// <summary>Reads what happened since the last frame.</summary>
    void Poll();
}
