namespace brav.vrk.chat.e;

/// <summary>The number of free messages in the world channel has changed.</summary>
public sealed class WorldChatCountChangedEvent : EventBase
{
    public static void fireEvent() => EventModule.raise<WorldChatCountChangedEvent>();
}

public sealed class AddBlackListEvent : EventBase
{
    public ChatUser chatUser;

    public static void fireEvent(ChatUser chatUser) => EventModule.raise<AddBlackListEvent>(e => e.chatUser = chatUser);
}

public sealed class RmvBlackListEvent : EventBase
{
    public ChatUser chatUser;

    public static void fireEvent(ChatUser chatUser) => EventModule.raise<RmvBlackListEvent>(e => e.chatUser = chatUser);
}

/// <summary>Asks the chat window to open a private chat.</summary>
public sealed class OpenPrivateChatUserEvent : EventBase
{
    public uint userID;

    public static void fireEvent(uint userID) => EventModule.raise<OpenPrivateChatUserEvent>(e => e.userID = userID);
}

/// <summary>Asks the chat window to open the form that reports a message.</summary>
public sealed class OpenReportChatUserEvent : EventBase
{
    public ChatUser chatUser;
    public string content;
    public int time;

    public static void fireEvent(ChatUser chatUser, string content, int time) =>
        EventModule.raise<OpenReportChatUserEvent>(e => (e.chatUser, e.content, e.time) = (chatUser, content, time));
}

/// <summary>The server has answered the request to silence a guild member.</summary>
public sealed class GuildForbidSpeakEvent : EventBase
{
    public int errorCode;

    public static void fireEvent(int errorCode) => EventModule.raise<GuildForbidSpeakEvent>(e => e.errorCode = errorCode);
}
