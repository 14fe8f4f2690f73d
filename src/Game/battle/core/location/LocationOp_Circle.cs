using brav.vrk.battle.logic.collide;

namespace brav.vrk.battle.logic.location;

/// <summary>
/// The rule of the largest units: a diamond with the given radius in cells. They can stand anywhere and push
/// smaller units out of their way.
/// </summary>
public sealed class LocationOp_Circle(int radius) : LocationOp_Area(getDiamond(radius), isCentered: true, reach: 2)
{
    /// <summary>The units being pushed out. Placing one may start another push, which appends to the list.</summary>
    private readonly List<BattleUnit> kickUnits = [];

    public override bool testEnterCell(Cell cell, LocationControl location) => true;

    public override bool enterCell(Cell cell, LocationControl location)
    {
        int first = kickUnits.Count;
        BattleUnit unit = location.getOwner();
        foreach ((int x, int y) in m_cells)
        {
            if (getPart(cell, x, y) is not { } part)
                continue;

            BattleUnit? blocker = part.getCellUnit();
            if (blocker == unit || (blocker != null && !canKick(blocker, unit)))
                continue;
            if (blocker != null)
            {
                kickUnits.Add(blocker);
                blocker.location.leaveMap();
            }
            enterPart(part, location);
        }

        for (int i = first; i < kickUnits.Count; i++)
            kickUnits[i].location.enterMap(kickUnits[i].location.position, minDistance: 0, autoPadding: false);
        kickUnits.RemoveRange(first, kickUnits.Count - first);
        return true;
    }

    public override void leaveCell(Cell cell, LocationControl location)
    {
        foreach ((int x, int y) in m_cells)
            if (getPart(cell, x, y) is { } part && (part.getCellUnit() == location.getOwner() || !blocksCells(location)))
                leavePart(part, location);
    }

    /// <summary>Two such units may overlap, because they would otherwise push each other endlessly.</summary>
    private static bool canKick(BattleUnit blocker, BattleUnit unit) =>
        !CollideVel.isWall(blocker, unit) && blocker.handle.handle >= 0 && blocker.id != unit.id
        && blocker.location.getLocationHandler() is not LocationOp_Circle;

    private static (int x, int y)[] getDiamond(int radius)
    {
        var cells = new List<(int x, int y)>();
        for (int x = 1 - radius; x < radius; x++)
        {
            int height = radius - 1 - Math.Abs(x);
            for (int y = -height; y <= height; y++)
                cells.Add((x, y));
        }
        return [.. cells];
    }
}
