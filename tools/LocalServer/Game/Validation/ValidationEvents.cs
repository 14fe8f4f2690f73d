namespace LocalServer.Game;

// What a validator has found in a battle. Each is raised once for a hero's leave, shortly after its gains were booked;
// the player may be offline by then.

public sealed record BossKilled(Player Player, int BossID) : ServerEvent;

/// <summary>The client claimed to have passed the floor, and the replay confirms it.</summary>
public sealed record PassConfirmed(Player Player, string BattleID) : ServerEvent;

/// <summary>The client claimed to have passed the floor, but a replay under the same rules doesn't.</summary>
public sealed record PassRefuted(Player Player, string BattleID) : ServerEvent;

/// <summary>
/// A player has passed a floor before an update. No replay can confirm that any more, as it would follow other rules, so the player is
/// believed.
/// </summary>
/// <param name="Frame">A frame in which the floor had been passed.</param>
public sealed record PassTrusted(Player Player, BattleHost Host, uint Frame) : ServerEvent;

public sealed record HuntPassed(Player Player, P_CS_HuntingPass_Ntf Pass) : ServerEvent;

public sealed record ChallengePassed(Player Player, P_CS_PassEndless_Ntf Pass) : ServerEvent;

/// <summary>A team from one guild has passed a raid. Raised for each of its members.</summary>
public sealed record RaidPassed(Player Player, P_CS_InstanceResult_Ntf Result) : ServerEvent;

/// <summary>Raised for every hero who was there when an activity battle was passed, and for those who died before.</summary>
public sealed record ActivityInstancePassed(Player Player, P_CS_PassActivityInstance_Ntf Pass) : ServerEvent;

public sealed record GuildBattleFinished(Player Player, P_CS_GuildBattleResult_Ntf Result) : ServerEvent;

/// <summary>The items that a hero has found in a battle, by id.</summary>
public sealed record ItemsEarned(Player Player, P_CS_BattleGainReport_Ntf Report) : ServerEvent;

/// <param name="Corpse">The dead hero as the client's text, in UTF-8.</param>
public sealed record HeroDied(Player Player, byte Difficulty, int Floor, List<byte> Corpse) : ServerEvent;
