namespace brav.vrk.battle.logic.ai;

public enum StrategyType
{
    HUNT,
    SEARCH_TARGET,
    COUNT,
}

public delegate void StrategyExec(BattleUnit aiObject);

public static class StrategyPriority
{
    /// <summary>Indexed by <see cref="StrategyType"/>.</summary>
    public static readonly uint[] Table = [100, 2];
}

public static class StrategyFactory
{
    /// <summary>Indexed by <see cref="StrategyType"/>.</summary>
    public static readonly StrategyExec[] Table = [StrategyFuncs.Hunt, StrategyFuncs.SearchTarget];
}

/// <summary>A monster behaviour that is written in code instead of as an AI script.</summary>
public sealed class StrategyData(StrategyType type)
{
    public readonly uint priority = StrategyPriority.Table[(int)type];
    public readonly StrategyType type = type;
    public readonly StrategyExec exec = StrategyFactory.Table[(int)type];
}
