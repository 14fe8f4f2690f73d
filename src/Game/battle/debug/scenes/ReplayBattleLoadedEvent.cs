namespace brav.vrk.battle.logic.debug;

/// <summary>A battle has been loaded for a replay.</summary>
public sealed class ReplayBattleLoadedEvent : EventBase
{
    public static readonly ReplayBattleLoadedEvent Instance = new();
}
