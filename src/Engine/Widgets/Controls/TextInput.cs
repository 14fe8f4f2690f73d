using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Graphics;
using Engine.Input;

namespace Engine.Widgets;

public enum TextValidation { None, Integer, Float, Alphanumeric }

/// <summary>
/// A text field for any script. The label is only rewritten when the value, the editing or the focus
/// changes; until then game code may show something else in it.
/// </summary>
public partial class TextInput : Component, ITouchHandler, IFrameStep
{
    private string _value = "";
    private string _defaultText = "";
    private Color _plainColor;
    private bool _isReady;
    private bool _hasNewFocus;
    private Composition _composition;
    private int _anchor, _caret, _firstShown;
    private int _dragAnchor; // where a selection by dragging starts
    private TextCursor? _cursor;
    private Action<TextInput>? _changed, _submitted, _focusChanged, _limitReached;

    [Stored] public Label? Label { get; set; }

    /// <summary>The placeholder of an empty field, also while it has the focus; it is never the value.</summary>
    [Stored("default")]
    public string DefaultText
    {
        get => _defaultText;
        set
        {
            _defaultText = value ?? "";
            if (_isReady && _value.Length == 0)
                ShowText();
        }
    }

    /// <summary>0 for no limit.</summary>
    [Stored("limit")] public int CharacterLimit { get; set; }

    [Stored] public TextValidation Validation { get; set; }
    [Stored] public bool IsPassword { get; set; }

    /// <summary>Return starts a new line instead of confirming the text.</summary>
    [Stored] public bool IsMultiLine { get; set; }

    /// <summary>Typing into a filled field replaces its text. A field of several lines keeps its text in any case.</summary>
    [Stored] public bool SelectsAllOnFocus { get; set; } = true;

    [Stored] public Color ActiveColor { get; set; } = Color.White;
    [Stored] public Color CaretColor { get; set; } = Color.White;
    [Stored] public Color SelectionColor { get; set; } = new(0.85f, 0.65f, 0.3f, 0.4f);

    public string Value
    {
        get => _value;
        set
        {
            value = Limited(value == DefaultText ? "" : value ?? "");
            if (_value == value)
                return;
            _value = value;
            _anchor = _caret = value.Length;
            ShowText();
            Hooks.Raise(_changed, this);
        }
    }

    /// <summary>The field that receives what is typed, if any.</summary>
    public static TextInput? Focused => Touches.Selected?.Get<TextInput>();

    public bool IsSelected
    {
        get => Touches.Selected == Node;
        set
        {
            if (value)
                Touches.Selected = Node;
            else if (IsSelected)
                Touches.Selected = null;
        }
    }

    /// <summary>Raised when the value has changed. For all these events, adding a handler twice counts once.</summary>
    public event Action<TextInput>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }
    public event Action<TextInput>? Submitted { add => _submitted = Hooks.Add(_submitted, value); remove => _submitted = Hooks.Remove(_submitted, value); }
    public event Action<TextInput>? FocusChanged { add => _focusChanged = Hooks.Add(_focusChanged, value); remove => _focusChanged = Hooks.Remove(_focusChanged, value); }

    /// <summary>Raised when text is refused or cut because of the <see cref="CharacterLimit"/>.</summary>
    public event Action<TextInput>? LimitReached { add => _limitReached = Hooks.Add(_limitReached, value); remove => _limitReached = Hooks.Remove(_limitReached, value); }

    /// <summary>How many characters of the value don't count against the limit, such as markup.</summary>
    protected virtual int HiddenLength => 0;

    private bool ReplacesText => SelectsAllOnFocus && !IsMultiLine;

    /// <summary>Replaces the selection with a text.</summary>
    public void Insert(string text)
    {
        var (from, to) = (Math.Min(_anchor, _caret), Math.Max(_anchor, _caret));
        var kept = _value.Length - to;
        List<char> before = [.. _value.AsSpan(0, from)];
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = TextElements.Next(text, start);
            if (!CheckLimit(before.Count + end - start + kept))
                break;
            foreach (var character in text.AsSpan(start, end - start))
                if (Validate(CollectionsMarshal.AsSpan(before), character) is { } valid)
                    before.Add(valid);
        }
        var value = string.Concat(CollectionsMarshal.AsSpan(before), _value.AsSpan(to));
        _anchor = _caret = before.Count;
        if (value == _value)
        {
            ShowText();
            return;
        }
        _value = value;
        ShowText();
        Hooks.Raise(_changed, this);
    }

    /// <summary>
    /// Confirms the text. If nobody handles that, it presses the button for Return on the same panel. Without such a button,
    /// it only ends the editing.
    /// </summary>
    public void Submit()
    {
        Hooks.Raise(_submitted, this);
        Touches.Submit(Node);
        var isUnused = _submitted == null && !InputReader.PressButtonBeside(Node, Key.Enter);
        if (isUnused || (IsSelected && Touches.IsCovered(Node)))
            IsSelected = false; // The next Return is for a button again.
    }

    public virtual void OnSelect(bool isSelected)
    {
        _anchor = _caret = _value.Length;
        _hasNewFocus = isSelected;
        _composition = default;
        ShowText();
        Hooks.Raise(_focusChanged, this);
    }

    public virtual void OnPress(bool isDown)
    {
        if (!isDown || Touches.Current is not { } touch)
            return;
        MoveCaret(IndexAt(touch), Platform.Input.IsHeld(Key.Shift));
        _dragAnchor = _anchor;
    }

    /// <summary>Selects the whole text again, because the second press has cleared the selection of the first.</summary>
    public virtual void OnDoubleClick()
    {
        if (ReplacesText)
            SelectAll();
    }

    public virtual void OnDrag(Vector2 delta)
    {
        if (Touches.Current is not { } touch)
            return;
        var index = IndexAt(touch);

        // A slight movement during a click doesn't clear the selection that was made on focus.
        var isAllMarked = _anchor == 0 && _caret == _value.Length;
        if (isAllMarked && index == _dragAnchor)
            return;
        _anchor = Math.Min(_dragAnchor, _value.Length);
        MoveCaret(index, marks: true);
    }

    void IFrameStep.OnFrame()
    {
        if (!IsSelected)
            return;

        // A frame late, because the press that gives the focus also places the caret.
        if (_hasNewFocus && ReplacesText)
            SelectAll();
        _hasNewFocus = false;
        _cursor?.Blink();
        var device = Platform.Input;
        ReadText(device.TypedText, takesCommands: !_composition.IsUnderWay);
        if (!_composition.TakesKeys(device))
            ReadKeys(device);
        if (device.UsesInputMethod)
            _cursor?.PlaceInputMethod(device);
    }

    protected override void OnCreated() => ShowText();

    protected override void OnDisabled()
    {
        if (!IsSelected)
            return;
        IsSelected = false;
        // A disabled component gets no events.
        if (!Enabled)
            OnSelect(false);
    }

    /// <summary>Returns whether a value of this length is allowed, and raises <see cref="LimitReached"/> if not.</summary>
    protected bool CheckLimit(int length)
    {
        if (CharacterLimit == 0 || length <= CharacterLimit + HiddenLength)
            return true;
        Hooks.Raise(_limitReached, this);
        return false;
    }

    /// <summary>Inserts a text at the end, wherever the caret was.</summary>
    protected void Append(string text)
    {
        _anchor = _caret = _value.Length;
        Insert(text);
    }

    /// <summary>Replaces the value with another form of the same text, without the limit and without an event.</summary>
    protected void ReplaceSilently(string value)
    {
        _value = value;
        _anchor = _caret = value.Length;
    }

    /// <summary>Returns the character as it may be appended to a text, or null if it isn't allowed.</summary>
    protected virtual char? Validate(ReadOnlySpan<char> before, char character) => Validation switch
    {
        _ when character < ' ' && !(character == '\n' && IsMultiLine) => null,
        TextValidation.Integer => char.IsAsciiDigit(character) || (character == '-' && before.Length == 0) ? character : null,
        TextValidation.Float when character == '.' => before.Contains('.') ? null : character,
        TextValidation.Float => char.IsAsciiDigit(character) || (character == '-' && before.Length == 0) ? character : null,
        TextValidation.Alphanumeric => char.IsAsciiLetterOrDigit(character) ? character : null,
        _ => character,
    };

    /// <summary>Shows the value, or the default text in its place.</summary>
    protected virtual void ShowText()
    {
        if (Label is not { } label)
            return;
        if (!_isReady)
            _plainColor = label.Color;
        _isReady = true;
        var isEmpty = _value.Length == 0;
        label.Color = isEmpty ? _plainColor : ActiveColor;
        var text = IsPassword ? new string('●', _value.Length) : _value;
        _firstShown = IsSelected && !IsMultiLine ? FirstShown(label, text) : 0;
        label.Text = isEmpty ? DefaultText : text[_firstShown..];
        ShowCursor(label);
    }

    private int FirstShown(Label label, string text)
    {
        var hidden = label.CountHiddenStart(text);
        if (hidden == 0 || _caret < _firstShown)
            return Math.Min(hidden, _caret);
        return Math.Clamp(_firstShown, label.CountHiddenStart(text.AsSpan(0, _caret)), hidden);
    }

    private void ShowCursor(Label label)
    {
        if (!IsSelected)
        {
            _cursor?.Node.Destroy();
            _cursor = null;
            return;
        }
        _cursor ??= TextCursor.On(label);
        _cursor.Color = CaretColor;
        _cursor.SelectionColor = SelectionColor;
        _cursor.Show(Math.Max(_anchor - _firstShown, 0), Math.Max(_caret - _firstShown, 0));
    }

    /// <summary>Inserts what was typed, and carries out the commands in it.</summary>
    private void ReadText(ReadOnlySpan<char> text, bool takesCommands)
    {
        while (!text.IsEmpty)
        {
            var length = text.IndexOfAnyInRange((char)Key.A, (char)Key.Z);
            if (length < 0)
                length = text.Length;
            if (length > 0)
                Insert(text[..length].ToString());
            else if (takesCommands)
                Run((Key)text[0]);
            text = text[Math.Max(length, 1)..];
        }
    }

    private void Run(Key command)
    {
        var device = Platform.Input;
        var marked = _value[Math.Min(_anchor, _caret)..Math.Max(_anchor, _caret)];
        if (command == Key.A)
            SelectAll();
        else if (command == Key.V && device.Clipboard is { Length: > 0 } text)
            Insert(text);
        else if (command is (Key.C or Key.X) && marked.Length > 0 && !IsPassword)
        {
            device.Clipboard = marked;
            if (command == Key.X)
                Insert("");
        }
    }

    private void ReadKeys(IInputDevice device)
    {
        // A key that follows a quick command in the same frame wasn't pressed with Control.
        if (device.IsHeld(Key.Control) && !device.WasPressed(Key.Control))
            return;
        var marks = device.IsHeld(Key.Shift);
        if (device.WasRepeated(Key.Backspace))
            Erase(-1);
        else if (device.WasRepeated(Key.Delete))
            Erase(1);
        else if (device.WasRepeated(Key.Left))
            MoveCaret(Beside(-1), marks);
        else if (device.WasRepeated(Key.Right))
            MoveCaret(Beside(1), marks);
        else if (device.WasPressed(Key.Home))
            MoveCaret(0, marks);
        else if (device.WasPressed(Key.End))
            MoveCaret(_value.Length, marks);
        else if (device.WasPressed(Key.Enter) && IsMultiLine)
            Insert("\n");
        else if (device.WasPressed(Key.Enter))
            Submit();
        else if (device.WasReleased(Key.Escape)) // The next press is for a button again.
            IsSelected = false;
    }

    private void SelectAll()
    {
        (_anchor, _caret) = (0, _value.Length);
        ShowText();
    }

    private void Erase(int direction)
    {
        if (_anchor == _caret)
            _anchor = Beside(direction);
        if (_anchor != _caret)
            Insert("");
    }

    /// <summary>Returns the place before or after the character at the caret.</summary>
    private int Beside(int direction) => direction < 0 ? TextElements.Floor(_value, _caret - 1)
        : _caret < _value.Length ? TextElements.Next(_value, _caret)
        : _caret;

    private void MoveCaret(int index, bool marks)
    {
        _caret = TextElements.Floor(_value, index);
        if (!marks)
            _anchor = _caret;
        ShowText();
    }

    private int IndexAt(Touch touch) => _firstShown + (Label?.IndexAt(touch.WorldPoint) ?? 0);

    private string Limited(string value) => CheckLimit(value.Length) ? value : value[..TextElements.Floor(value, CharacterLimit + HiddenLength)];
}
