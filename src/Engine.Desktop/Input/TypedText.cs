using System.Runtime.InteropServices;
using System.Text;
using Engine.Input;
using Raylib_cs;

namespace Engine.Desktop.Input;

/// <summary>
/// Puts together what was typed since the last frame, with control characters for the letters that were pressed with Control.
/// The window library lists keys and characters separately, and doesn't tell when Control came up. But a key types nothing
/// with Control, so each key without a character was pressed with it.
/// </summary>
internal sealed class TypedText
{
    private readonly List<KeyboardKey> _keys = [];
    private readonly List<Rune> _characters = [];
    private readonly List<char> _text = [];
    private bool _hasControl;
    private int _controls, _silentKeys;

    public ReadOnlySpan<char> Text => CollectionsMarshal.AsSpan(_text);

    /// <param name="hasControl">Whether Control was down at the end of the last frame.</param>
    public void Begin(bool hasControl)
    {
        _keys.Clear();
        _characters.Clear();
        _text.Clear();
        _hasControl = hasControl;
        _controls = _silentKeys = 0;
    }

    /// <summary>Takes the keys in the order in which they were pressed.</summary>
    public void Press(KeyboardKey key)
    {
        if (IsControl(key))
            _controls++;
        else if (CanType(key))
            _silentKeys++;
        else
            return;
        _keys.Add(key);
    }

    public void Type(Rune character)
    {
        _characters.Add(character);
        _silentKeys--;
    }

    public void End()
    {
        var next = 0;
        for (var i = 0; i < _keys.Count; i++)
        {
            var key = _keys[i];
            if (IsControl(key))
            {
                _hasControl = true;
                _controls--;
            }
            else if (_hasControl && _silentKeys > _controls) // Each later press of Control was for a key, too.
            {
                _silentKeys--;
                AddCommand(key, isSure: i == 0 || IsControl(_keys[i - 1]));
            }
            else if (next < _characters.Count)
                Add(_characters[next++]);
        }
        while (next < _characters.Count)
            Add(_characters[next++]);
    }

    private void AddCommand(KeyboardKey key, bool isSure)
    {
        // An input method may have taken the letters after a quick paste. An "a" among them would select everything.
        if (isSure ? key is >= KeyboardKey.A and <= KeyboardKey.Z : key is KeyboardKey.C or KeyboardKey.V or KeyboardKey.X)
            _text.Add((char)(Key.A + (key - KeyboardKey.A)));
    }

    private void Add(Rune character)
    {
        Span<char> units = stackalloc char[2];
        _text.AddRange(units[..character.EncodeToUtf16(units)]);
    }

    private static bool IsControl(KeyboardKey key) => key is KeyboardKey.LeftControl or KeyboardKey.RightControl;

    private static bool CanType(KeyboardKey key) => key is < KeyboardKey.Escape or (>= KeyboardKey.Kp0 and <= KeyboardKey.KpAdd);
}
