namespace LocalServer.Game;

/// <summary>
/// Keeps each character's last answer to a request that changed items until the client has received it. If the connection
/// breaks before that, the client sends the request again right after signing in, while its hero isn't in a battle yet.
/// The old answer is repeated then, so that nothing is paid twice.
/// </summary>
internal sealed class ItemAnswers
{
    /// <summary>In seconds. The client notices a missing answer after 15 s, and needs a few more to reconnect.</summary>
    private const int MaxAge = 30;

    private readonly Dictionary<Player, Entry> _last = [];

    /// <param name="answerID">Identifies the answer among the messages that the request causes.</param>
    /// <param name="handle">Carries the request out. Not called for one that is only repeated.</param>
    public void Answer(Connection connection, Packet request, ushort answerID, System.Action handle)
    {
        if (connection.Player is not { } player)
        {
            handle();
            return;
        }
        if (_last.GetValueOrDefault(player) is { } last && last.Answers(connection, request))
        {
            last.Packets.ForEach(connection.Send);
            return;
        }

        List<Packet> sent = [];
        connection.Sending += sent.Add;
        try
        {
            handle();
        }
        finally
        {
            connection.Sending -= sent.Add;
        }
        // Before the answer come notices of changes, which the client loads anew when it signs in.
        _last[player] = new(connection, request.Fingerprint, [.. sent.SkipWhile(packet => packet.ID != answerID)], player.Now);
        // The client answers a ping at once, and so confirms everything that was sent before it.
        connection.Send(new Packet(Types.SYSPING_REQ, []));
    }

    /// <summary>Forgets the last answer on this connection, so that an equal request is a new one.</summary>
    public void Confirm(Connection connection)
    {
        if (connection.Player is { } player && _last.GetValueOrDefault(player)?.Connection == connection)
            _last.Remove(player);
    }

    private sealed record Entry(Connection Connection, string Request, List<Packet> Packets, int Time)
    {
        public bool Answers(Connection connection, Packet request) =>
            connection != Connection && connection.Seat == null
            && Time + MaxAge >= connection.Game.Clock.Now && request.Fingerprint == Request;
    }
}
