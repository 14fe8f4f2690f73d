namespace LocalServer.Game;

/// <summary>A battle is about to be created. Features may refuse it, charge for it or complete its parameters.</summary>
public sealed record BattleCreating(Player Player, P_CB_CreateBattle_Req Request, BattleBuildParam Param) : ServerEvent;

/// <summary>A battle was created or matched for a player, who is now heading there.</summary>
public sealed record BattleCreated(Player Player, P_CB_CreateBattle_Req Request, BattleHost Host) : ServerEvent;

/// <summary>A client has loaded its battle.</summary>
/// <param name="IsJoining">Whether the hero joins in the next frame; otherwise it is there already.</param>
public sealed record HeroReady(Seat Seat, bool IsJoining) : ServerEvent;

/// <summary>A client's action is about to go into one of the server's frames. A feature may still change its body.</summary>
public sealed record ActionOffered(Seat Seat, ProtoC.Action Action) : ServerEvent;

/// <summary>A client's action has been accepted, in either frame mode.</summary>
public sealed record ActionTaken(Seat Seat, ProtoC.Action Action) : ServerEvent;

/// <summary>A hero has left a battle and its gains have been booked.</summary>
public sealed record GainsBooked(Player Player, BattleHost Host, Gains Gains) : ServerEvent;

/// <summary>A player has left a battle or lost the connection to it.</summary>
public sealed record SeatLeft(Seat Seat) : ServerEvent;

/// <summary>Nobody can return to a battle any more, and its record is about to be deleted.</summary>
public sealed record BattleEnded(BattleHost Host) : ServerEvent;
