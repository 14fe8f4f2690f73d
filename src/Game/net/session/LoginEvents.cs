namespace brav.vrk.battle.logic.net.e;

/// <summary>The server has something to say to everyone.</summary>
public sealed class BroadCastEvent : EventBase
{
    public string content = "";
    public int interval; // seconds
    public int count;
    public uint id;
}

/// <summary>The server doesn't let this version in.</summary>
public sealed class CheckVersionErrorEvent : EventBase;

/// <summary>The player is signed in, for the first time or anew.</summary>
public sealed class LoginCompleteEvent : EventBase;

/// <summary>Someone is signed in to the account elsewhere.</summary>
public sealed class RepeatLoginEvent : EventBase;

/// <summary>The server has sent the player away.</summary>
public sealed class ServerKickUserEvent : EventBase;

/// <summary>There is a newer version than this one.</summary>
public sealed class VersionCheckError : EventBase;
