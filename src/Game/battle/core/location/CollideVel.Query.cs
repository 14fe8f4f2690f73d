/*
 * Collects what a shape would touch at a place, by scanning the block of cells around it.
 * testCollide empties the shared list, turns the shape into a CollideCellParam, lets collideCell
 * test the blocker and the listed units of each cell, adds frogs if there is no filter, and sorts
 * the hits. The tests end in addHit, which takes a pooled record and appends it. The hits stay
 * valid until the next reset, which returns them to the pool.
 */
namespace brav.vrk.battle.logic.collide;

// The collision query. All battles share one result list, so queries can't be nested.
public static partial class CollideVel
{
    public const int COLLIDER_MAX_COUNT = 450;

    /// <summary>The hits of the last query, in the order in which the unit meets them. Remove a hit to keep it.</summary>
    public static readonly ProtoC.CollideInfo?[] collideResult = new ProtoC.CollideInfo?[COLLIDER_MAX_COUNT];

    /// <summary>
    /// The number of slots in use, counted from the start. A caller that keeps a hit sets its slot
    /// to null and leaves the count alone, since the reset walks exactly this many slots.
    /// </summary>
    public static int collideCount;

    public static SecondStatistic secondInfo_collide;

    /// <summary>
    /// A square that covers one cell, centred on the origin. Tests move it by passing the centre of
    /// the cell.
    /// </summary>
    private static readonly Bound2D wallBound = new(VInt2.one, IDENTITY);

    /// <summary>
    /// No rotation: c is 1 and the rest is zero. As a property it also works in the initializer
    /// above; a static field declared here would still be unset at that time.
    /// </summary>
    private static Rot IDENTITY => new() { c = VInt.One };

    /// <summary>Releases the hits that no caller has kept.</summary>
    public static void resetResult()
    {
        for (int i = 0; i < collideCount; i++)
        {
            // Slots that a caller has emptied are skipped, so a kept hit doesn't go back to the
            // pool while in use.
            if (collideResult[i] is { } hit)
                ClassObjectPool<ProtoC.CollideInfo>.getInstance().release(hit);
            collideResult[i] = null;
        }
        collideCount = 0;
        gCmpBattle = null;
    }

    /// <summary>Finds the walls and units that a unit's shape would touch at a place.</summary>
    /// <param name="checkFunc">Filters the units; null accepts walls, heroes, monsters and limbs.</param>
    public static void testCollide(BattleUnit collider, VInt3 endPosition, CollideParam param, CheckFunc? checkFunc)
    {
        secondInfo_collide.startRoutine();
        // Runs even if the place is off the map, so that the caller then finds an empty list and
        // not the previous hits. A checkFunc must not start a query, because this would clear the
        // list while it is being filled.
        resetResult();
        Map map = collider.getBattle().getControl<MapControl>()!.getMap();
        if (map.getCell(endPosition) is { } endCell)
        {
            CollideCellParam query = prepare(collider, endPosition, param, checkFunc);
            int reach = getReach(query.size);
            // The block is cut to the map because getCellUnSafe gets no null check below. On a map
            // 100 cells wide, cell 98 with a reach of 2 gives 96 to 99.
            int xEnd = Math.Min(map.getXLimit() - 1, endCell.getX() + reach);
            int yEnd = Math.Min(map.getYLimit() - 1, endCell.getY() + reach);
            for (int x = Math.Max(0, endCell.getX() - reach); x <= xEnd; x++)
                for (int y = Math.Max(0, endCell.getY() - reach); y <= yEnd; y++)
                    collideCell(map.getCellUnSafe(x, y), query);
            if (checkFunc == null)
                collectFrog(endCell, endPosition, query);
            // The order depends on the end position, so sorting has to wait until the list is
            // complete.
            sortResult(collider.getBattle(), endPosition);
        }
        secondInfo_collide.stopRoutine();
    }

    /// <summary>Adds the cells that a search around a cell looks at.</summary>
    public static void collectCells(List<Cell> cells, Cell start, VInt2 size)
    {
        Map map = start.getMap()!;
        int reach = getReach(size);
        for (int x = start.getX() - reach; x <= start.getX() + reach; x++)
            for (int y = start.getY() - reach; y <= start.getY() + reach; y++)
                if (map.getCell(x, y) is { } cell)
                    cells.Add(cell);
    }

    /// <summary>
    /// In cells to each side, with one cell to spare for units whose centre lies just beyond the
    /// shape. A size of 3 gives 4, a block of 9 by 9; sizes up to 1 give 2, a block of 5 by 5.
    /// </summary>
    private static int getReach(VInt2 size) => Math.Max(Math.Max(size.x.AsInt(), size.y.AsInt()), 1) + 1;

    private static CollideCellParam prepare(BattleUnit collider, VInt3 endPosition, CollideParam param, CheckFunc? checkFunc)
    {
        var query = new CollideCellParam
        {
            checkFunc = checkFunc,
            collider = collider,
            unitCenterXZ = endPosition.ToVInt2_xz(),
            size = VInt2.one,
        };
        // A shape that isn't listed here keeps the size of one and is tested as a circle with
        // radius 1.
        switch ((COLLIDE_SHAPE)param.collideShape)
        {
            case COLLIDE_SHAPE.CS_CIRCLE:
                query.size = new VInt2(param.body.circle.raduis);
                break;
            case COLLIDE_SHAPE.CS_SECTOR:
                CollideParam.BODY.Sector sector = param.body.sector;
                query.size = new VInt2(sector.raduis);
                query.checkSector = true;
                // The parameter holds the full angle, while the test wants the angle to each side:
                // 90 becomes 45. A full 360 becomes 180, which accepts all directions.
                query.sectorHalfAngle = sector.angle * VInt.Half;
                query.sectorForward = sector.forward.ToVInt2_xz();
                break;
            case COLLIDE_SHAPE.CS_RECTANGLE:
                query.size = new VInt2(param.body.rectangle.h, param.body.rectangle.w);
                query.isRectangle = true;
                // A rectangle is turned to where the collider faces now, not to the direction of
                // the move.
                query.unitBound = new Bound2D(query.size, Rot.MakeRotFromWorld(collider.location.forward.ToVInt2_xz()));
                break;
        }
        query.unitCircle = new Circle2D(query.size.x);
        return query;
    }

    private static void collideCell(Cell cell, in CollideCellParam query)
    {
        // Without a filter the call yields null, which differs from false, so the blocker of the
        // cell is accepted whatever its type.
        if (cell.getCellUnit() is { } blocker && query.checkFunc?.Invoke(blocker, query.collider) != false)
        {
            if (!isWall(blocker, query.collider))
                testCollideUnit(blocker, query);
            else if (!query.isRectangle)
                testCollideWall(blocker, cell, query.unitCircle, query);
        }

        if (cell.getNoCollideList() is not { } others)
            return;
        UnitPool pool = query.collider.getBattle().unitPool;
        // Here a missing filter falls back to isFighter, unlike for the blocker above.
        for (int i = 0; i < others.Count; i++)
            if (pool.findActiveUnit(others[i]) is { } unit && (query.checkFunc?.Invoke(unit, query.collider) ?? isFighter(unit)))
                testCollideUnit(unit, query);
    }

    private static bool isFighter(BattleUnit unit) =>
        (UNIT_TYPE)unit.type is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_LIMB;

    /// <summary>Frogs in the cell block every unit, and act as a wall for bullets.</summary>
    private static void collectFrog(Cell cell, VInt3 endPosition, in CollideCellParam query)
    {
        if (cell.getNoCollideList() is not { } others)
            return;

        BattleUnit collider = query.collider;
        bool isBullet = collider.isBullet() && !query.isRectangle;
        for (int i = 0; i < others.Count; i++)
        {
            if (collider.getBattle().unitPool.findActiveUnit(others[i]) is not { location.frog: true } unit)
                continue;
            // The bullet is tested with a radius of 1 and without its sector. The copy leaves the
            // query itself unchanged.
            if (isBullet)
                testCollideWall(unit, cell, new Circle2D(VInt.One), query with { checkSector = false });
            else
                addHit(unit.handle, collider.location.position, (endPosition - collider.location.position).normalized, VInt.Zero);
        }
    }

    private static void testCollideWall(BattleUnit wall, Cell cell, in Circle2D circle, in CollideCellParam query)
    {
        CollideInfo contact = default;
        if (!CollideHelper.TestCircleAndPolygon(circle, query.unitCenterXZ, wallBound, cell.getCenterPos3().ToVInt2_xz(), ref contact)
            || !query.isInSector(contact.collidePoint))
            return;

        // Units that act as walls are reported as the wall.
        Handle target = wall.handle.handle < 0 ? wall.handle : Handle.INVALID;
        addHit(target, contact, circle.radius);
    }

    private static void testCollideUnit(BattleUnit unit, in CollideCellParam query)
    {
        if (unit.collider is not { } control)
            return;

        CollideInfo contact = default;
        VInt2 center = unit.location.position.ToVInt2_xz();
        bool isRound = (COLLIDE_SHAPE)control.param.collideShape == COLLIDE_SHAPE.CS_CIRCLE;
        // A unit with any other shape counts as a circle with radius 1.
        var circle = new Circle2D(isRound ? control.param.body.circle.raduis : VInt.One);
        if (query.isRectangle)
        {
            if (!CollideHelper.TestCircleAndPolygon(circle, center, query.unitBound, query.unitCenterXZ, ref contact))
                return;
            // The roles are swapped here, with the unit as the circle, so the normal points to the
            // unit. Turning it round makes it point to the moving shape, as in the other hits.
            contact.normal = -contact.normal;
            addHit(unit.handle, contact, circle.radius);
        }
        else if (collideCount < COLLIDER_MAX_COUNT - 1
            && CollideHelper.TestCircleAndCircle(query.unitCircle, query.unitCenterXZ, circle, center, ref contact)
            && (query.isInSector(contact.collidePoint) || coversTip(circle, center, query)))
            addHit(unit.handle, contact, query.unitCircle.radius);
    }

    /// <summary>The contact with a unit that stands over the tip of a sector lies behind the tip.</summary>
    private static bool coversTip(in Circle2D circle, VInt2 center, in CollideCellParam query) =>
        (query.unitCenterXZ - center).LengthSquared() < circle.radius.Square();

    private static void addHit(Handle target, in CollideInfo contact, VInt radius) =>
        addHit(target, contact.collidePoint.ToVInt3_xz(), contact.normal.ToVInt3_xz(), radius);

    /// <param name="radius">How far from the contact the moving shape stops.</param>
    private static void addHit(Handle target, VInt3 contact, VInt3 normal, VInt radius)
    {
        // Further hits are dropped in the order of the scan, before sorting, so a dropped one may
        // be nearer than those in the list.
        if (collideCount == COLLIDER_MAX_COUNT)
            return;

        ProtoC.CollideInfo hit = ClassObjectPool<ProtoC.CollideInfo>.getInstance().get();
        hit.target = target;
        // For two circles, this is the centre at which they just touch. A unit at (0, 0) with
        // radius 2 and a mover with radius 1 that ends at (2, 0) have their contact at (2, 0) and
        // the stop at (3, 0).
        hit.stopPosition = contact + normal * radius;
        hit.collidePosition = contact;
        hit.normal = normal;
        collideResult[collideCount++] = hit;
    }

    /// <summary>The parameters of one query.</summary>
    private struct CollideCellParam
    {
        public CheckFunc? checkFunc;
        public BattleUnit collider;
        public VInt2 unitCenterXZ;
        public VInt2 size;
        public Circle2D unitCircle;
        public bool isRectangle;
        public Bound2D unitBound;
        public bool checkSector;
        public VInt sectorHalfAngle;
        public VInt2 sectorForward;

        /// <summary>
        /// A sector is tested as a full circle first; this then checks the direction from its tip
        /// to the contact point.
        /// </summary>
        public readonly bool isInSector(VInt2 contact) =>
            !checkSector || checkSectorAngle(unitCenterXZ, contact, sectorForward, sectorHalfAngle);
    }
}
