namespace brav.vrk.handbook.e;

/// <summary>The server has answered a request to unlock an entry.</summary>
public sealed class FinishUnlockEvent : EventBase
{
    public int code;
}

public sealed class HandBookDataChangeEvent : EventBase
{
    /// <summary>The total after the change.</summary>
    public uint exp;
}
