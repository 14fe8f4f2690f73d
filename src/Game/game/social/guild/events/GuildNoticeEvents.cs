namespace brav.vrk.guild.e;

// Events raised by the server's guild notices.
public sealed class DonateNotifyEvent : EventBase;

public sealed class GuildDevelopmentNotifyEvent : EventBase
{
    public byte type; // DEVELOPMENT_TYPE
    public int level;
    public int time; // when the running upgrade ends
}

public sealed class GuildGcashChangeNotifyEvent : EventBase;

public sealed class GuildInvitationNotifyEvent : EventBase
{
    public string guildName = "";
    public int guildLevel;
    public string presidentName = "";
    public int presidentLevel;
}

public sealed class GuildSkillLevelUpNotifyEvent : EventBase
{
    public int skillIndex;
    public int level;
}

/// <summary>Somebody has applied to the guild.</summary>
public sealed class InitiationEvent : EventBase;

public sealed class JoinGuildNotifyEvent : EventBase
{
    public string guildName = "";
}

public sealed class SelfKickedOutGuildEvent : EventBase;

/// <summary>The guild's notice, declaration or icon has changed.</summary>
public sealed class UpdateGuildMainInfoEvent : EventBase;

public sealed class UpdateMembersEvent : EventBase;
