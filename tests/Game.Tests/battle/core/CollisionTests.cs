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

    private readonly CollideParam m_param = circle(VInt.One * 4 / 10);

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(DOOR, UNIT_TYPE.HT_DOOR)];

    [Theory]
    [InlineData(2000, 0, true, 1000, 0)]
    [InlineData(2001, 0, false, 0, 0)]
    [InlineData(0, 0, true, 0, 0)]
    public void Circles_touch_on_their_line(int x, int y, bool touch, int contactX, int contactY)
    {
        brav.vrk.battle.logic.collide.CollideInfo contact = default;
        var circle = new Circle2D(VInt.One);
        Assert.Equal(touch, CollideHelper.TestCircleAndCircle(circle, at(x, y), circle, VInt2.zero, ref contact));
        Assert.Equal(at(contactX, contactY), contact.collidePoint);
    }

    [Theory]
    [InlineData(1000, 1000, "")] // a corner, too far away
    [InlineData(800, 800, "0.5,0.5 0.7,0.7")]
    [InlineData(900, 100, "0.5,0.1 1.0,0.0")]
    [InlineData(100, -300, "0.1,-0.5 0.0,-1.0")] // inside, nearest to the lower edge
    [InlineData(0, 0, "0.0,0.5 0.0,1.0")] // all edges are as near: the first counts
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
        Assert.False(AABB.intersects(VInt2.zero, box, new VInt2(VInt.One + VInt.FromRaw(1), 0), box));

        var four = new VInt2X4 { [4] = VInt2.one, [3] = VInt2.one };
        Assert.Equal((VInt2.zero, VInt2.one, VInt2.one), (four[4], four[3], four.v4));
    }

    [Fact]
    public void Walls_are_hit_on_their_face()
    {
        cell(6, 5).enter(Wall.Instance);
        put(hero, 5500, 5500);
        CollideVel.testCollide(hero, hero.location.position, m_param, others);
        Assert.Equal(0, CollideVel.collideCount);

        CollideVel.testCollide(hero, new VInt3(thousandths(5700), 0, thousandths(5500)), m_param, others);
        ProtoC.CollideInfo hit = Assert.Single(hits());
        Assert.Equal(Handle.INVALID, hit.target);
        Assert.Equal((6, -VInt.One), (hit.collidePosition.x, hit.normal.x));
        Assert.Equal(6 - m_param.body.circle.raduis, hit.stopPosition.x);

        // Rectangles pass walls, and the edge of the map ends everything.
        var rectangle = new CollideParam { collideShape = (byte)COLLIDE_SHAPE.CS_RECTANGLE, body = { rectangle = new() { h = 2, w = 2 } } };
        CollideVel.testCollide(hero, new VInt3(6, 0, 5), rectangle, others);
        Assert.Empty(hits());
        CollideVel.testCollide(hero, new VInt3(-1, 0, 5), m_param, null);
        Assert.Empty(hits());

        bool others(BattleUnit unit, BattleUnit collider) => unit != collider;
    }

    [Fact]
    public void Units_are_found_by_depth_then_by_cell()
    {
        put(hero, 10_500, 10_500);
        put(monster, 11_300, 10_500);
        BattleUnit near = spawn(MONSTER), item = spawn(ITEM), twin = spawn(MONSTER);
        put(near, 10_500, 11_000);
        put(twin, 11_300, 10_500);
        put(item, 10_500, 10_500);

        CollideVel.testCollide(hero, hero.location.position, m_param, null);
        Assert.Equal([hero.handle, near.handle, monster.handle, twin.handle], hits().Select(hit => hit.target));

        CollideVel.testCollide(hero, hero.location.position, m_param, (unit, collider) => unit == item || (unit == near && collider == hero));
        Assert.Equal([item.handle, near.handle], hits().Select(hit => hit.target));
    }

    [Theory]
    [InlineData(90, 1000, 0, true)]
    [InlineData(90, 500, 900, false)]
    [InlineData(360, -1000, 0, true)]
    [InlineData(90, -1000, 0, false)]
    public void Sectors_hit_what_lies_before_them(int angle, int x, int z, bool isHit)
    {
        put(hero, 10_500, 10_500);
        put(monster, 10_500 + x, 10_500 + z);
        var sector = new CollideParam
        {
            collideShape = (byte)COLLIDE_SHAPE.CS_SECTOR,
            body = { sector = new() { forward = VInt3.right, raduis = 1, angle = angle } },
        };
        CollideVel.testCollide(hero, hero.location.position, sector, (unit, _) => unit == monster);
        Assert.Equal(isHit ? 1 : 0, CollideVel.collideCount);
    }

    [Fact]
    public void Frogs_come_before_walls()
    {
        put(hero, 5500, 5500);
        put(monster, 5600, 5500);
        monster.location.frog = true;
        cell(6, 5).enter(Wall.Instance);
        CollideVel.testCollide(hero, new VInt3(thousandths(5900), 0, thousandths(5500)), m_param, null);

        List<Handle> order = [.. hits().Select(hit => hit.target)];
        Assert.Equal(1, CollideVel.walltypeSpecial(Handle.INVALID, monster.handle, battle));
        Assert.Equal(-1, CollideVel.walltypeSpecial(monster.handle, Handle.INVALID, battle));
        Assert.Equal(2, order.Count(target => target == monster.handle)); // as a unit and as a frog
        Assert.Contains(Handle.INVALID, order);
    }

    [Theory]
    [InlineData(UNIT_TYPE.HT_HERO, true, true)]
    [InlineData(UNIT_TYPE.HT_PET, true, false)]
    [InlineData(UNIT_TYPE.HT_WILDLING, false, false)]
    public void Low_walls_stop_some(UNIT_TYPE type, bool stops, bool stopsByDefault)
    {
        var unit = new BattleUnit(type);
        Assert.Equal(stops, CollideVel.isWall(LowWall.Instance, unit));
        Assert.Equal(stopsByDefault, CollideVel.defaultCheckUnitType(LowWall.Instance, unit));
        Assert.True(CollideVel.isWall(Wall.Instance, unit));
        Assert.True(CollideVel.isWall(spawn(DOOR), unit));
        Assert.False(CollideVel.isWall(monster, unit));
    }

    [Fact]
    public void Moves_are_kept_in_a_cell()
    {
        Cell cell = this.cell(5, 5);
        VInt3 center = cell.getCenterPos3();
        Assert.Equal(new VInt3(6 - VInt.FromRaw(1), 0, 5), CollideVel.rayIntersectCell(cell, center, new VInt3(9, 0, 2)));
        Assert.Equal(new VInt3(6, 0, 5 + HALF), CollideVel.rayIntersectCellWithDir(cell, center, new VInt3(9, 0, 5 + HALF)));
        Assert.Equal(new VInt3(5, 0, 5 + HALF), CollideVel.rayIntersectCellWithDir(cell, center, new VInt3(1, 0, 5 + HALF)));
        Assert.Equal(cell.toPos3(), CollideVel.rayIntersectCellWithDir(cell, cell.toPos3(), center));
        Assert.Equal(VInt3.zero, CollideVel.rayIntersectCellWithDir(cell, center, center));
    }

    [Fact]
    public void A_search_allocates_nothing()
    {
        put(hero, 500, 500);
        cell(1, 0).enter(Wall.Instance);
        for (int i = 0; i < 10; i++)
            put(spawn(MONSTER), 500 + 10 * i, 500);
        Assert.Equal(0, Allocation.Of(search));
        Assert.Equal(12, CollideVel.collideCount);

        void search() => CollideVel.testCollide(hero, new VInt3(thousandths(800), 0, HALF), m_param, null);
    }

    [Fact]
    public void A_search_holds_so_many_hits()
    {
        for (int i = 0; i < CollideVel.COLLIDER_MAX_COUNT + 9; i++)
            put(spawn(MONSTER), 5500, 5500);
        put(hero, 5500, 5500);
        CollideVel.testCollide(hero, hero.location.position, m_param, null);
        Assert.Equal(CollideVel.COLLIDER_MAX_COUNT - 1, CollideVel.collideCount);
        CollideVel.resetResult();
        Assert.All(CollideVel.collideResult, Assert.Null);
    }

    private static IEnumerable<ProtoC.CollideInfo> hits() => CollideVel.collideResult.Take(CollideVel.collideCount)!;

    private static CollideParam circle(VInt radius) =>
        new() { collideShape = (byte)COLLIDE_SHAPE.CS_CIRCLE, body = { circle = new() { raduis = radius } } };

    private static void put(BattleUnit unit, int x, int z) =>
        Assert.True(unit.location.enterMap(new VInt3(thousandths(x), 0, thousandths(z)), 0, autoPadding: false));

    private static VInt thousandths(int value) => VInt.One * value / 1000;

    private static VInt2 at(int x, int y) => new(thousandths(x), thousandths(y));

    private static string text(VInt2 v) => FormattableString.Invariant($"{v.x.AsDecimal():0.0},{v.y.AsDecimal():0.0}");
}
