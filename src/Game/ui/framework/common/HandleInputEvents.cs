namespace game.ui.common;

/// <summary>The keys of a game controller.</summary>
public enum HandleKey
{
    LeftUp,
    LeftDown,
    LeftLeft,
    LeftRight,
    RightUp,
    RightDown,
    RightLeft,
    RightRight,
    LeftTrigger,
    RightTrigger,
    LeftBumper,
    RightBumper,
    X,
    LongX,
    Y,
    LongY,
    A,
    LongA,
    B,
    LongB,
    LeftAxis,
    RightAxis,
    AxisClick,
    Menu,
    Return,
}

public sealed class HandleInputDownEvent : EventBase
{
    public HandleKey key;
}

public sealed class HandleInputUpEvent : EventBase
{
    public HandleKey key;
}
