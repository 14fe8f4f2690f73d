using System.Numerics;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// A button that shows one of several texts and opens the list of them. The list is a hidden node with one row in it,
/// which is copied for each text.
/// </summary>
public partial class PopupList : Component, ITouchHandler
{
    private readonly List<Node> _rows = [];
    private KeyTouch? _escape;
    private string _value = "";
    private Action<PopupList>? _changed;

    /// <summary>Shows the chosen text.</summary>
    [Stored] public Label? Label { get; set; }

    /// <summary>The list: a widget with a touch area on its row and a label in it.</summary>
    [Stored] public Node? List { get; set; }

    [Stored] public List<string> Items { get; set; } = [];

    /// <summary>The chosen text. Any change raises the event, also one made by code.</summary>
    [Stored]
    public string Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;
            _value = value;
            ShowValue();
            Hooks.Raise(_changed, this);
        }
    }

    /// <summary>It is a set: adding a handler twice counts once.</summary>
    public event Action<PopupList>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }

    public bool IsOpen => List is { Active: true };

    public virtual void OnClick()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    /// <summary>Touching anything else closes the list.</summary>
    void ITouchHandler.OnSelect(bool isSelected)
    {
        if (!isSelected && IsOpen && !(Touches.Current?.Current is { } touched && touched.IsBelow(List!)))
            Close();
    }

    public void Close()
    {
        _escape?.Enabled = false;
        if (List != null)
            List.Active = false;
    }

    protected override void OnCreated()
    {
        ShowValue();
        Close();
    }

    private void ShowValue()
    {
        if (Label != null)
            Label.Text = _value;
    }

    private void Open()
    {
        if (List?.GetChild(0) is not { } first)
            return;
        if (_rows.Count == 0)
            _rows.Add(first);
        while (_rows.Count < Items.Count)
            _rows.Add(first.Clone(List));
        var height = Bounds.Of(first).Height;
        for (var i = 0; i < _rows.Count; i++)
            ShowRow(i, first.LocalPosition - new Vector3(0, i * height, 0));
        if (List.Get<Widget>() is { } back)
            back.Height = Items.Count * height + 2 * (back.Area.Max.Y - first.LocalPosition.Y - Bounds.Of(first).Max.Y);
        List.Active = true;
        _escape ??= Node.Add(new KeyTouch { Key = Key.Escape }); // It clicks this button, which closes only the list.
        _escape.Enabled = true;
    }

    private void ShowRow(int index, Vector3 position)
    {
        var row = _rows[index];
        row.Active = index < Items.Count;
        if (!row.Active)
            return;
        row.LocalPosition = position;
        var item = Items[index];
        if (row.GetBelow<Label>() is { } label)
            label.Text = item;
        Listener.Of(row).Clicked = _ =>
        {
            Close();
            Value = item;
        };
    }
}
