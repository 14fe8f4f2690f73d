namespace LocalServer.Game;

/// <summary>
/// Stores each user's last answer to a request that changed items until the client has received it. If the connection
/// breaks before that, the client sends the request again as soon as it has reconnected, while its hero isn't in a battle
/// yet. It gets the stored answer then, so that nothing is paid twice.
/// </summary>
[Conversation]
public static partial class ItemAnswers
{
    /// <summary>The client repeats the requests for these, too, although they carry no item version.</summary>
    private static readonly Type[] WithoutVersion =
        [typeof(P_SC_VoucherBuy_Ack), typeof(P_SC_GetCurseBottle_Ack), typeof(P_SC_UseGiftCode_Ack)];

    private static readonly ushort[] ItemNotices = [Wire.IDOf(typeof(P_SC_UpdateItem_Ntf)), Wire.IDOf(typeof(P_SC_DeleteItem_Ntf))];

    /// <summary>A client that signs in anew, perhaps on another device, has forgotten its requests, so an equal one is a new one.</summary>
    public static void Forget(WorldEntered entered) => Forget(entered.User);

    internal static bool Include(Type answer) => answer.GetField("itemVersion") != null || WithoutVersion.Contains(answer);

    /// <param name="answerID">Identifies the answer among the messages that the request causes.</param>
    /// <param name="handle">Carries the request out. Not called for one that is only repeated.</param>
    internal static void Answer(Connection connection, Packet request, ushort answerID, System.Action handle)
    {
        if (connection.Player is not { } player)
        {
            handle();
            return;
        }

        var (exchange, receivers) = (connection.Memory<Exchange>(), connection.Game.Memory<Receivers>());
        var canBeRepeated = !exchange.HasRequested && connection.Seat == null && !receivers.Contains(player.ID);
        exchange.HasRequested = true;
        connection.Game.Transact(() =>
        {
            var last = player.User.Section<LastAnswer>();
            if (canBeRepeated && (last.characterIndex, last.request) == (player.Index, request.Fingerprint))
                last.messages.ForEach(message => connection.Send(new Packet(message.id, message.body.m_buff)));
            else
                (last.characterIndex, last.request, last.messages) = (player.Index, request.Fingerprint, Record(connection, answerID, handle));

            // The client answers a ping at once, and so confirms everything that was sent before it.
            connection.Send(new Packet(Types.SYSPING_REQ, []));
        });
        exchange.AwaitsReceipt = true;
        receivers.Remove(player.ID);
    }

    /// <summary>Call for every ping that is sent, also for one that only keeps the connection alive.</summary>
    internal static void CountPing(Connection connection) => connection.Memory<Exchange>().UnansweredPings++;

    /// <summary>
    /// Call when the client has answered a ping. Answers to pings don't tell them apart, so the client has received the last answer
    /// for certain once none is left.
    /// </summary>
    internal static void Confirm(Connection connection)
    {
        var exchange = connection.Memory<Exchange>();
        exchange.UnansweredPings--;
        if (exchange.UnansweredPings > 0 || !exchange.AwaitsReceipt || connection.User is not { } user)
            return;
        exchange.AwaitsReceipt = false;
        connection.Game.Memory<Receivers>().Add(user.ID);
        connection.Game.RunGuarded(nameof(Confirm), () => Forget(user));
    }

    private static void Forget(User user)
    {
        var last = user.Section<LastAnswer>();
        (last.request, last.messages) = ("", []);
    }

    /// <summary>
    /// Returns the answer, what follows it, and the item notices before it, from which the client learns what it has gained. It loads
    /// everything else anew when it signs in.
    /// </summary>
    private static List<SentMessage> Record(Connection connection, ushort answerID, System.Action handle)
    {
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
        return
        [
            .. sent.TakeWhile(packet => packet.ID != answerID).Where(packet => ItemNotices.Contains(packet.ID))
                .Concat(sent.SkipWhile(packet => packet.ID != answerID))
                .Select(packet => new SentMessage { id = packet.ID, body = new() { m_buff = packet.Body } }),
        ];
    }

    /// <summary>The users who have received their last answer, because a full disk can't forget it.</summary>
    private sealed class Receivers : HashSet<int>;

    private sealed class Exchange
    {
        /// <summary>Whether a request that changes items has come by this connection. Only the first can be a repeated one.</summary>
        public bool HasRequested { get; set; }

        public bool AwaitsReceipt { get; set; }

        public int UnansweredPings { get; set; }
    }

    [Record]
    internal sealed partial class LastAnswer
    {
        public int characterIndex;
        public string request = ""; // its fingerprint; empty once the client has the answer
        public List<SentMessage> messages = [];
    }

    [Record]
    internal sealed partial class SentMessage
    {
        public ushort id;
        public TinyBinary body;
    }
}
