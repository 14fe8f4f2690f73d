using System.Collections.Immutable;
using brav.vrk.battle.logic.framesynchr.command;

namespace LocalServer.Game;

// Multiple mode, in which the server numbers the frames.
public sealed partial class BattleHost
{
    public const int FrameTime = ProtoC.FrameSynchr.FRAME_LENGTH;

    /// <summary>Milliseconds. After a longer stall the missed frames are skipped.</summary>
    private const int MaxLag = 1000;

    /// <summary>The actions of a frame travel in one message, which holds little more than this.</summary>
    internal const int MaxFrameSize = 65_000;

    /// <summary>Frames that need more than this go by TCP only.</summary>
    private const int MaxDatagramSize = 1200;

    /// <summary>About twenty seconds. A snapshot that is older than this can't be continued.</summary>
    private const int KeptFrames = 300;

    private const int FramesPerDatagram = 3;

    private ImmutableQueue<FrameAction> _waiting = [];

    /// <summary>The actions of the latest frames since the server took over the numbering, oldest first.</summary>
    private readonly List<List<FrameAction>> _recentFrames = [];

    private uint _lastIndex;
    private long _nextFrameAt;

    /// <summary>Queues an action for the next frame, switching to multiple mode if necessary.</summary>
    public void Put(FrameAction action) => game.AfterCommit(() =>
    {
        _waiting = _waiting.Enqueue(action);
        Beckon();
    });

    /// <summary>Removes the hero of a player who has no seat here any more.</summary>
    public void Evict(Player player)
    {
        var leave = new ProtoC.Action.BODY.UnitLeaveBattle { battleType = (byte)LeaveKind.Home, leaveTeam = true };
        Put(new FrameAction(player.ID, ActionType.AT_UNIT_LEAVE_BATTLE, Wire.Write(leave)));
    }

    internal void Step()
    {
        var now = game.Clock.Uptime;
        _nextFrameAt = Math.Max(_nextFrameAt, now - MaxLag);
        for (; Mode == HostMode.Multiple && _nextFrameAt <= now; _nextFrameAt += FrameTime)
            game.Transact(RunFrame);
        GiveUpLateSnapshots(now);
    }

    private void RunFrames()
    {
        Mode = HostMode.Multiple;
        _nextFrameAt = game.Clock.Uptime + FrameTime;
        _recentFrames.Clear();
    }

    /// <summary>Runs frames immediately until the action queue is empty.</summary>
    private void FlushActions()
    {
        while (!_waiting.IsEmpty)
            RunFrame();
    }

    /// <summary>Needs a transaction: if a leave can't be stored, the frame hasn't run, and its actions go on waiting.</summary>
    private void RunFrame()
    {
        var (mode, waiting) = (Mode, _waiting);
        game.OnRollback(() => (Mode, _waiting) = (mode, waiting));
        var (frame, actions) = (Record.Frame + 1, TakeActions());
        _recentFrames.AddRecent(actions, KeptFrames);

        foreach (var seat in _seats.Where(seat => seat.State is SeatState.Loading or SeatState.Playing))
        {
            SendFrame(seat, frame, actions);
            if (seat.UdpPeer is { } peer)
                SendDatagram(peer, frame);
        }
        AddToRecord(frame, actions);
    }

    private static void SendFrame(Seat seat, uint frame, List<FrameAction> actions)
    {
        seat.Connection.Send(new P_BC_FrameSynchar_Ntf { frameNum = frame, total = (ushort)actions.Count });
        if (actions.Count == 0)
            return;
        var packet = Packet.Of(BC_FRAMEACTION_NTF, message => FrameAction.WriteAll(message, actions));
        if (seat.Host.Game.IsPlain && actions.Exists(action => action.Type == ActionType.AT_PUTUNIT))
            SendInPieces(seat, packet.Body);
        else
            seat.Connection.Send(packet);
    }

    /// <summary>The protocol's way for frames that are too long for one message. Here they never are.</summary>
    private static void SendInPieces(Seat seat, byte[] body)
    {
        const int HeadSize = 10;
        const int PieceSize = 5000;
        seat.Connection.Send(new P_BC_PutUnitDataStart_Ntf { allSize = (uint)body.Length, data = new() { m_buff = body[..HeadSize] } });
        foreach (var piece in body[HeadSize..].Chunk(PieceSize))
            seat.Connection.Send(new P_BC_PutUnitData_Ntf { size = (uint)piece.Length, data = new() { m_buff = piece } });
    }

    private void SendDatagram(UdpPeer peer, uint frame)
    {
        const byte OnlyPacket = 1;
        var frames = _recentFrames.TakeLast(FramesPerDatagram).ToList();
        if (frames.Count < FramesPerDatagram || frames.Sum(actions => actions.Sum(action => action.Size)) > MaxDatagramSize)
            return;

        var packet = Packet.Of(BC_UDPFRAMEACTION_NTF, message =>
        {
            message.pack(frame);
            message.pack(OnlyPacket);
            message.pack(OnlyPacket);
            frames.ForEach(actions => FrameAction.WriteAll(message, actions));
        });
        game.AfterCommit(() => game.Udp.Send(peer, packet));
    }

    private List<FrameAction> TakeActions()
    {
        List<FrameAction> actions = [];
        var size = 0;
        while (actions.Count < byte.MaxValue && !_waiting.IsEmpty)
        {
            var next = _waiting.Peek();

            // A leave is always the first action of its frame, so that the frame can be repeated if the gains never arrive.
            if (actions.Count > 0 && (next.Type == ActionType.AT_UNIT_LEAVE_BATTLE || size + next.Size > MaxFrameSize))
                break;
            size += next.Size;
            actions.Add(next with { Index = ++_lastIndex });
            _waiting = _waiting.Dequeue();
        }
        return actions;
    }

    private void AddToRecord(uint frame, List<FrameAction> actions)
    {
        var (frameBefore, lengthBefore) = (Record.Frame, Record.Length);
        game.OnRollback(() => Record.CutBack(frameBefore, lengthBefore));
        Record.Add(frame, actions);
        foreach (var leave in actions.Where(action => action.Type == ActionType.AT_UNIT_LEAVE_BATTLE))
            NoteLeave(leave, frame, lengthBefore);
    }

    /// <summary>The leaver may have lost its connection since the leave was queued; its gains are still due then.</summary>
    private void NoteLeave(FrameAction leave, uint frame, int lengthBefore)
    {
        if (Occupants.FirstOrDefault(player => player.ID == leave.PlayerID) is not { } leaver)
            return;
        var action = Wire.Read<ProtoC.Action.BODY.UnitLeaveBattle>(leave.Body);
        leaver.Journey.leave = [new Journey.Leave { frame = frame, recordLength = lengthBefore, action = action }];
        _seats.Find(seat => seat.Player == leaver)?.State = SeatState.Left;
        Save();
    }
}
