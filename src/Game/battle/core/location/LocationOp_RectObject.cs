namespace brav.vrk.battle.logic.location;

/// <summary>The rule of objects whose size is given in rows and columns: a rectangle, turned as the object faced when it entered.</summary>
public sealed class LocationOp_RectObject : LocationHandler
{
    private delegate bool Step(Cell cell, LocationControl location);

    public override void leaveCell(Cell cell, LocationControl location) => walk(cell, location, location.cellForward, static (part, location) =>
    {
        leavePart(part, location);
        return true;
    });

    public override bool enterCell(Cell cell, LocationControl location) => walk(cell, location, location.cellForward, enterPart);

    public override bool testEnterCell(Cell cell, LocationControl location) => walk(cell, location, location.forward, testPart);

    /// <summary>Calls a function for each cell on the map until it fails. A cell may be visited twice.</summary>
    private static bool walk(Cell cell, LocationControl location, VInt3 forward, Step step)
    {
        (int width, int height) = UNIT_VOLUME_DEF.getSides(location.getOwner().getInfo()!.volume);
        Rot rotation = Rot.MakeRotFromWorld(forward.ToVInt2_xz());
        for (int x = 0; x < width; x++)
        {
            for (int y = 0; y < height; y++)
            {
                VInt2 offset = MathUtils.Mul(rotation, new VInt2(x, y));
                Cell? part = cell.getMap()!.getCell(cell.getX() + offset.x.AsInt(), cell.getY() + offset.y.AsInt());
                if (part != null && !step(part, location))
                    return false;
            }
        }
        return true;
    }
}
