namespace brav.vrk.battle.perform.quest.e;

/// <summary>A quest's reward has been taken.</summary>
public sealed class CompleteEvent : EventBase
{
    /// <summary>The quest's type.</summary>
    public byte type;
}
