namespace brav.vrk.battle.logic.team.e;

/// <summary>Items have left a bag.</summary>
public sealed class DiscardItemEvent : EventBase
{
    public readonly DiscardItemEventContext context = new();
}

public sealed class DiscardItemEventContext
{
    public int bagIndex;
    public uint itemID;
    public Handle handle;
}

/// <summary>The local player's hero has died in a guild battle, or is back.</summary>
public sealed class GuildBattleHeroDeadEvent : EventBase
{
    public bool showUI;
}
