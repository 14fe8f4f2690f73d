using Engine.Input;

namespace Engine.Widgets;

/// <summary>Turns what the player's device reports in each frame into touches.</summary>
internal static class InputReader
{
    private static readonly List<int> Down = [];
    private static readonly List<KeyTouch> Keys = [];

    public static void Add(KeyTouch key) => Keys.Add(key);
    public static void Remove(KeyTouch key) => Keys.Remove(key);

    public static void Read()
    {
        var device = Platform.Input;
        if (!device.HasFocus)
        {
            Down.Clear();
            Touches.ReleaseAll();
            return;
        }
        ReleaseLifted(device.Pointers);
        foreach (var pointer in device.Pointers)
            Follow(pointer);
        if (device.Wheel != 0)
            Touches.Scroll(device.Wheel);
        for (var i = Keys.Count - 1; i >= 0; i--)
            Keys[i].Read(device);
    }

    private static void Follow(Pointer pointer)
    {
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
