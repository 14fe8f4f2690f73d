namespace brav.vrk.battle.logic.map;

/// <summary>Finds the units around a cell.</summary>
[Pending]
public static class MapUnitFetcher
{
    /// <summary>What the last search has found.</summary>
    public static readonly List<BattleUnit> results = [];

    public delegate bool CheckFunc(BattleUnit originUnit, BattleUnit testedUnit);

    public static void doFetch(
        BattleUnit originUnit, Cell startCell, int radius, CheckFunc checkFunc, int fetchCount, bool ignoreUnCollideUnit) =>
        results.Clear();
}
