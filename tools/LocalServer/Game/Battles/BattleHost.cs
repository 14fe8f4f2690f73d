namespace LocalServer.Game;

public enum HostMode
{
    /// <summary>Nobody is ready, so no frames pass.</summary>
    Stopped,

    /// <summary>The server numbers the frames.</summary>
    Multiple,

    /// <summary>The only player numbers the frames and uploads them.</summary>
    Single,
}

/// <summary>
/// Hosts one battle: orders its players' actions, sends them to every seat and records them. It lives in memory. Only its
/// frames are rolled back, so a request changes anything else only after its last check.
/// </summary>
public sealed partial class BattleHost(GameServer game, string id, BattleBuildParam param)
{
    private readonly List<Seat> _seats = [];
    private readonly Dictionary<Type, object> _memory = [];

    public GameServer Game => game;

    public string ID => id;

    public BattleBuildParam Param => param;

    public BattleRecord Record { get; } = new(param);

    public HostMode Mode { get; private set; }

    public IReadOnlyList<Seat> Seats => _seats;

    /// <summary>Every player who has been sent to this battle, seated or not.</summary>
    public HashSet<Player> Visitors { get; } = [];

    /// <summary>The players whose heroes are here, connected or not.</summary>
    public IEnumerable<Player> Occupants => Visitors.Where(player => player.Journey.battleID == id);

    public BATTLEFIELD_TYPE Type => (BATTLEFIELD_TYPE)param.type;

    /// <summary>The camp or a team room: the server changes the hero's items there, and the battle can't be resumed.</summary>
    public bool IsResting => Type is BATTLEFIELD_TYPE.BFT_LOBBY or BATTLEFIELD_TYPE.BFT_TEAMROOM;

    /// <summary>The <see cref="GameServer.BattleRules"/> that the recorded frames were played with.</summary>
    public string Rules { get; private init; } = game.BattleRules;

    /// <summary>An update has changed what battles compute since this one began, so its record can't be continued.</summary>
    public bool IsOutdated => Rules != game.BattleRules;

    /// <summary>The server's uptime when a player last left a seat.</summary>
    public long LastUsed { get; private set; } = game.Clock.Uptime;

    /// <summary>State that a feature keeps with this battle; it is not stored.</summary>
    public T Memory<T>() where T : class, new() => _memory.GetOrCreate<T>();

    public void Broadcast(Packable message)
    {
        var packet = Packet.Of(message);
        _seats.ForEach(seat => seat.Connection.Send(packet));
    }

    /// <summary>Seats a player. In single mode, the battle is only sent after the lone player's frames have been uploaded.</summary>
    internal void Enter(Seat seat)
    {
        _seats.Add(seat);
        seat.Connection.Seat = seat;
        if (Mode == HostMode.Single)
            Beckon();
        else
            Admit(seat);
    }

    /// <summary>
    /// Notes that a player is due here. Its client goes on by itself; after a broken connection, the server sends it here when it is
    /// back in its old battle, or instead of the camp.
    /// </summary>
    /// <param name="inviterID">The player beside whom the hero arrives; 0 for the entrance.</param>
    public void Expect(Player player, int inviterID = 0)
    {
        Visitors.Add(player);
        (player.Journey.nextID, player.Journey.inviterID) = (id, inviterID);
    }

    internal void Start(Seat seat)
    {
        seat.State = SeatState.Playing;
        if (seat.TrialEnd > 0)
            seat.TrialEnd = Record.Frame + TrialFrames;
        seat.Connection.Send(new P_BC_BattleStart_Brd());
        if (Mode == HostMode.Stopped)
            RunFrames();
    }

    internal void Remove(Seat seat)
    {
        _seats.Remove(seat);
        _former.Add(seat.Player);
        if (seat.TrialEnd > Record.Frame)
            _needingRecord.Add(seat.Player);
        seat.Connection.Seat = null;
        LastUsed = game.Clock.Uptime;
        if (!_seats.Exists(other => other.State == SeatState.Playing))
            Stop();
        if (Mode != HostMode.Single)
            AdmitWaiting();
    }

    /// <summary>Does nothing if no frames are running.</summary>
    internal void Stop()
    {
        // Records a leave that is still queued, so that the next entry finds it in the journey.
        if (Mode == HostMode.Multiple)
            FlushActions();
        Mode = HostMode.Stopped;
    }

    private void AdmitWaiting()
    {
        foreach (var seat in _seats.Where(seat => seat.State == SeatState.Waiting))
            Admit(seat);
    }

    private void Admit(Seat seat)
    {
        if (!TryRequestSnapshot(seat))
            SendRecord(seat);
    }

    private static void AcceptEntry(Seat seat)
    {
        (seat.State, seat.Snapshot) = (SeatState.Loading, null);
        seat.Connection.Send(new P_BC_EnterBattle_Ack { Code = BattleCodes.Ok });
    }

    private void SendRecord(Seat seat)
    {
        AcceptEntry(seat);
        if (Record.Frame > 0)
        {
            Record.SendTo(seat.Connection);
            return;
        }

        seat.Connection.Send(new P_BC_BattleBuildParam_Ntf { buildParam = param });
        foreach (var piece in Record.CorpsePieces)
            seat.Connection.Send(piece);
    }
}
