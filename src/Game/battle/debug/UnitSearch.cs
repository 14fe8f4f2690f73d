namespace brav.vrk.battle.logic;

/// <summary>Unit lookups for screens and developer tools. They allocate, so don't call them every frame.</summary>
internal static class UnitSearch
{
    /// <summary>The camp's training dummy.</summary>
    [RowOf<UnitInfo>] public const uint DUMMY_ID = 198;

    /// <summary>Returns the matching units in pool order.</summary>
    public static List<BattleUnit> findUnits(this UnitPool units, Predicate<BattleUnit> isWanted)
    {
        List<BattleUnit> found = [];
        foreach (BattleUnit unit in units)
        {
            if (isWanted(unit))
                found.Add(unit);
        }
        return found;
    }

    public static BattleUnit? findFirstUnit(this UnitPool units, Predicate<BattleUnit> isWanted) => units.findUnits(isWanted).FirstOrDefault();

    public static BattleUnit? findUnitByID(this UnitPool units, uint id) => units.findFirstUnit(unit => unit.id == id);
}
