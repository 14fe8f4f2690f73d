namespace Engine.Widgets;

/// <summary>
/// A switch that is on or off. Of those in one group at most one is on. The new value is there before anybody is told,
/// and the last one told is the one that was changed, when its whole group has settled.
/// </summary>
public partial class Toggle : Component, ITouchHandler
{
    private const int Siblings = -1;

    private static readonly Dictionary<int, List<Toggle>> Groups = [];

    [Stored("value")] private bool _value;
    private int _group;
    private Action<Toggle>? _changed;

    /// <summary>Those with the same number exclude each other; 0 for none, -1 for those with the same parent.</summary>
    [Stored]
    public int Group
    {
        get => _group;
        set
        {
            if (_group == value)
                return;
            if (_group != 0)
                Groups[_group].Remove(this);
            _group = value;
            if (value == 0)
                return;
            if (!Groups.TryGetValue(value, out var members))
                Groups.Add(value, members = []);
            members.RemoveAll(static toggle => !toggle.IsAlive());
            members.Add(this);
        }
    }

    /// <summary>The widget that shows while the toggle is on.</summary>
    [Stored] public Widget? Mark { get; set; }

    /// <summary>Setting the value that it has tells nobody; a real change is told, whoever makes it.</summary>
    public bool Value
    {
        get => _value;
        set => Set(value, tell: true);
    }

    /// <summary>Comes with each change. It is a set: adding a handler twice counts once.</summary>
    public event Action<Toggle>? Changed { add => _changed = Hooks.Add(_changed, value); remove => _changed = Hooks.Remove(_changed, value); }

    /// <summary>Changes the value and tells nobody.</summary>
    public void SetSilently(bool value) => Set(value, tell: false);

    /// <summary>A tap; one that is on in a group stays on.</summary>
    public virtual void OnClick()
    {
        if (_group == 0 || !_value)
            Value = !_value;
    }

    protected override void OnCreated() => ShowMark();

    protected override void OnDestroyed() => Group = 0;

    private void Set(bool value, bool tell)
    {
        if (_value == value)
            return;
        _value = value;
        ShowMark();
        if (value && _group != 0)
            TurnOffOthers(tell);
        if (tell)
            Hooks.Raise(_changed, this);
    }

    private void TurnOffOthers(bool tell)
    {
        // A handler may change the group, so it is looked through again after each one.
        while (_value && Groups[_group].Find(other => other != this && other._value && other.IsAlive() && other.SharesGroupWith(this)) is { } on)
            on.Set(false, tell);
    }

    /// <summary>Copies of one template carry the same group numbers, and don't disturb each other.</summary>
    private bool SharesGroupWith(Toggle other) => _group == Siblings ? Node.Parent == other.Node.Parent : Top(Node) == Top(other.Node);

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
