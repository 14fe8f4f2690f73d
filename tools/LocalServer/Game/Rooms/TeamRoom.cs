namespace LocalServer.Game;

/// <summary>The owner and ready flags of a battle in which a team gathers for a raid.</summary>
public sealed class TeamRoom(BattleHost host)
{
    private readonly State _state = host.Memory<State>();
    private readonly RaidTeam _team = new(host);

    /// <summary>The creator, until that player leaves.</summary>
    public int OwnerID => _state.HeirID ?? host.Param.createrData.playerID;

    /// <summary>The raid that the team has left for, if it has.</summary>
    public BattleHost? Raid
    {
        get => _state.Raid;
        set => _state.Raid = value;
    }

    public bool HasLeft => Raid != null;

    /// <summary>Whether another player can join.</summary>
    public bool HasPlace => !HasLeft && _team.HasPlace;

    /// <summary>Whether a player takes the room's whole team along: only its owner does, and only to a raid.</summary>
    public static bool IsDeparture(Seat from, BattleHost to) =>
        from.Host.Type == BATTLEFIELD_TYPE.BFT_TEAMROOM && to.Type == BATTLEFIELD_TYPE.BFT_TEAMRAID
        && new TeamRoom(from.Host).OwnerID == from.Player.ID;

    public List<CharacterState> Describe() =>
        [.. host.Seats.Select(seat => new CharacterState { userID = seat.Player.ID, state = _state.ReadyIDs.Contains(seat.Player.ID) })];

    public void SetReady(Player player, bool isReady)
    {
        if (isReady)
            _state.ReadyIDs.Add(player.ID);
        else
            _state.ReadyIDs.Remove(player.ID);
        Announce();
    }

    public void Announce() => host.Broadcast(new P_BC_ChangeBattleRoomState_Ntf { roomState = Describe() });

    /// <summary>Gives the room to the longest-standing member if its owner is gone.</summary>
    public void EnsureOwner()
    {
        if (host.Seats.Count == 0 || host.Visitors.Any(visitor => visitor.ID == OwnerID && _team.IsHereOrComing(visitor)))
            return;
        _state.HeirID = host.Seats[0].Player.ID;
        host.Broadcast(new P_BC_RoomOwnerChange_Ntf { newOwner = OwnerID });
    }

    private sealed class State
    {
        public HashSet<int> ReadyIDs { get; } = [];

        public int? HeirID { get; set; }

        public BattleHost? Raid { get; set; }
    }
}
