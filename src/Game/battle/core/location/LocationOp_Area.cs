namespace brav.vrk.battle.logic.location;

/// <summary>The rule of units that always take up the same cells around their anchor.</summary>
/// <param name="cells">Offsets from the anchor, in the order in which they are tested and entered.</param>
/// <param name="isCentered">The anchor is in the middle, not the lower left corner.</param>
/// <param name="reach">How many cells short of its target the unit stops.</param>
public abstract class LocationOp_Area((int x, int y)[] cells, bool isCentered, int reach) : LocationHandler
{
    protected readonly (int x, int y)[] m_cells = cells;

    public override bool testEnterCell(Cell cell, LocationControl location)
    {
        foreach ((int x, int y) in m_cells)
        {
            Cell? part = getPart(cell, x, y);
            if (part == null ? !location.canEnterNullCell() : !testPart(part, location))
                return false;
        }
        return true;
    }

    public override bool enterCell(Cell cell, LocationControl location)
    {
        foreach ((int x, int y) in m_cells)
        {
            Cell? part = getPart(cell, x, y);
            if (part == null ? !location.canEnterNullCell() : !enterPart(part, location))
                return false;
        }
        return true;
    }

    public override void leaveCell(Cell cell, LocationControl location)
    {
        foreach ((int x, int y) in m_cells)
            if (getPart(cell, x, y) is { } part)
                leavePart(part, location);
    }

    public override Cell getNearCell(Cell current, Cell other) =>
        move(current, getSide(current.getX(), other.getX()), getSide(current.getY(), other.getY()), steps: 1);

    public override Cell getTargetNearCell(Cell current, Cell target) =>
        move(target, -getSide(current.getX(), target.getX()), -getSide(current.getY(), target.getY()), reach);

    protected static Cell? getPart(Cell anchor, int x, int y) => anchor.getMap()!.getCell(anchor.getX() + x, anchor.getY() + y);

    private int getSide(int from, int to) => isCentered ? Math.Sign(to - from) : to > from ? 1 : 0;

    /// <summary>Along x, then along y, as far as the map goes.</summary>
    private static Cell move(Cell cell, int x, int y, int steps)
    {
        for (int i = 0; i < steps; i++)
            cell = getPart(cell, x, 0) ?? cell;
        for (int i = 0; i < steps; i++)
            cell = getPart(cell, 0, y) ?? cell;
        return cell;
    }
}

/// <summary>A block of two by two; its anchor is the lower left cell.</summary>
public sealed class LocationOp_Two() : LocationOp_Area([(0, 0), (1, 0), (0, 1), (1, 1)], isCentered: false, reach: 1);

/// <summary>A plus of 5 cells.</summary>
public sealed class LocationOp_Three() : LocationOp_Area(
    [(0, 0), (1, 0), (0, 1), (-1, 0), (0, -1)], isCentered: true, reach: 1);

/// <summary>A diamond of 13 cells.</summary>
public sealed class LocationOp_Five() : LocationOp_Area(
    [
        (0, 0),
        (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1),
        (2, 0), (0, 2), (-2, 0), (0, -2),
    ], isCentered: true, reach: 2);
