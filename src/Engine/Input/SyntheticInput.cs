using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Input;

/// <summary>Input from code instead of a player, for tests and scripts. It takes effect in the next frame.</summary>
public sealed class SyntheticInput : IInputDevice
{
    private readonly List<Pointer> _pointers = [new Pointer(0, Vector2.Zero, false)];
    private readonly HashSet<Key> _down = [];
    private readonly HashSet<Key> _held = [];
    private readonly HashSet<Key> _heldBefore = [];
    private string _nextText = "";
    private string _text = "";
    private float _nextWheel;

    public ReadOnlySpan<Pointer> Pointers => CollectionsMarshal.AsSpan(_pointers);
    public float Wheel { get; private set; }
    public ReadOnlySpan<char> TypedText => _text;
    public string Clipboard { get; set; } = "";
    public bool HasFocus { get; set; } = true;

    public bool IsHeld(Key key) => _held.Contains(key);
    public bool WasPressed(Key key) => _held.Contains(key) && !_heldBefore.Contains(key);
    public bool WasReleased(Key key) => !_held.Contains(key) && _heldBefore.Contains(key);
    public bool WasRepeated(Key key) => WasPressed(key);

    public void Press(Key key) => _down.Add(key);
    public void Release(Key key) => _down.Remove(key);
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
        _heldBefore.Clear();
        _heldBefore.UnionWith(_held);
        _held.Clear();
        _held.UnionWith(_down);
        (_text, _nextText) = (_nextText, "");
        (Wheel, _nextWheel) = (_nextWheel, 0);
    }
}
