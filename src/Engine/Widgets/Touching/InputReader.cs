using Engine.Input;

namespace Engine.Widgets;

/// <summary>Converts the input device's state into touches, once a frame.</summary>
internal static class InputReader
{
    private static readonly List<int> Down = [];
    private static readonly List<KeyTouch> Keys = [];
    private static readonly List<KeyTouch> KeysToRead = [];

    public static void Add(KeyTouch key) => Keys.Add(key);
    public static void Remove(KeyTouch key) => Keys.Remove(key);

    public static void Read()
    {
        var device = Platform.Input;
        device.UsesInputMethod = TextInput.Focused is { IsPassword: false };
        if (!device.HasFocus)
        {
            Down.Clear();
            foreach (var key in CopyKeys())
                key.Cancel();
            Touches.ReleaseAll();
            return;
        }
        ReleaseLifted(device.Pointers);
        foreach (var pointer in device.Pointers)
            Follow(pointer);
        if (device.Wheel != 0)
            Touches.Scroll(device.Wheel);
        foreach (var key in CopyKeys())
            if (key.IsActiveAndEnabled)
                key.Read(device);
    }

    /// <summary>
    /// Presses the button that a key stands for on the panel of an edited text, and returns false if there is none.
    /// Buttons of other panels, such as a question over the text, weren't meant.
    /// </summary>
    public static bool PressButtonBeside(Node text, Key key)
    {
        foreach (var button in CopyKeys())
            if (button.Key == key && button.IsActiveAndEnabled && Panels.Compare(button.Node, text) == 0 && button.TryPressForText())
                return true;
        return false;
    }

    /// <summary>
    /// Whether the same key also reaches a node on a higher panel, or one that appeared later on the same panel. Spare ones
    /// come last.
    /// </summary>
    internal static bool HasKeyAbove(KeyTouch key, Node target)
    {
        var isLater = false;
        foreach (var other in Keys)
        {
            if (other == key)
                isLater = true;
            else if (other.Key == key.Key && other.IsActiveAndEnabled && other.Target is { } rival
                && (other.IsSpare == key.IsSpare ? IsAbove(rival) : key.IsSpare))
                return true;
        }
        return false;

        bool IsAbove(Node rival) => Panels.Compare(rival, target) is var order && (order > 0 || (order == 0 && isLater));
    }

    /// <summary>A key's handler may open or close a screen, which changes the list.</summary>
    private static List<KeyTouch> CopyKeys()
    {
        KeysToRead.Clear();
        KeysToRead.AddRange(Keys);
        return KeysToRead;
    }

    private static void Follow(Pointer pointer)
    {
        if (pointer.WasPressed && Down.Remove(pointer.Id))
            Touches.Release(pointer.Id);
        var wasDown = Down.Contains(pointer.Id);
        if (pointer.IsDown && !wasDown)
        {
            Down.Add(pointer.Id);
            Touches.Press(pointer.Id, pointer.Position);
            return;
        }
        Touches.Move(pointer.Id, pointer.Position);
        if (!pointer.IsDown && wasDown)
        {
            Down.Remove(pointer.Id);
            Touches.Release(pointer.Id);
        }
    }

    private static void ReleaseLifted(ReadOnlySpan<Pointer> pointers)
    {
        for (var i = Down.Count - 1; i >= 0; i--)
        {
            var id = Down[i];
            var isThere = false;
            foreach (var pointer in pointers)
                isThere |= pointer.Id == id;
            if (isThere)
                continue;
            Down.RemoveAt(i);
            Touches.Release(id);
        }
    }
}
