using lumo.pyxo;

namespace LocalServer.Game;

/// <summary>The connection with one player, and a handler for each request that it may bring.</summary>
public sealed class PlayerSession : SessionS
{
    private const int ChinaTime = 8 * 3600;

    private readonly Message _answer = new();

    internal static void RegisterHandlers(CommandFactory handlers)
    {
        handlers.registerCommand(ProtoC.CS_GETTIMEZONE_REQ, On(static player => player.TellTime()));
        handlers.registerCommand(ProtoC.CS_SNYCTIMESTAMP_REQ, On(static player => player.TellMoment()));
    }

    /// <summary>A request that nothing here answers yet: the player's client goes on waiting, and the connection stays.</summary>
    internal static bool NoteUnknown(Session session, Message message)
    {
        Console.WriteLine($"Nothing answers message {message.ID()} so far.");
        return true;
    }

    private static MESSAGE_FUNC On(Action<PlayerSession> answer) => (session, _) =>
    {
        answer((PlayerSession)session);
        return true;
    };

    private void TellTime() => Send(ProtoC.SC_GETTIMEZONE_ACK, new ProtoC.P_SC_GetTimeZone_Ack
    {
        timeZone = ChinaTime,
        nowTime = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds(),
    });

    private void TellMoment() => Send(ProtoC.SC_SNYCTIMESTAMP_ACK, new ProtoC.P_SC_SnycTimestamp_Ack
    {
        timestamp = (ulong)DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(),
    });

    private void Send(ushort id, Packable record)
    {
        _answer.ID(id);
        record.dump(_answer);
        sendMessage(_answer);
    }
}
