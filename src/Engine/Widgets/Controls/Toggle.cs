namespace Engine.Widgets;

/// <summary>
/// A check box or radio button. At most one of a group is on. The new value is set before any handler runs,
/// and the changed toggle's handlers run last, when its whole group has settled.
/// </summary>
public partial class Toggle : Component, ITouchHandler
{
    private const int Siblings = -1;

    [Stored("value")] private bool _value;
    private Action<Toggle>? _changed;

    /// <summary>Those with the same number exclude each other; 0 for none, -1 for those with the same parent.</summary>
    [Stored] public int Group { get; set; }

    /// <summary>The widget that shows while the toggle is on.</summary>
    [Stored] public Widget? Mark { get; set; }

    /// <summary>Any change raises the event, also one made by code; setting the same value doesn't.</summary>
    public bool Value
    {
        get => _value;
        set => Set(value, tell: true);
    }

    /// <summary>Raised on each change. Adding a handler twice counts once.</summary>
    public event Action<Toggle>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }

    /// <summary>Changes the value without raising events.</summary>
    public void SetSilently(bool value) => Set(value, tell: false);

    /// <summary>A tap; one that is on in a group stays on.</summary>
    public virtual void OnClick()
    {
        if (Group == 0 || !_value)
            Value = !_value;
    }

    protected override void OnCreated() => ShowMark();

    private void Set(bool value, bool tell)
    {
        if (_value == value)
            return;
        _value = value;
        ShowMark();
        if (value && Group != 0)
            TurnOffOthers(tell);
        if (tell)
            Hooks.Raise(_changed, this);
    }

    private void TurnOffOthers(bool tell)
    {
        // A handler may change the group, so it is searched again after each one.
        while (_value && FindRival(Group == Siblings ? Node.Parent ?? Node : Top(Node)) is { } rival)
            rival.Set(false, tell);
    }

    /// <summary>Returns another toggle of the group that is on, at or below the node.</summary>
    private Toggle? FindRival(Node node)
    {
        if (node.Get<Toggle>() is { _value: true } other && other != this && SharesGroupWith(other))
            return other;
        for (var i = 0; i < node.Children.Count; i++)
        {
            if (FindRival(node.Children[i]) is { } rival)
                return rival;
        }
        return null;
    }

    private bool SharesGroupWith(Toggle other) => other.Group == Group && (Group != Siblings || other.Node.Parent == Node.Parent);

    /// <summary>A group ends at its screen, so copies of one template don't disturb each other.</summary>
    private static Node Top(Node node)
    {
        while (node.Parent is { } parent && parent.Get<ScreenRoot>() == null)
            node = parent;
        return node;
    }

    private void ShowMark()
    {
        if (Mark is { } mark)
            mark.Alpha = _value ? 1 : 0;
    }
}
