namespace brav.vrk.battle.logic;

/// <summary>What keeps a team from going to the next floor.</summary>
public readonly record struct TeamPrepareExitStatus(bool hasUnprepared, bool hasDeadTeammate);
