using System.Runtime.InteropServices;

namespace Engine.Graphics;

/// <summary>What is rendered in one frame: the cameras' draw lists, in order.</summary>
public sealed class Frame
{
    private readonly List<DrawList> _lists = [];
    private int _count;

    public ReadOnlySpan<DrawList> Lists => CollectionsMarshal.AsSpan(_lists)[.._count];

    /// <summary>The window, as it was when the frame began.</summary>
    public VirtualScreen Screen { get; private set; } = new(VirtualScreen.Width, VirtualScreen.Height);

    public void Begin(VirtualScreen screen)
    {
        Screen = screen;
        _count = 0;
    }

    /// <summary>Starts the draw list of one camera.</summary>
    public DrawList Add(Viewpoint view, Lighting lighting, DrawOrder order = DrawOrder.Depth, ScreenEffects? effects = null)
    {
        if (_count == _lists.Count)
            _lists.Add(new DrawList());
        var list = _lists[_count++];
        list.Begin(view, lighting, order, effects);
        return list;
    }
}
