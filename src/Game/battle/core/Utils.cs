using brav.vrk.battle.logic.location;

namespace brav.vrk.battle.logic.core;

/// <summary>Distances on the map, in cells. A diagonal step counts one and a half.</summary>
public static class Utils
{
    /// <summary>The side of the map blocks within which units look for each other.</summary>
    private const int BLOCK_SIZE = 40;

    public static LocationHandler getLocationHandler(BattleUnit unit) => unit.location.getLocationHandler();

    public static Cell? getCell(BattleUnit unit) => unit.location.getCell();

    public static int getCellDistance(Cell a, Cell b)
    {
        int dx = Math.Abs(a.getX() - b.getX());
        int dy = Math.Abs(a.getY() - b.getY());
        return dx > dy ? dx + dy / 2 : dy + dx / 2;
    }

    /// <summary>From the nearest cell of one unit to that of the other; both stand on the map.</summary>
    public static int getDistance(BattleUnit a, BattleUnit b) => getDistance(a, getCell(a)!, b);

    /// <summary>The same, as if the first unit stood on the given cell.</summary>
    public static int getDistance(BattleUnit a, Cell cell, BattleUnit b)
    {
        Cell other = getCell(b)!;
        return getCellDistance(getLocationHandler(a).getNearCell(cell, other), getLocationHandler(b).getNearCell(other, cell));
    }

    public static bool isSameMap(Cell a, Cell b) =>
        getCellDistance(a, b) < BLOCK_SIZE && a.getX() / BLOCK_SIZE == b.getX() / BLOCK_SIZE && a.getY() / BLOCK_SIZE == b.getY() / BLOCK_SIZE;
}
