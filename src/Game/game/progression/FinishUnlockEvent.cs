namespace brav.vrk.handbook.e;

/// <summary>The answer to unlocking an entry of the handbook.</summary>
public sealed class FinishUnlockEvent : EventBase
{
    public int code;
}
