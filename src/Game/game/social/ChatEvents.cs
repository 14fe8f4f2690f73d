namespace brav.vrk.chat.e;

/// <summary>The number of free lines in the world channel has changed.</summary>
public sealed class WorldChatCountChangedEvent : EventBase;

public sealed class AddBlackListEvent : EventBase
{
    public ChatUser chatUser;
}

public sealed class RmvBlackListEvent : EventBase
{
    public ChatUser chatUser;
}

/// <summary>Asks the chat window to open a private chat.</summary>
public sealed class OpenPrivateChatUserEvent : EventBase
{
    public uint userID;
}

/// <summary>Asks the chat window to open the form that reports a line.</summary>
public sealed class OpenReportChatUserEvent : EventBase
{
    public ChatUser chatUser;
    public string content;
    public int time;
}

/// <summary>The server has answered the request to silence a guild member.</summary>
public sealed class GuildForbidSpeakEvent : EventBase
{
    public int errorCode;
}
