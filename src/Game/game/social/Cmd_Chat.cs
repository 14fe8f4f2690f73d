namespace brav.vrk.chat.net;

/// <summary>Answers and notices of the chat.</summary>
[Pending]
public static class Cmd_Chat
{
    public static bool onForbidSpeakTime(Session session, Message message) => true;

    public static bool onChatAck(Session session, Message message) => true;

    public static bool onGuildForbidSpeakTime(Session session, Message message) => true;
}
