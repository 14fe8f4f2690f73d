using brav.vrk.battle.logic.map;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.action;

public class CollideControlTests : BattleFixture
{
    private const uint BULLET = 900;
    private const uint LIMB = 901;
    private const uint FROG = 902;

    protected override UnitInfo[] unitRows() =>
    [
        .. base.unitRows(),
        unitRow(BULLET, UNIT_TYPE.HT_BULLET),
        unitRow(LIMB, UNIT_TYPE.HT_LIMB),
        unitRow(FROG, UNIT_TYPE.HT_OBJECT),
    ];

    [Theory]
    [InlineData(1000, 1200, -1, 1200, true)]
    [InlineData(1000, -700, -1, -700, true)]
    [InlineData(500, 2000, 700, 700, false)]
    [InlineData(1000, 0, -1, 0, true)]
    public void Units_move_by_speed_and_time_up_to_their_distance_limit(int time, int speed, int limit, int moved, bool isFree)
    {
        putExactly(hero, 10_500, 10_500);
        CollideParam param = hero.collider.param;
        param.maxDistance = limit == -1 ? -1 : thousandths(limit);

        Assert.Equal(isFree, hero.collider.move(time, VInt3.right, thousandths(speed), param));
        near(10_500 + moved, hero.location.position.x);
        Assert.Equal(limit == -1 ? -1 : VInt.Zero, param.maxDistance);
    }

    [Fact]
    public void Walls_stop_a_unit_and_let_it_slide()
    {
        for (int y = 0; y < STAGE_SIZE; y++)
            cell(12, y).enter(Wall.Instance);
        putExactly(hero, 10_500, 10_500);

        hero.collider.param.maxDistance = -1;
        var diagonal = new VInt3(1, 0, 1).normalized;
        for (int frame = 0; frame < 50; frame++)
        {
            battle.frame.currentFrame++;
            hero.collider.move(LOGIC_FRAME, diagonal, 3, hero.collider.param);
        }
        near(11_500, hero.location.position.x); // half a unit from the wall
        Assert.True(hero.location.position.z > 15);
        Assert.True(hero.collider.isCollideWall());
        Assert.Equal([hero.handle], hero.collider.collideds); // walls aren't remembered
    }

    [Fact]
    public void A_bullet_pierces_up_to_its_hit_limit()
    {
        BattleUnit bullet = spawn(BULLET);
        BattleUnit[] targets = [monster, spawn(MONSTER), spawn(MONSTER), spawn(MONSTER)];
        for (int i = 0; i < targets.Length; i++)
            putExactly(targets[i], 12_500 + 2000 * i, 10_500);
        putExactly(bullet, 10_500, 10_500);
        bullet.collider.setMask(COLLIDE_MASK.CM_SELF, 3);
        bullet.collider.setMask(COLLIDE_MASK.CM_ENEMY, 3);
        bullet.collider.setMask(COLLIDE_MASK.CM_NEUTRAL, 3);
        bullet.collider.param.maxDistance = 20;

        Assert.False(bullet.collider.move(1000, VInt3.right, 20, bullet.collider.param));
        Assert.Equal(targets.Take(3).Select(unit => unit.handle), bullet.collider.collideds);
        Assert.Equal(3, bullet.collider.collides.Count);
        Assert.False(bullet.collider.wishMove());
        near(15_500, bullet.location.position.x);

        battle.frame.currentFrame++;
        bullet.collider.move(0, VInt3.right, 0, bullet.collider.param);
        Assert.Empty(bullet.collider.collides);
    }

    [Theory]
    [InlineData(11_400, 10_500, 1, 0, -1, 0)]
    [InlineData(11_400, 10_500, 1, 1, -1, 1)]
    [InlineData(11_400, 10_500, 1, -1, -1, -1)]
    [InlineData(11_900, 10_100, 4, 1, -4, -1)]
    public void Some_bullets_bounce_off_walls(int startX, int startZ, int x, int z, int backX, int backZ)
    {
        for (int y = 0; y < STAGE_SIZE; y++)
            cell(12, y).enter(Wall.Instance);
        BattleUnit bullet = spawn(BULLET);
        putExactly(bullet, startX, startZ);
        bullet.collider.param.slideWallType = (byte)SLIDE_WALL_TYPE.SWT_REFRACTION;
        bullet.collider.param.maxDistance = 9;

        Assert.True(bullet.collider.move(100, new VInt3(x, 0, z).normalized, 4, bullet.collider.param));
        Assert.Equal(0, VInt3.Angle(bullet.location.forward, new VInt3(backX, 0, backZ)).AsInt());
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(1, false)]
    public void A_one_way_barrier_can_be_passed_from_one_side_only(int forward, bool isFree)
    {
        putExactly(hero, 10_500, 10_500);
        BattleUnit frog = spawn(FROG);
        putExactly(frog, 11_500, 10_500);
        frog.location.frog = true;
        frog.location.forward = new VInt3(0, 0, forward);
        hero.collider.param.slideWallType = (byte)SLIDE_WALL_TYPE.SWT_NONE;
        hero.collider.param.maxDistance = -1;

        hero.collider.move(1000, VInt3.right, 1, hero.collider.param);
        Assert.Equal(isFree, hero.location.position.x > 11);
    }

    [Fact]
    public void Masks_hold_a_count_for_each_kind()
    {
        long mask = CollideControl.mergeMask(CollideControl.DEFAULT_MASK, COLLIDE_MASK.CM_HIGHWALL, 300);
        mask = CollideControl.mergeMask(mask, COLLIDE_MASK.CM_ENEMY, 2);
        Assert.Equal(
            [255, 2, 255, 255, 0, 44, 0],
            Enumerable.Range(0, 7).Select(kind => (int)CollideControl.getMaskValue(mask, (COLLIDE_MASK)kind)));
    }

    [Fact]
    public void Limbs_follow_their_owner_and_die_with_it()
    {
        putExactly(monster, 10_500, 10_500);
        BattleUnit unit = spawn(LIMB);
        LimbControl limb = unit.getControl<LimbControl>()!;
        (limb.owner, limb.offsetLength, limb.bindPos) = (monster.handle, 2000, true);
        limb.attachPos();
        Assert.Equal(cell(10, 12), unit.location.getCell());

        monster.location.forward = VInt3.right;
        limb.attachPos();
        Assert.Equal((cell(12, 10), VInt3.right), (unit.location.getCell(), unit.location.forward));

        limb.bindPos = false;
        monster.location.forward = VInt3.forward;
        limb.attachPos();
        Assert.Equal(cell(12, 10), unit.location.getCell());

        monster._attribute.hp = 0;
        unit._attribute.hp = 5;
        limb.routine(LOGIC_FRAME);
        Assert.Equal(0, unit._attribute.hp);
    }

    private static void near(int thousandths, VInt value) => Assert.InRange((value * 1000).AsDecimal(), thousandths - 5, thousandths + 5);
}
