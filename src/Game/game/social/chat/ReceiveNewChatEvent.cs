namespace brav.vrk.battle.logic.room.e;

/// <summary>A chat message has arrived.</summary>
public sealed class ReceiveNewChatEvent : EventBase
{
    public ChatInfo newChatInfo;
}
