namespace brav.vrk.battle.logic.net;

/// <summary>How far away each of the servers is that the player can choose.</summary>
[Pending]
public sealed class ReqPingControl;
