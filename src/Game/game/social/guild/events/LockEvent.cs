namespace brav.vrk.guild.e;

/// <summary>Locks or unlocks the guild screen's input.</summary>
public sealed class LockEvent : EventBase
{
    public bool isLock;
}
