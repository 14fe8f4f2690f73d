namespace brav.vrk.guild.e;

/// <summary>The server has answered the player's invitation of somebody else.</summary>
public sealed class FinishGuildInvitationEvent : EventBase
{
    public ushort errorCode;
}

/// <summary>The server has taken the player's answer to an invitation.</summary>
public sealed class FinishHandleGuildInvitationEvent : EventBase
{
    public ushort errorCode;
}
