using brav.vrk.battle.logic.collide;

namespace brav.vrk.battle.logic.location;

/// <summary>
/// The footprint rule of a unit size: which cells a unit occupies around its anchor cell. This class handles single-cell
/// units; the other rules use it for each of their cells.
/// </summary>
public class LocationHandler
{
    public static readonly LocationHandler locationOp_One = new LocationOp_One();
    public static readonly LocationHandler locationOp_Two = new LocationOp_Two();
    public static readonly LocationHandler locationOp_Three = new LocationOp_Three();
    public static readonly LocationHandler locationOp_Five = new LocationOp_Five();
    public static readonly LocationHandler locationOp_Bullet = new LocationOp_Bullet();
    public static readonly LocationHandler locationOp_RectObject = new LocationOp_RectObject();
    public static readonly LocationHandler locationOp_Seven = new LocationOp_Circle(radius: 4);
    public static readonly LocationHandler locationOp_Nine = new LocationOp_Circle(radius: 5);

    public static LocationHandler getHandler(BattleUnit unit) => locationOp_One;

    public virtual void leaveCell(Cell cell, LocationControl location) => leavePart(cell, location);

    /// <summary>Occupies the cells. Returns false if one belongs to another unit.</summary>
    public virtual bool enterCell(Cell cell, LocationControl location) => enterPart(cell, location);

    /// <summary>Whether the unit can stand with its anchor on this cell.</summary>
    public virtual bool testEnterCell(Cell cell, LocationControl location) => testPart(cell, location);

    /// <summary>Returns the unit's cell that is approximately nearest to another cell.</summary>
    public virtual Cell getNearCell(Cell current, Cell other) => current;

    /// <summary>Returns the anchor at which the unit's nearest cell is the target.</summary>
    public virtual Cell getTargetNearCell(Cell current, Cell target) => target;

    protected static void leavePart(Cell cell, LocationControl location)
    {
        if (blocksCells(location))
            cell.leave();
        else
            cell.leaveNoCollide(location.getOwner());
    }

    protected static bool enterPart(Cell cell, LocationControl location) =>
        blocksCells(location) ? cell.enter(location.getOwner()) : cell.enterNoCollide(location.getOwner());

    protected static bool testPart(Cell cell, LocationControl location)
    {
        if (cell.getCellUnit() is not { } blocker || location.canEnterNullCell())
            return true;
        if (blocker == Wall.Instance)
            return false;
        if (location.fly)
            return true;
        if (blocker == LowWall.Instance)
            return false;
        return location.blockCell ? blocker == location.getOwner() : !CollideVel.isWall(blocker, location.getOwner());
    }

    protected static bool blocksCells(LocationControl location) => location.blockCell && !location.fly;
}

public sealed class LocationOp_One : LocationHandler;

/// <summary>The rule of bullets and items, which fit anywhere.</summary>
public sealed class LocationOp_Bullet : LocationHandler
{
    public override bool testEnterCell(Cell cell, LocationControl location) => true;
}
