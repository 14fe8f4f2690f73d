namespace brav.vrk.guild.e;

/// <summary>Blocks or frees the input of the guild screen.</summary>
public sealed class LockEvent : EventBase
{
    public bool isLock;
}
