namespace brav.vrk.battle.perform.e;

/// <summary>The damage statistics panel is to open, refresh or close.</summary>
public sealed class DamageStatisticsEvent : EventBase
{
    public TYPE type;

    /// <summary>Whose statistics are shown.</summary>
    public BattleUnit unit;

    public enum TYPE
    {
        OPEN,
        ROUTINE,
        CLOSE,
    }
}
