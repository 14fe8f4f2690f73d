namespace brav.vrk.battle.logic.team.e;

/// <summary>The local player's hero has died in a guild battle, or is back.</summary>
public sealed class GuildBattleHeroDeadEvent : EventBase
{
    public bool showUI;
}
