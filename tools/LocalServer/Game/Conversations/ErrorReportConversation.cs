namespace LocalServer.Game.Conversations;

/// <summary>A client's crash report goes to the server's log.</summary>
[Conversation]
public static class ErrorReportConversation
{
    public static P_SC_ClientErrorLogStart_Ack Start(User user, P_CS_ClientErrorLogStart_Req _)
    {
        user.Game.Log($"Crash report of user {user.ID}:");
        return new();
    }

    public static void Append(User user, P_CS_ClientErrorLog_Ntf piece) => user.Game.Log(piece.error);

    public static P_SC_ClientErrorLogEnd_Ack End(User user, P_CS_ClientErrorLogEnd_Req _) => new();
}
