/*
 * Gives listeners the outcome of guild requests, one event type for each kind of request. Most
 * types derive from GuildAnswerEvent and share its errCode, so a handler can check for success
 * before it reads the fields of the concrete type. The level-up event and the two invitation
 * events derive from EventBase directly and hold their own errorCode, so code written against
 * GuildAnswerEvent doesn't cover them. A field that the raiser doesn't set keeps its default.
 */
namespace brav.vrk.guild.e;

/// <summary>The server's answer to a guild request.</summary>
public abstract class GuildAnswerEvent : EventBase
{
    public ushort errCode; // 0 for success
}

public sealed class FinishChangeGuildIconEvent : GuildAnswerEvent
{
    public byte icon;
    public bool unlock; // no further request follows
}

public sealed class FinishCreateGuildEvent : GuildAnswerEvent;

public sealed class FinishDissolveGuildEvent : GuildAnswerEvent;

public sealed class FinishGuildChangePositionEvent : GuildAnswerEvent
{
    public int userID;
    /// <summary>
    /// A POSITION_TYPE value. Left unset it is 0, which reads as PT_PRESIDENT, so check errCode
    /// first.
    /// </summary>
    public byte position;
}

public sealed class FinishGuildDevelopmentEvent : GuildAnswerEvent
{
    public byte type; // DEVELOPMENT_TYPE
}

public sealed class FinishGuildDonateEvent : GuildAnswerEvent;

public sealed class FinishGuildKickUserEvent : GuildAnswerEvent
{
    public int userID;
}

public sealed class FinishGuildNoticeEvent : GuildAnswerEvent
{
    public string content = "";
}

public sealed class FinishGuildSignEvent : GuildAnswerEvent;

public sealed class FinishGuildSkillLevelUpEvent : GuildAnswerEvent;

public sealed class FinishHandleInitiationListEvent : GuildAnswerEvent
{
    public bool approval;
    public bool unLock; // no further request follows
}

public sealed class FinishJoinGuildEvent : GuildAnswerEvent
{
    public string guildName = "";
}

public sealed class FinishLeaveGuildEvent : GuildAnswerEvent;

public sealed class FinishLoadGuildEvent : GuildAnswerEvent
{
    public bool openTab;
}

public sealed class FinishReMarkEvent : GuildAnswerEvent
{
    public string name = "";
}

public sealed class FinishSerachGuildEvent : GuildAnswerEvent
{
    /// <summary>
    /// Null until the raiser sets it, so test it before use.
    /// </summary>
    public GuildData? data;
    public string serachName = "";
}

public sealed class FinishTakeDonateRewardEvent : GuildAnswerEvent;

public sealed class FinishTakeGuildBattleRewardEvent : GuildAnswerEvent;

public sealed class GuildDeclarationEvent : GuildAnswerEvent
{
    public string content = "";
    public bool unlock; // no further request follows
}

public sealed class FinishGuildLevelUpEvent : EventBase
{
    public ushort errorCode;
}

/// <summary>The server has answered the player's invitation of somebody else.</summary>
public sealed class FinishGuildInvitationEvent : EventBase
{
    public ushort errorCode;
}

/// <summary>The server has answered the player's acceptance of an invitation.</summary>
public sealed class FinishHandleGuildInvitationEvent : EventBase
{
    public ushort errorCode;
}
