/*
 * Tests collision at three levels: plain shapes through CollideHelper and AABB, searches of the
 * map through CollideVel.testCollide, and rays clipped to a cell. A search tries a shape at a
 * position for one unit and leaves its hits in the static collideResult and collideCount, which
 * the next search overwrites. Positions are given in thousandths of a cell, so cell 5 covers 5000
 * to 6000. A wall is reported as a hit with an invalid target handle.
 */
using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.map;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

public class CollisionTests : BattleFixture
{
    private const uint DOOR = 900;
    private const uint ITEM = 16;

    private static readonly VInt HALF = VInt.Half;
    private static readonly Rot UNTURNED = new(VInt.Zero);

    /// <summary>
    /// A circle of radius 0.4, so a unit in the middle of a cell keeps 0.1 free on each side.
    /// </summary>
    private readonly CollideParam m_param = circle(VInt.One * 4 / 10);

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(DOOR, UNIT_TYPE.HT_DOOR)];

    /// <summary>
    /// Two circles of radius 1 still touch at a distance of exactly 2, with the contact halfway at
    /// 1; a thousandth more separates them. Equal centres must work too, although they give no
    /// direction.
    /// </summary>
    [Theory]
    [InlineData(2000, 0, true, 1000, 0)]
    [InlineData(2001, 0, false, 0, 0)]
    [InlineData(0, 0, true, 0, 0)]
    public void Circles_touch_on_the_line_between_their_centres(int x, int y, bool touch, int contactX, int contactY)
    {
        brav.vrk.battle.logic.collide.CollideInfo contact = default;
        var circle = new Circle2D(VInt.One);
        Assert.Equal(touch, CollideHelper.TestCircleAndCircle(circle, at(x, y), circle, VInt2.zero, ref contact));
        Assert.Equal(at(contactX, contactY), contact.collidePoint);
    }

    /// <summary>
    /// The rectangle reaches 0.5 from its centre and the circle has radius 0.5. From 0.8,0.8 the
    /// corner is about 0.42 away and is hit, while from 1,1 it is about 0.71 away. Expected texts
    /// hold the contact point and then the normal.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, "")] // a corner, too far away
    [InlineData(800, 800, "0.5,0.5 0.7,0.7")]
    [InlineData(900, 100, "0.5,0.1 1.0,0.0")]
    [InlineData(100, -300, "0.1,-0.5 0.0,-1.0")] // inside, nearest to the lower edge
    [InlineData(0, 0, "0.0,0.5 0.0,1.0")] // all edges are equally near, so the first one wins
    [InlineData(1001, 0, "")]
    public void Circles_touch_rectangles_at_edges_and_corners(int x, int y, string expected)
    {
        brav.vrk.battle.logic.collide.CollideInfo contact = default;
        bool touch = CollideHelper.TestCircleAndPolygon(
            new Circle2D(HALF), at(x, y), new Bound2D(VInt2.one, UNTURNED), VInt2.zero, ref contact);
        Assert.Equal(expected, touch ? $"{text(contact.collidePoint)} {text(contact.normal)}" : "");
    }

    [Fact]
    public void Bounds_that_touch_intersect()
    {
        AABB box = new Bound2D(VInt2.one, UNTURNED).getAABB();
        Assert.True(AABB.intersects(VInt2.zero, box, VInt2.right, box));
        // Boxes one unit wide touch at distance 1; the smallest step beyond that separates them.
        Assert.False(AABB.intersects(VInt2.zero, box, new VInt2(VInt.One + VInt.FromRaw(1), 0), box));

        // Indexes run from 0 to 3, so index 3 is v4. Writing to index 4 is ignored, and reading it
        // gives zero.
        var four = new VInt2X4 { [4] = VInt2.one, [3] = VInt2.one };
        Assert.Equal((VInt2.zero, VInt2.one, VInt2.one), (four[4], four[3], four.v4));
    }

    [Fact]
    public void Walls_are_hit_on_their_face()
    {
        cell(6, 5).enter(Wall.Instance);
        putExactly(hero, 5500, 5500);
        // The circle ends at 5.9, short of the wall that begins at 6. At 5.7 it would reach 6.1,
        // so it hits and has to stop at 5.6.
        CollideVel.testCollide(hero, hero.location.position, m_param, others);
        Assert.Equal(0, CollideVel.collideCount);

        CollideVel.testCollide(hero, new VInt3(thousandths(5700), 0, thousandths(5500)), m_param, others);
        ProtoC.CollideInfo hit = Assert.Single(hits());
        Assert.Equal(Handle.INVALID, hit.target);
        Assert.Equal((6, -VInt.One), (hit.collidePosition.x, hit.normal.x));
        Assert.Equal(6 - m_param.body.circle.raduis, hit.stopPosition.x);

        // Rectangles ignore walls, and nothing is hit outside the map.
        var rectangle = new CollideParam { collideShape = (byte)COLLIDE_SHAPE.CS_RECTANGLE, body = { rectangle = new() { h = 2, w = 2 } } };
        CollideVel.testCollide(hero, new VInt3(6, 0, 5), rectangle, others);
        Assert.Empty(hits());
        CollideVel.testCollide(hero, new VInt3(-1, 0, 5), m_param, null);
        Assert.Empty(hits());

        // Leaves out the searching unit itself, which would otherwise be among the hits.
        bool others(BattleUnit unit, BattleUnit collider) => unit != collider;
    }

    [Fact]
    public void Units_are_found_by_depth_then_by_cell()
    {
        putExactly(hero, 10_500, 10_500);
        putExactly(monster, 11_300, 10_500);
        BattleUnit near = spawn(MONSTER), item = spawn(ITEM), twin = spawn(MONSTER);
        putExactly(near, 10_500, 11_000);
        putExactly(twin, 11_300, 10_500);
        putExactly(item, 10_500, 10_500);

        // Without a filter the searching unit is its own deepest hit, then the unit 0.5 away, then
        // the two at 0.8. The item is left out although it stands on the same spot.
        CollideVel.testCollide(hero, hero.location.position, m_param, null);
        Assert.Equal([hero.handle, near.handle, monster.handle, twin.handle], hits().Select(hit => hit.target));

        // A filter takes the place of the default choice, so it can let the item in. It receives
        // the candidate first and the searching unit second.
        CollideVel.testCollide(hero, hero.location.position, m_param, (unit, collider) => unit == item || (unit == near && collider == hero));
        Assert.Equal([item.handle, near.handle], hits().Select(hit => hit.target));
    }

    /// <summary>
    /// The sector points along positive x and spreads half its angle to each side. With 90 degrees
    /// the limit is 45, so a unit at 500, 900, about 61 degrees off, is missed.
    /// </summary>
    [Theory]
    [InlineData(90, 1000, 0, true)]
    [InlineData(90, 500, 900, false)]
    [InlineData(360, -1000, 0, true)]
    [InlineData(90, -1000, 0, false)]
    [InlineData(90, 0, 1000, false)] // exactly at its side
    [InlineData(90, 200, 0, true)] // stands over the tip
    public void A_sector_hits_only_units_within_its_angle(int angle, int x, int z, bool isHit)
    {
        putExactly(hero, 10_500, 10_500);
        putExactly(monster, 10_500 + x, 10_500 + z);
        var sector = new CollideParam
        {
            collideShape = (byte)COLLIDE_SHAPE.CS_SECTOR,
            body = { sector = new() { forward = VInt3.right, raduis = 1, angle = angle } },
        };
        CollideVel.testCollide(hero, hero.location.position, sector, (unit, _) => unit == monster);
        Assert.Equal(isHit ? 1 : 0, CollideVel.collideCount);
    }

    [Fact]
    public void One_way_barriers_sort_before_walls()
    {
        putExactly(hero, 5500, 5500);
        putExactly(monster, 5600, 5500);
        // Makes the monster act as a one-way barrier too, so it is reported twice.
        monster.location.frog = true;
        cell(6, 5).enter(Wall.Instance);
        CollideVel.testCollide(hero, new VInt3(thousandths(5900), 0, thousandths(5500)), m_param, null);

        List<Handle> order = [.. hits().Select(hit => hit.target)];
        // A positive result sorts the first handle after the second, so swapping the two must flip
        // the sign.
        Assert.Equal(1, CollideVel.walltypeSpecial(Handle.INVALID, monster.handle, battle));
        Assert.Equal(-1, CollideVel.walltypeSpecial(monster.handle, Handle.INVALID, battle));
        Assert.Equal(2, order.Count(target => target == monster.handle)); // as a unit and as a one-way barrier
        Assert.Contains(Handle.INVALID, order);
    }

    /// <summary>
    /// The two rules differ for a pet: isWall counts a low wall as a wall for it, but the default
    /// check does not. Full walls and doors count for all three types.
    /// </summary>
    [Theory]
    [InlineData(UNIT_TYPE.HT_HERO, true, true)]
    [InlineData(UNIT_TYPE.HT_PET, true, false)]
    [InlineData(UNIT_TYPE.HT_WILDLING, false, false)]
    public void Low_walls_stop_only_some_unit_types(UNIT_TYPE type, bool stops, bool stopsByDefault)
    {
        var unit = new BattleUnit(type);
        Assert.Equal(stops, CollideVel.isWall(LowWall.Instance, unit));
        Assert.Equal(stopsByDefault, CollideVel.defaultCheckUnitType(LowWall.Instance, unit));
        Assert.True(CollideVel.isWall(Wall.Instance, unit));
        Assert.True(CollideVel.isWall(spawn(DOOR), unit));
        Assert.False(CollideVel.isWall(monster, unit));
    }

    [Fact]
    public void A_ray_is_clipped_to_its_cell()
    {
        Cell cell = this.cell(5, 5);
        VInt3 center = cell.getCenterPos3();
        // The ray leaves through the corner of the cell at 6,5. This method stays one raw step
        // below 6 so that the point still belongs to the cell, while rayIntersectCellWithDir
        // returns the border itself.
        Assert.Equal(new VInt3(6 - VInt.FromRaw(1), 0, 5), CollideVel.rayIntersectCell(cell, center, new VInt3(9, 0, 2)));
        Assert.Equal(new VInt3(6, 0, 5 + HALF), CollideVel.rayIntersectCellWithDir(cell, center, new VInt3(9, 0, 5 + HALF)));
        // The last argument is a point to aim at, not a direction: aiming at x 1 from 5.5 leads to
        // the left border.
        Assert.Equal(new VInt3(5, 0, 5 + HALF), CollideVel.rayIntersectCellWithDir(cell, center, new VInt3(1, 0, 5 + HALF)));
        // A ray that starts on the border and runs inwards gives its own start.
        Assert.Equal(cell.toPos3(), CollideVel.rayIntersectCellWithDir(cell, cell.toPos3(), center));
        // Equal points give no direction, and the result is zero.
        Assert.Equal(VInt3.zero, CollideVel.rayIntersectCellWithDir(cell, center, center));
    }

    [Fact]
    public void A_search_allocates_nothing()
    {
        putExactly(hero, 500, 500);
        cell(1, 0).enter(Wall.Instance);
        for (int i = 0; i < 10; i++)
            putExactly(spawn(MONSTER), 500 + 10 * i, 500);
        Assert.Equal(0, Allocation.Of(search));
        // Ten monsters, the hero itself and the wall, which the circle at 0.8 reaches with its
        // edge at 1.2.
        Assert.Equal(12, CollideVel.collideCount);

        void search() => CollideVel.testCollide(hero, new VInt3(thousandths(800), 0, HALF), m_param, null);
    }

    [Fact]
    public void A_search_returns_a_limited_number_of_hits()
    {
        for (int i = 0; i < CollideVel.COLLIDER_MAX_COUNT + 9; i++)
            putExactly(spawn(MONSTER), 5500, 5500);
        putExactly(hero, 5500, 5500);
        CollideVel.testCollide(hero, hero.location.position, m_param, null);
        // More units stand here than fit, and the count stops one short of the limit instead of
        // running over.
        Assert.Equal(CollideVel.COLLIDER_MAX_COUNT - 1, CollideVel.collideCount);
        CollideVel.resetResult();
        // Resetting also clears the entries, so no old hits stay referenced.
        Assert.All(CollideVel.collideResult, Assert.Null);
    }

    /// <summary>
    /// The count is read at the call but the entries only while enumerating, so use the result
    /// before the next search.
    /// </summary>
    private static IEnumerable<ProtoC.CollideInfo> hits() => CollideVel.collideResult.Take(CollideVel.collideCount)!;

    private static CollideParam circle(VInt radius) =>
        new() { collideShape = (byte)COLLIDE_SHAPE.CS_CIRCLE, body = { circle = new() { raduis = radius } } };

    private static VInt2 at(int x, int y) => new(thousandths(x), thousandths(y));

    private static string text(VInt2 v) => FormattableString.Invariant($"{v.x.AsDecimal():0.0},{v.y.AsDecimal():0.0}");
}
