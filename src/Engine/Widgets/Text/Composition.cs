using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// Recognises that an input method, such as Pinyin, is composing a text. On Linux the game also gets the keys that
/// the input method takes: letters that type nothing, and then the Return or Backspace that is meant for them.
/// </summary>
internal struct Composition
{
    private int _letters;
    private bool _hasAccent;

    public readonly bool IsUnderWay => _letters > 0;

    /// <summary>Call it in every frame. Returns whether the frame's other keys belong to the input method.</summary>
    public bool TakesKeys(IInputDevice device)
    {
        var wasComposing = IsUnderWay;
        _hasAccent |= !wasComposing && WasAccentPressed(device);
        var text = device.TypedText;
        var commands = CountCommands(text);
        if (CountLetters(device) - commands is > 0 and var letters)
        {
            // An accent swallows a letter that it doesn't fit.
            _letters += _hasAccent ? letters - 1 : letters;
            _hasAccent = false;
        }
        if (text.Length > commands)
        {
            _hasAccent = false;
            // A Korean syllable often ends with the first letters of the next one, which is then being composed.
            _letters = Korean.CountLetters(text[^1]) > 0 ? Math.Max(_letters - Korean.CountLetters(text), 0) : 0;
            return wasComposing;
        }
        if (_letters == 0)
            return false;

        if (device.WasRepeated(Key.Backspace))
            _letters--;
        else if (device.WasPressed(Key.Enter) || device.WasReleased(Key.Escape))
            _letters = 0;
        return true;
    }

    /// <summary>On the international layout of American keyboards, Shift and 6 are an accent too.</summary>
    private static bool WasAccentPressed(IInputDevice device) =>
        device.CountPresses(Key.Accent) > 0 || (device.IsHeld(Key.Shift) && device.CountPresses(Key.Digit6) > 0);

    /// <summary>Letters with Control, which no input method takes.</summary>
    private static int CountCommands(ReadOnlySpan<char> text)
    {
        var count = 0;
        foreach (var character in text)
            count += character < ' ' ? 1 : 0;
        return count;
    }

    /// <summary>Counts the letters that went down, and those that repeat because they are held.</summary>
    private static int CountLetters(IInputDevice device)
    {
        if (device.IsHeld(Key.Alt) || device.WasReleased(Key.Alt) || (device.IsHeld(Key.Control) && !device.WasPressed(Key.Control)))
            return 0;
        var countsRepeats = !device.WasReleased(Key.Control); // A letter that repeats when Control comes up was pressed with it.
        var count = 0;
        for (var key = Key.A; key <= Key.Z; key++)
            count += countsRepeats && device.WasRepeated(key) && !device.WasPressed(key) ? 1 : device.CountPresses(key);
        return count;
    }
}
