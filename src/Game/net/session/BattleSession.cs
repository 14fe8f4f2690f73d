namespace brav.vrk.battle.logic.net;

/// <summary>The one connection to the game server, which carries all traffic, that of the lobby too.</summary>
[Pending]
public class BattleSession : ThreadSessionC;
