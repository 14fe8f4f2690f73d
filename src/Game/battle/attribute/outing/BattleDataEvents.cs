namespace brav.vrk.battle.logic.data.e;

/// <summary>A hero's summary has changed.</summary>
public sealed class UpdateBattleDataEvent : EventBase
{
    public Handle handle;
}
