using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Input;

/// <summary>Input from code instead of a player, for tests and scripts. It takes effect in the next frame.</summary>
public sealed class SyntheticInput : IInputDevice
{
    private readonly List<Pointer> _pointers = [new Pointer(0, Vector2.Zero, false)];
    private readonly (bool IsDown, int Presses, ButtonState State)[] _keys = new (bool, int, ButtonState)[Enum.GetValues<Key>().Length];
    private string _nextText = "";
    private string _text = "";
    private float _nextWheel;

    public ReadOnlySpan<Pointer> Pointers => CollectionsMarshal.AsSpan(_pointers);
    public float Wheel { get; private set; }
    public ReadOnlySpan<char> TypedText => _text;
    public string Clipboard { get; set; } = "";
    public bool HasFocus { get; set; } = true;
    public bool UsesInputMethod { get; set; }

    public bool IsHeld(Key key) => _keys[(int)key].State.IsHeld;
    public bool WasPressed(Key key) => _keys[(int)key].State.WasPressed;
    public int CountPresses(Key key) => _keys[(int)key].State.Presses;
    public bool WasReleased(Key key) => _keys[(int)key].State.WasReleased;
    public bool WasRepeated(Key key) => WasPressed(key);

    public void PlaceInputMethod(Vector2 top, Vector2 foot) { }

    public void Press(Key key)
    {
        ref var state = ref _keys[(int)key];
        if (state.IsDown)
            return;
        state.IsDown = true;
        state.Presses++;
        if (key is >= Key.A and <= Key.Z && _keys[(int)Key.Control].IsDown)
            _nextText += (char)key;
    }

    public void Release(Key key) => _keys[(int)key].IsDown = false;
    public void Type(string text) => _nextText += text;
    public void Turn(float wheel) => _nextWheel += wheel;

    /// <summary>Moves the mouse (number 0) or a finger, and presses it down or not.</summary>
    public void Point(Vector2 position, bool isDown, int id = 0)
    {
        var pointer = new Pointer(id, position, isDown);
        var index = _pointers.FindIndex(p => p.Id == id);
        if (index < 0)
            _pointers.Add(pointer);
        else
            _pointers[index] = pointer;
    }

    /// <summary>Takes a finger off the screen.</summary>
    public void Lift(int id) => _pointers.RemoveAll(p => p.Id == id && id != 0);

    public void Poll()
    {
        foreach (ref var key in _keys.AsSpan())
        {
            key.State.Update(key.IsDown, key.Presses);
            key.Presses = 0;
        }
        (_text, _nextText) = (_nextText, "");
        (Wheel, _nextWheel) = (_nextWheel, 0);
    }
}
