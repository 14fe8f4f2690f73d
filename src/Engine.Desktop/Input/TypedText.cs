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
    private readonly List<(KeyboardKey Key, bool IsFirst)> _keys = []; // right after Control
    private readonly List<Rune> _characters = [];
    private readonly List<char> _text = [];
    private bool _hadControl, _isFirst;
    private int _firstKeys;

    public ReadOnlySpan<char> Text => CollectionsMarshal.AsSpan(_text);

    /// <summary>Takes the keys in the order in which they were pressed.</summary>
    public void Press(KeyboardKey key)
    {
        if (CanType(key))
        {
            _keys.Add((key, _isFirst));
            _firstKeys += _isFirst ? 1 : 0;
        }
        _isFirst = key is KeyboardKey.LeftControl or KeyboardKey.RightControl;
    }

    public void Type(Rune character) => _characters.Add(character);

    /// <param name="hasControl">Whether Control is down at the end of the frame.</param>
    public void End(bool hasControl)
    {
        _text.Clear();
        var next = 0;
        var silentKeys = _keys.Count - _characters.Count;
        foreach (var (key, isFirst) in _keys)
        {
            if (isFirst)
            {
                _hadControl = true;
                _firstKeys--;
            }
            if (_hadControl && silentKeys > _firstKeys) // The later ones were pressed with Control, too.
            {
                silentKeys--;
                AddCommand(key, isSure: hasControl || isFirst);
            }
            else if (next < _characters.Count)
            {
                Add(_characters[next++]);
            }
        }
        while (next < _characters.Count)
            Add(_characters[next++]);
        _keys.Clear();
        _characters.Clear();
        _hadControl = hasControl;
        _isFirst &= hasControl;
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

    private static bool CanType(KeyboardKey key) => key is < KeyboardKey.Escape or (>= KeyboardKey.Kp0 and <= KeyboardKey.KpAdd);
}
