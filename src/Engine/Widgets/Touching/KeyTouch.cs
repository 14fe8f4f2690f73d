using System.Numerics;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// Lets keys touch a node like a finger of their own: one key presses it, four others drag it, so that a stick and
/// several buttons can be held at once without a touch screen. Like a finger, it can't press a node that is disabled
/// or covered. Of several nodes with the same key, only the topmost is pressed.
/// </summary>
public sealed partial class KeyTouch : Component
{
    private static int s_lastId = 1000;

    private readonly int _id = ++s_lastId;
    private bool _isDown;
    private bool _waitsForKeyUp;

    [Stored(Main = true)] public Key Key { get; set; }

    [Stored] public Key Up { get; set; }
    [Stored] public Key Down { get; set; }
    [Stored] public Key Left { get; set; }
    [Stored] public Key Right { get; set; }

    /// <summary>Whether it leaves the key to any other node that can be pressed with it, also to a lower one.</summary>
    [Stored] public bool IsSpare { get; set; }

    /// <summary>How far the keys drag, in units of the screen.</summary>
    [Stored] public float Reach { get; set; } = 120;

    protected override void OnEnabled()
    {
        InputReader.Add(this);
        // A key that is down already was pressed for something else, such as an attack when a dialog opens.
        _waitsForKeyUp = Key != Key.None && Platform.Input.IsHeld(Key);
    }

    protected override void OnDisabled()
    {
        InputReader.Remove(this);
        Cancel();
    }

    internal void Read(IInputDevice device)
    {
        var way = Way(device);
        if (!device.IsHeld(Key) && way == Vector2.Zero)
        {
            _waitsForKeyUp = false;
            Lift();
            return;
        }

        // What is typed into a text isn't meant for buttons, even if the text loses the focus before the key comes up.
        if (TextInput.Focused != null)
        {
            Cancel();
            _waitsForKeyUp = true;
            return;
        }

        if (device.WasPressed(Key))
            Lift();
        if (!_isDown)
        {
            if (Target is not { } target)
                return;
            if (Key != Key.None && InputReader.HasKeyAbove(this, target))
            {
                _waitsForKeyUp = true;
                return;
            }
            Press(target);
        }
        if (way != Vector2.Zero)
            Touches.Move(_id, Screen.FromWorld(Center) + Vector2.Normalize(way) * Reach);
    }

    /// <summary>Presses the button with a key that was pressed for a text. Returns false if it can't be reached.</summary>
    internal bool TryPressForText()
    {
        if (Reached is not { } target)
            return false;
        Press(target);
        return true;
    }

    /// <summary>Ends the touch without a click. A button's key must come up before it presses again; a stick resumes.</summary>
    internal void Cancel()
    {
        if (!_isDown)
            return;
        _isDown = false;
        _waitsForKeyUp = Key != Key.None;
        Touches.Cancel(_id);
    }

    /// <summary>Ends the touch without a click, and presses again if the key stays down.</summary>
    public void Renew()
    {
        if (!_isDown)
            return;
        Cancel();
        _waitsForKeyUp = false;
    }

    /// <summary>What the key would press; null if the node is covered or takes no touches, or if the key must come up first.</summary>
    internal Node? Target => _waitsForKeyUp ? null : Reached;

    private Node? Reached => Panels.Hit(Center) is not { } hit ? null : hit == Node ? hit : RelayedBy(hit);

    private Node? RelayedBy(Node cover)
    {
        if (cover.Get<KeyRelay>() is not { } relay || (relay.Key != Key.None && relay.Key != Key))
            return null;
        return relay.LetsThrough ? Node : cover;
    }

    private Vector3 Center => Node.Get<Widget>()?.WorldCenter ?? Node.WorldPosition;

    private Vector2 Way(IInputDevice device) => new(
        (device.IsHeld(Right) ? 1 : 0) - (device.IsHeld(Left) ? 1 : 0),
        (device.IsHeld(Up) ? 1 : 0) - (device.IsHeld(Down) ? 1 : 0));

    private void Press(Node target)
    {
        _isDown = true;
        Touches.PressOn(_id, target, Center, Key);
    }

    private void Lift()
    {
        if (!_isDown)
            return;
        _isDown = false;
        Touches.Release(_id);
    }
}
