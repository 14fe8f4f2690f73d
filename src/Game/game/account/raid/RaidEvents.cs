namespace game.ui.mpraid.e;

/// <summary>The answer to the question whether the player can still follow the captain.</summary>
public sealed class JoinWaitRoomEvent : EventBase
{
    public int code; // 0 for yes
}

/// <summary>The reward of a passed level has arrived completely. It may be empty.</summary>
public sealed class ShowMPRaidRewardEvent : EventBase;

/// <summary>The check of a friend's progress before an invitation has ended.</summary>
public sealed class FinishMpRaidInviteEvent : EventBase;
