using brav.vrk.battle.logic.framesynchr.command;
using static ProtoC.Action.BODY;

namespace LocalServer.Game;

public enum SeatState
{
    /// <summary>Waits for a lone player's frames or for a snapshot before the battle can be sent.</summary>
    Waiting,

    /// <summary>Has the battle and gets its frames, but isn't ready yet.</summary>
    Loading,
    Playing,

    /// <summary>The hero's leave action has run; its gains are expected next.</summary>
    Left,
}

/// <summary>A player's seat in a battle, from entry until the player leaves or disconnects.</summary>
public sealed class Seat(BattleHost host, Player player, P_CB_EnterBattle_Req entry)
{
    private bool _isLeaving;
    private uint _lastActionIndex;

    public BattleHost Host => host;

    public Player Player => player;

    public Connection Connection { get; } = player.Connection!;

    public P_CB_EnterBattle_Req Entry => entry;

    public SeatState State { get; internal set; }

    /// <summary>The hero is in the battle and its leave hasn't been queued.</summary>
    public bool CanAct => State == SeatState.Playing && !_isLeaving;

    /// <summary>Set while another player's client is uploading the battle for this one.</summary>
    internal Snapshot? Snapshot { get; set; }

    /// <summary>The frame from which the snapshot that this client got counts as sound; 0 if it got the record.</summary>
    internal uint TrialEnd { get; set; }

    internal UdpPeer? UdpPeer { get; set; }

    /// <summary>Queues an action for the hero in the next frame. Does nothing unless <see cref="CanAct"/>.</summary>
    public void Act(ActionType type, Packable body)
    {
        if (CanAct && !(host.Game.IsPlain && ClientActions.IsExtra(type)))
            Put(new FrameAction(player.ID, type, Wire.Write(body)));
    }

    /// <summary>Takes the hero out of this battle; its client then reports the gains and enters the destination.</summary>
    public void LeaveFor(BattleHost destination, LeaveKind kind, string reason, bool leaveTeam)
    {
        if (!CanAct)
            return;
        destination.Visitors.Add(player);
        player.Journey.nextID = destination.ID;
        Act(ActionType.AT_UNIT_LEAVE_BATTLE, new UnitLeaveBattle
        {
            battleID = destination.ID,
            serverAddress = host.Game.Address,
            battleType = (byte)kind,
            reason = reason,
            leaveTeam = leaveTeam,
        });
    }

    /// <summary>Accepts the first copy of an action, which the client sends by both TCP and UDP.</summary>
    internal void Receive(ProtoC.Action action, bool isByUdp)
    {
        // A datagram may overtake a lost one, so it only counts if it is the very next.
        var isNew = isByUdp ? action.index == _lastActionIndex + 1 && host.Mode == HostMode.Multiple : action.index > _lastActionIndex;
        if (!isNew)
            return;
        _lastActionIndex = action.index;
        if (!CanAct || !ClientActions.IsAllowed((ActionType)action.type) || !host.Accepts(action))
            return;
        host.Game.Raise(new ActionOffered(this, action));
        host.Game.Raise(new ActionTaken(this, action));
        Put(FrameAction.From(player.ID, action));
    }

    private void Put(FrameAction action)
    {
        host.Put(action);
        if (action.Type == ActionType.AT_UNIT_LEAVE_BATTLE)
            host.Game.AfterCommit(() => _isLeaving = true);
    }
}
