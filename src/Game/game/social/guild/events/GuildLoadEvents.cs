namespace brav.vrk.guild.e;

/// <summary>A ranking of the guild battle has been loaded.</summary>
public sealed class FinishGetScoreEvent : EventBase
{
    public int rankType; // 0 guilds, 1 players
    public byte weekType; // 0 this week, 1 last week
}

public sealed class FinishLoadGuildListEvent : EventBase;

public sealed class FinishLoadGuildNewsEvent : EventBase;

public sealed class FinishLoadGuildRaidRankEvent : EventBase;

public sealed class FinishLoadGuildRankListEvent : EventBase;

/// <summary>The applicants have been loaded, and there is at least one.</summary>
public sealed class FinishLoasInitiationEvent : EventBase;

public sealed class OpenMyGuildEvent : EventBase;
