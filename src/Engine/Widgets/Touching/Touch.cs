using System.Numerics;

namespace Engine.Widgets;

/// <summary>How another node takes over a running touch.</summary>
public enum HandOverAs
{
    /// <summary>As if it had been pressed all along: it gets the press, and the drag goes on at once.</summary>
    Held,
    /// <summary>As if the finger had been lifted from it: it gets the release and the click.</summary>
    Click,
}

/// <summary>
/// One finger, the mouse, or a key that stands for one. Game code may change what a running touch points at; the next
/// events then go there.
/// </summary>
public sealed class Touch(int id)
{
    internal const float DragThreshold = 4;
    private const float ClickTolerance = 10;

    public int Id { get; } = id;

    /// <summary>In units of the screen, from its centre.</summary>
    public Vector2 Position { get; internal set; }
    public Vector3 WorldPoint => Screen.ToWorld(Position);

    /// <summary>The offset from where the touch began.</summary>
    public Vector2 Travel { get; set; }

    public bool IsDown { get; internal set; }
    public bool IsDragging { get; set; }

    /// <summary>The program ended the touch, not the player: nothing was tapped or dropped anywhere.</summary>
    public bool IsCancelled { get; internal set; }

    /// <summary>What lies under the touch.</summary>
    public Node? Current { get; set; }

    /// <summary>What lay under the touch before.</summary>
    public Node? Last { get; set; }

    /// <summary>What was pressed, and will get the release.</summary>
    public Node? Pressed { get; set; }

    /// <summary>What gets the drag, and its end.</summary>
    public Node? Dragged { get; set; }

    /// <summary>The components that got the press. They get its release too, even if they are disabled by then.</summary>
    internal readonly List<Component> Hearers = [];

    /// <summary>Incremented when the touch is handed over, which aborts the dispatch in progress.</summary>
    internal int Turn { get; private set; }

    private bool _isDragTaken;

    /// <summary>If nothing takes the drag, a press may move within its node and is still a click.</summary>
    internal bool IsClick =>
        Pressed != null && Pressed == Current && (!_isDragTaken || Travel.LengthSquared() <= ClickTolerance * ClickTolerance);

    /// <summary>Claims the drag: the touch then counts as a click only if it hardly moved.</summary>
    public void TakeDrag() => _isDragTaken = true;

    /// <summary>Gives the touch to another node, right now and with all events that belong to it.</summary>
    public void HandOver(Node target, HandOverAs how)
    {
        Turn++;
        if (how != HandOverAs.Click && Pressed != target)
            Touches.Release(this);
        Begin(target);
        Touches.TakeOver(this, how);
    }

    internal void Begin(Node? target)
    {
        _isDragTaken = false;
        IsDragging = false;
        Travel = Vector2.Zero;
        Last = Current;
        Current = Pressed = target;
        Dragged = null;
    }

    internal void End()
    {
        IsDragging = false;
        Pressed = Dragged = null;
    }
}
