namespace LocalServer.Game.Conversations;

[Conversation]
public static class TimeConversation
{
    public static P_SC_GetTimeZone_Ack GetTimeZone(Connection connection, P_CS_GetTimeZone_Req _) =>
        new() { timeZone = ServerClock.TimeZone, nowTime = connection.Game.Clock.Now };

    public static P_SC_SnycTimestamp_Ack GetTimestamp(Connection connection, P_CS_SnycTimestamp_Req _) =>
        new() { timestamp = (ulong)connection.Game.Clock.Date.ToUnixTimeMilliseconds() };
}
