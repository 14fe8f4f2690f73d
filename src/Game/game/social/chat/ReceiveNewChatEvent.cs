namespace brav.vrk.battle.logic.room.e;

/// <summary>A chat message has arrived, from somebody who isn't blocked.</summary>
public sealed class ReceiveNewChatEvent : EventBase
{
    public ChatInfo newChatInfo;
}
