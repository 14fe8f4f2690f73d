namespace brav.vrk.battle.logic.action.e;

/// <summary>A hero has begun to move; its shadows follow.</summary>
public sealed class ShadowMoveEvent : EventBase
{
    public BattleUnit caster;
}

/// <summary>A hero has stopped moving; its shadows follow.</summary>
public sealed class ShadowStopMoveEvent : EventBase
{
    public BattleUnit caster;
}

/// <summary>A unit has come back to life.</summary>
public sealed class UnitReviveEvent : EventBase
{
    public static readonly UnitReviveEvent Instance = new();

    public BattleUnit unit;
}
