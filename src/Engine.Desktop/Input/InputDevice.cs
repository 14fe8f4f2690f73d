using System.Numerics;
using Engine.Graphics;
using Engine.Input;
using Raylib_cs;

namespace Engine.Desktop.Input;

/// <summary>Reads the window's mouse, touch screen and keyboard.</summary>
internal sealed class InputDevice(IGraphicsDevice graphics) : IInputDevice
{
    private const int MaxFingers = 10;

    private static readonly KeyboardKey[][] s_keys = MapKeys();

    private readonly Pointer[] _pointers = new Pointer[1 + MaxFingers];
    private readonly ButtonState[] _states = new ButtonState[s_keys.Length];
    private readonly int[] _presses = new int[s_keys.Length];
    private readonly TypedText _typed = new();
    private readonly InputMethod _inputMethod = new();
    private ButtonState _mouseButton;
    private int _pointerCount;

    public ReadOnlySpan<Pointer> Pointers => _pointers.AsSpan(0, _pointerCount);
    public float Wheel { get; private set; }
    public ReadOnlySpan<char> TypedText => _typed.Text;
    public bool HasFocus => Raylib.IsWindowFocused();

    public bool UsesInputMethod
    {
        get => _inputMethod.IsAttached;
        set => _inputMethod.IsAttached = value;
    }

    public string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? ""; // null for a picture, for example, although its type says otherwise
        set => Raylib.SetClipboardText(value);
    }

    public void PlaceInputMethod(Vector2 top, Vector2 foot) =>
        _inputMethod.MoveTo(graphics.Screen.ToWindow(top), graphics.Screen.ToWindow(foot));

    public bool IsHeld(Key key) => _states[(int)key].IsHeld;
    public bool WasPressed(Key key) => _states[(int)key].WasPressed;
    public int CountPresses(Key key) => _states[(int)key].Presses;
    public bool WasReleased(Key key) => _states[(int)key].WasReleased;
    public bool WasRepeated(Key key) => WasPressed(key) || Any(key, Raylib.IsKeyPressedRepeat);

    public void Poll()
    {
        MouseButtonReader.BeforePoll();
        Raylib.PollInputEvents();
        Wheel = Raylib.GetMouseWheelMove();
        ReadPointers();
        ReadKeys();
        ReadText();
    }

    private void ReadPointers()
    {
        var screen = graphics.Screen;
        var scale = screen.WindowWidth / (float)Math.Max(Raylib.GetScreenWidth(), 1);       // framebuffer pixels per pointer unit
        _mouseButton.Update(MouseButtonReader.IsDown, MouseButtonReader.WentDown ? 1 : 0);
        _pointers[0] = new Pointer(0, screen.FromWindow(Raylib.GetMousePosition() * scale), _mouseButton.IsHeld, _mouseButton.WasPressed);
        _pointerCount = 1;
        var fingers = Math.Min(Raylib.GetTouchPointCount(), MaxFingers);
        for (var i = 0; i < fingers; i++)
        {
            // The mouse is reported as the first finger too, where there is no touch screen.
            var position = Raylib.GetTouchPosition(i);
            if (position != Raylib.GetMousePosition())
                _pointers[_pointerCount++] = new Pointer(1 + Raylib.GetTouchPointId(i), screen.FromWindow(position * scale), true);
        }
    }

    private void ReadKeys()
    {
        Array.Clear(_presses);
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            _typed.Press((KeyboardKey)code);
            var key = IndexOf((KeyboardKey)code);
            if (key >= 0)
                _presses[key]++;
        }
        for (var key = 0; key < _states.Length; key++)
            _states[key].Update(Any((Key)key, Raylib.IsKeyDown), _presses[key]);
        KeyReleaseRelay.Update();
    }

    private void ReadText()
    {
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
        {
            if (System.Text.Rune.TryCreate(character, out var rune))
                _typed.Type(rune);
        }
        _typed.End(hasControl: Any(Key.Control, Raylib.IsKeyDown));
    }

    /// <summary>Returns -1 for a key that the game doesn't use.</summary>
    private static int IndexOf(KeyboardKey pressed)
    {
        var key = s_keys.Length - 1;
        while (key >= 0 && Array.IndexOf(s_keys[key], pressed) < 0)
            key--;
        return key;
    }

    private static bool Any(Key key, Func<KeyboardKey, CBool> test)
    {
        foreach (var candidate in s_keys[(int)key])
        {
            if (test(candidate))
                return true;
        }
        return false;
    }

    private static KeyboardKey[][] MapKeys()
    {
        var map = new KeyboardKey[Enum.GetValues<Key>().Length][];
        foreach (var key in Enum.GetValues<Key>())
            map[(int)key] = Candidates(key);
        return map;
    }

    private static KeyboardKey[] Candidates(Key key) => key switch
    {
        Key.None => [],
        >= Key.Digit0 and <= Key.Digit9 => [KeyboardKey.Zero + (key - Key.Digit0), KeyboardKey.Kp0 + (key - Key.Digit0)],
        Key.Enter => [KeyboardKey.Enter, KeyboardKey.KpEnter],
        Key.Shift => [KeyboardKey.LeftShift, KeyboardKey.RightShift],
        Key.Control => [KeyboardKey.LeftControl, KeyboardKey.RightControl],
        Key.Alt => [KeyboardKey.LeftAlt, KeyboardKey.RightAlt],
        Key.Accent =>
        [
            KeyboardKey.Grave, KeyboardKey.Equal, KeyboardKey.LeftBracket, KeyboardKey.RightBracket,
            KeyboardKey.Semicolon, KeyboardKey.Apostrophe, KeyboardKey.Backslash,
        ],
        _ => [Enum.Parse<KeyboardKey>(key.ToString())],
    };
}
