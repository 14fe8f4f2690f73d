namespace brav.vrk.battle.logic.net.e;

/// <summary>A message from the server to all players.</summary>
public sealed class BroadCastEvent : EventBase
{
    public string content = "";
    public int interval; // seconds
    public int count;
    public uint id;
}

/// <summary>The server has refused this client version.</summary>
public sealed class CheckVersionErrorEvent : EventBase;

/// <summary>The player is signed in, for the first time or after a reconnect.</summary>
public sealed class LoginCompleteEvent : EventBase;

/// <summary>Someone is signed in to the account elsewhere.</summary>
public sealed class RepeatLoginEvent : EventBase;

/// <summary>The server has kicked the player.</summary>
public sealed class ServerKickUserEvent : EventBase;

/// <summary>The installed patch is out of date, or the check failed.</summary>
public sealed class VersionCheckError : EventBase;

/// <summary>An attempt to connect to the game server has failed; the next one follows.</summary>
public sealed class ConnectFailedEvent : EventBase;

/// <summary>The session has reconnected while an account exists.</summary>
public sealed class ConnectSuccessEvent : EventBase;

/// <summary>The connection was closed while an account exists.</summary>
public sealed class DisConnectEvent : EventBase;

/// <summary>The server has accepted the account; the player chooses a world next.</summary>
public sealed class LoginSuccessEvent : EventBase;

/// <summary>The server has refused a sign-in or a world.</summary>
public sealed class LoginFailedEvent : EventBase
{
    public int code;
    public int complain; // when a ban ends

    public static void raise(int code, int complain) =>
        EventModule.raise<LoginFailedEvent>(e => (e.code, e.complain) = (code, complain));
}

/// <summary>An account was created with this name and password, as the player typed them.</summary>
public sealed class CreateUserSuccess : EventBase, IClassObject
{
    public string username = "";
    public string password = "";

    public void onClassObjectRelease() => password = "";
}

public sealed class CreateUserFailed : EventBase
{
    public int code;
}

public sealed class CreateCharacterEvent : EventBase
{
    public int code;
    public bool success;
    public ulong charaterID; // 0 on failure
}

/// <summary>The hero's attribute points were reset (code 0), or there isn't enough gold for that (code 2).</summary>
public sealed class ResetAttrEvent : EventBase
{
    public bool success;
    public int code;
}
