namespace brav.vrk.battle.logic.room.e;

/// <summary>A line of chat has arrived.</summary>
public sealed class ReceiveNewChatEvent : EventBase
{
    public ChatInfo newChatInfo;
}
