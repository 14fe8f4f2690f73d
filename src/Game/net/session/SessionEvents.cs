namespace brav.vrk.battle.logic.net.e;

/// <summary>An attempt to connect to the game server has failed; the next one follows.</summary>
public sealed class ConnectFailedEvent : EventBase;

/// <summary>The connection stands again while someone is signed in.</summary>
public sealed class ConnectSuccessEvent : EventBase;

/// <summary>The connection was closed while someone was signed in.</summary>
public sealed class DisConnectEvent : EventBase;
