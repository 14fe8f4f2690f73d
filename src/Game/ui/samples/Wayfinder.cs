namespace game.ui.samples;

/// <summary>Finds the way for a hero that a script or a test plays. It only reads the battle.</summary>
public static class Wayfinder
{
    /// <summary>
    /// Returns the direction to walk in. It searches outwards from the goal, so the cell that reaches the hero is the next one.
    /// </summary>
    public static VInt3 findWay(BattleUnit hero, BattleUnit goal)
    {
        Map map = hero.getBattle().mapControl.getMap();
        Cell own = hero.location.getCell()!;
        var seen = new HashSet<Cell> { goal.location.getCell()! };
        var queue = new Queue<Cell>(seen);
        while (queue.TryDequeue(out Cell? cell))
        {
            foreach (var (dx, dy) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)])
            {
                int x = cell.getX() + dx;
                int y = cell.getY() + dy;
                if (!isFree(x, y) || !isFree(x - dx, y) || !isFree(x, y - dy))
                    continue;
                if (map.getCell(x, y) == own)
                    return cell.getCenterPos3() - hero.location.position;
                if (seen.Add(map.getCell(x, y)!))
                    queue.Enqueue(map.getCell(x, y)!);
            }
        }
        return goal.location.position - hero.location.position;

        bool isFree(int x, int y) =>
            map.getCell(x, y) is { } cell && (cell.getCellUnit() is not { } unit || unit == hero || unit == goal);
    }
}
