using brav.vrk.battle.logic.skill.templates;
using lumo.math;
using static ProtoC;
using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;
using static ProtoC.TEMPLATE_RUNNER_SPEED_TYPE;

namespace Game.Tests.battle.action;

/// <summary>The hero uses each skill at (10, 10), on the monster at (20, 10).</summary>
public class SteeringTests : ActionFixture
{
    private const int TARGET = (int)SKILL_TARGET.ST_TARGET;

    public SteeringTests()
    {
        monster.location.setPosition(new VInt3(20, 0, 10));
        hero.location.forward = VInt3.forward;
    }

    protected override UnitInfo[] unitRows()
    {
        UnitInfo[] rows = base.unitRows();
        foreach (UnitInfo row in rows)
            row.baseAttribute.rigidTime = 500;
        return rows;
    }

    [Theory]
    [InlineData(2000, 0, -1, 1.32)]
    [InlineData(2000, 1000, -1, 1.56)]
    [InlineData(2000, 0, 500, 0.5)]
    public void A_speed_runner_accelerates_and_stops_at_its_limit(int speed, int acceleration, int maxDistance, double expected)
    {
        run(move(ahead(), atSpeed(speed, acceleration, maxDistance)));
        step(9);

        assertAt(hero, 10, 10 + expected);
    }

    [Fact]
    public void A_runner_at_the_units_own_speed_notices_a_change_at_once()
    {
        VInt before = hero.attribute.getMoveSpeed();
        hero.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED, value: 1000, percent: 0);

        Assert.True(atSpeed(Runner.OWN_SPEED).getSpeed(template: null!, hero) > before);
    }

    [Fact]
    public void A_distance_runner_spreads_its_distance_over_the_template()
    {
        var runner = new Runner { type = (byte)TRST_DISTANCE, body = { distance = new() { distance = 3000 } } };
        run(move(toTarget(), runner, length: 5 * LOGIC_FRAME));
        step(2);
        assertAt(hero, 11.5, 10);

        step(10);
        assertAt(hero, 13, 10);
    }

    [Fact]
    public void A_time_runner_arrives_as_the_template_ends()
    {
        Steer steer = toTarget();
        steer.body.target.randomY = new Interval { min = 3000, max = 3000 };
        run(move(steer, new Runner { type = (byte)TRST_TIME }, length: 20 * LOGIC_FRAME));
        step(25);

        assertAt(hero, 20, 13);
    }

    [Fact]
    public void A_follower_stops_on_its_target_and_faces_it()
    {
        monster.location.setBlockCell(false);
        hero.location.setBlockCell(false);
        var steer = new Steer { type = (byte)TRDT_FOLLOW_TARGET, synchroForward = true, body = { followTarget = new() { targetID = TARGET } } };
        run(move(steer, atSpeed(45_000)));
        step(3);

        assertAt(hero, 20, 10);
        Assert.Equal(1, (double)hero.location.forward.x, 0.01);
    }

    [Theory]
    [InlineData(0, 15)]
    [InlineData(1, 5)]
    public void An_orbit_keeps_its_radius(byte circleType, double z)
    {
        hero.location.setPosition(new VInt3(15, 0, 10));
        hero.collider.param.maxDistance = Runner.NO_LIMIT;
        var circle = new Steer.BODY.Circle { targetID = TARGET, lapTime = 40 * LOGIC_FRAME, circleType = circleType };
        run(move(new Steer { type = (byte)TRDT_CIRCLE, body = { circle = circle } }, atSpeed(0)));
        step(9);

        assertAt(hero, 20, z);
    }

    [Fact]
    public void A_bound_unit_repeats_the_displacement_of_its_target()
    {
        run(move(new Steer { type = (byte)TRDT_BIND_TARGET, body = { bindTarget = new() { targetID = TARGET } } }, atSpeed(0)));
        monster.location.setPosition(new VInt3(21, 0, 12));
        step(2);

        assertAt(hero, 11, 12);
    }

    [Fact]
    public void A_trail_advances_only_when_its_target_moves()
    {
        var trail = new Steer.BODY.FollowTargetDelayStep { targetID = TARGET, step = 2 };
        run(move(new Steer { type = (byte)TRDT_FOLLOW_TARGET_DELAY_STEP, body = { followTargetDelayStep = trail } }, new Runner()));
        step(3);
        assertAt(hero, 10, 10);

        foreach ((int z, int expectedX) in new[] { (12, 15), (14, 20) })
        {
            monster.location.setPosition(new VInt3(20, 0, z));
            step();
            assertAt(hero, expectedX, 10);
        }
    }

    [Theory]
    [InlineData(TRDT_TARGET, 4000, 14, 10)]
    [InlineData(TRDT_TARGET, 30_000, 20, 10)]
    [InlineData(TRDT_DIRECTION, 4000, 10, 14)]
    [InlineData(TRDT_DIRECTION, -30_000, 10, 10)] // beyond the edge of the map
    public void A_blink_goes_no_further_than_its_distance(TEMPLATE_RUNNER_DIRECTION_TYPE kind, int maxDistance, int x, int z)
    {
        monster.location.setBlockCell(false);
        run(new BLinkLogic { steer = kind == TRDT_TARGET ? toTarget() : ahead(), maxDistance = maxDistance });

        assertAt(hero, x, z);
        Assert.Contains("ForceSyncPositionEvent", events);
    }

    [Theory]
    [InlineData(263, 20)]
    [InlineData(264, 40)]
    [InlineData(400, 80)]
    public void A_longer_knock_up_starts_faster(int length, int upSpeed)
    {
        run(new StrikeFlyLogic2 { target = SKILL_TARGET.ST_TARGET, length = length, maxHeight = 2000 });
        Assert.Equal((upSpeed, (VInt)2), (monster.location.upSpeed, monster.location.MaxHeight));

        step(10);
        Assert.Equal(VInt.Zero, monster.location.MaxHeight);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, -1, 0)]
    [InlineData(2, 0, -1)]
    [InlineData(3, 0, -1)]
    public void Facing_templates_turn_the_unit(int index, double x, double z)
    {
        monster.location.forward = -VInt3.right;
        SkillTemplateBase[] templates =
        [
            new FaceTargetLogic { facingTarget = SKILL_TARGET.ST_TARGET },
            new CopyForwardLogic { facingTarget = SKILL_TARGET.ST_TARGET },
            new SetDirectionLogic { yawRot = -90 },
            new SetDirection2Logic { yawRot = 180 },
        ];
        run(templates[index]);

        assertNear(x, z, hero.location.forward);
    }

    [Theory]
    [InlineData(10, 10, 16, 14)]
    [InlineData(10, 20, 16, 6)]
    public void The_spawn_position_is_mirrored_through_a_point_or_across_a_line(int x2, int z2, int x, int z)
    {
        hero.location.bornPosition = new VInt3(4, 0, 6);
        run(new ResetBornPositionLogic { x1 = 10, z1 = 10, x2 = x2, z2 = z2 });

        assertNear(x, z, hero.location.bornPosition);
    }

    private static Steer ahead() => new() { type = (byte)TRDT_DIRECTION, body = { direction = new() } };

    private static Steer toTarget() => new() { type = (byte)TRDT_TARGET, body = { target = new() { targetID = TARGET } } };

    private static Runner atSpeed(int speed, int acceleration = 0, int maxDistance = Runner.NO_LIMIT) =>
        new() { type = (byte)TRST_SPEED, body = { speed = new() { speed = speed, acceleration = acceleration, maxDistance = maxDistance } } };

    private static MoveLogic move(Steer steer, Runner runner, int length = LONG) => new() { steer = steer, runner = runner, length = length };

    private static void assertAt(BattleUnit unit, double x, double z) => assertNear(x, z, unit.location.position);

    private static void assertNear(double x, double z, VInt3 actual)
    {
        Assert.Equal(x, (double)actual.x, 0.05);
        Assert.Equal(z, (double)actual.z, 0.05);
    }
}
