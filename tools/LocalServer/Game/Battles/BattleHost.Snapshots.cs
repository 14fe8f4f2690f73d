namespace LocalServer.Game;

/// <summary>A battle's state being relayed from a playing client to a joining one.</summary>
/// <param name="Deadline">The uptime at which the joiner gets the record instead.</param>
internal sealed record Snapshot(Seat Source, long Deadline)
{
    /// <summary>Null until the source has announced the frame and the size.</summary>
    public P_CB_BattleSaveData_Ack? Head { get; set; }

    public List<byte> Bytes { get; } = [];
}

// Entry by snapshot, which saves the joiner from replaying a long battle. The record is the fallback for every failure.
public sealed partial class BattleHost
{
    private const int SnapshotTimeout = 2000;
    private const int MaxSnapshotSize = 8 * 1024 * 1024;

    /// <summary>About twenty seconds. A client that finds its snapshot damaged does so earlier.</summary>
    private const uint TrialFrames = 300;

    /// <summary>How much longer a battle may be for a returning player. A quarter of an hour replays in about four seconds.</summary>
    private const uint ReturnFactor = 3;

    /// <summary>The players who came back too soon after they had got a snapshot; it may have been damaged.</summary>
    private readonly HashSet<Player> _needingRecord = [];

    /// <summary>The players who have left a seat, or lost the connection to it.</summary>
    private readonly HashSet<Player> _former = [];

    internal void BeginSnapshot(Seat source, P_CB_BattleSaveData_Ack head) => FindJoiner(source, head.userID)?.Snapshot!.Head = head;

    internal void AddToSnapshot(Seat source, long userID, byte[] chunk)
    {
        if (FindJoiner(source, userID) is not { Snapshot: { Head: { } head } snapshot } joiner)
            return;

        snapshot.Bytes.AddRange(chunk);
        if (head.totalSize > MaxSnapshotSize || head.frame > Record.Frame || Record.Frame - head.frame > _recentFrames.Count)
            SendRecord(joiner);
        else if (snapshot.Bytes.Count >= head.totalSize)
            SendSnapshot(joiner, head.frame, snapshot.Bytes);
    }

    private Seat? FindJoiner(Seat source, long userID) => _seats.Find(seat => seat.Player.ID == userID && seat.Snapshot?.Source == source);

    /// <summary>A client counts what its player has missed while it replays the frames, which a snapshot would skip.</summary>
    private uint SnapshotAgeFor(Player player) => _former.Contains(player) ? ReturnFactor * game.SnapshotAge : game.SnapshotAge;

    private bool TryRequestSnapshot(Seat joiner)
    {
        if (_needingRecord.Remove(joiner.Player) || Record.Frame < SnapshotAgeFor(joiner.Player) || _seats.Find(seat => seat.CanAct) is not { } source)
            return false;
        if (joiner.Snapshot?.Source == source)
            return true;

        joiner.Snapshot = new Snapshot(source, game.Clock.Uptime + SnapshotTimeout);
        source.Connection.Send(new P_BC_BattleSaveData_Req
        {
            frame = Record.Frame + 1,
            userID = joiner.Player.ID,
            characterIndex = joiner.Player.Index,
        });
        return true;
    }

    private void SendSnapshot(Seat joiner, uint frame, List<byte> bytes)
    {
        AcceptEntry(joiner);
        joiner.TrialEnd = uint.MaxValue;
        joiner.Connection.Send(new P_BC_BattleSaveDataStart_Ntf { frame = frame, totalSize = bytes.Count });
        foreach (var chunk in bytes.Chunk(BattleRecord.ChunkSize))
            joiner.Connection.Send(new P_BC_BattleSaveData_Ntf { data = new TinyBinary { m_buff = chunk } });
        foreach (var actions in _recentFrames.TakeLast((int)(Record.Frame - frame)))
            SendFrame(joiner, ++frame, actions);
    }

    private void GiveUpLateSnapshots(long now)
    {
        foreach (var seat in _seats)
        {
            if (seat.Snapshot?.Deadline <= now)
                SendRecord(seat);
        }
    }
}
