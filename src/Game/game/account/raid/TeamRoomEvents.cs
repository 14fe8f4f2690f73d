namespace brav.vrk.mpraid.e;

public sealed class TeamRoomOwnerChangedEvent : EventBase;

/// <summary>The room's owner has picked another level.</summary>
public sealed class MPRaidLevelChangedEvent : EventBase;
