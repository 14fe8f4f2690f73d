/*
 * Tests the templates that put bullets and points into the world, from the angles of a fan to the
 * end of a flight. Most tests run SpawnBulletLogic as the hero's skill, get the bullets through
 * summonsOf and step the battle. Where a bullet has to hit, return or rebound, a
 * ListenCollideLogic, an ability row or a script named in the global configuration is set up
 * first, since the run and the steps after it depend on them.
 */
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.skill.templates;

public sealed class SpawnTemplateTests : TemplateFixture
{
    /// <summary>
    /// Three bullets share 90 degrees in steps of 30, with one in the middle. Four have no middle
    /// one: the expected angles fit a step of 22 whole degrees, starting half a step, 11, to each
    /// side.
    /// </summary>
    [Theory]
    [InlineData(0, new int[0])]
    [InlineData(3, new[] { 0, -30, 30 })]
    [InlineData(4, new[] { 11, -11, 33, -33 })]
    public void A_fan_fills_from_the_middle_as_its_preview_shows(byte count, int[] angles)
    {
        List<VInt3> preview = [];
        SpawnBulletLogic.getBulletInfo(count, 90, define(), hero, VInt3.forward, preview);

        Skill skill = run(new SpawnBulletLogic { count = count, angle = 90, length = 500 }, probe("rest", length: 500))!;

        Assert.Equal(preview, summonsOf(skill).Select(bullet => bullet.location.moveDirection));
        // Measures each direction from the z axis, positive towards negative x, and rounds it
        // because the directions are fixed-point vectors.
        Assert.Equal(angles, preview.Select(way => (int)Math.Round(Math.Atan2(-way.x.AsFloat(), way.z.AsFloat()) * 180 / Math.PI)));
    }

    [Fact]
    public void The_preview_spends_no_ability()
    {
        // The ability adds two bullets and has one use. The preview must show 1 + 2 = 3 bullets
        // and leave that use unspent.
        abilityRow(1, detail(ABILITY_TYPE.AT_BULLET_COUNT, ABILITY_CHANGE_TYPE.ACT_ADD, 2)).count = 1;
        putTables();
        hero.ability.addAbilityByGm(1);
        List<VInt3> preview = [];

        SpawnBulletLogic.getBulletInfo(1, 90, define(), hero, VInt3.forward, preview);

        Assert.Equal((3, 1), (preview.Count, hero.ability.ability[0].count));
    }

    [Fact]
    public void Bullets_spawn_at_an_interval_and_end_with_the_template()
    {
        hero.location.forward = new VInt3(1, 0, 0);
        Skill skill = run(new SpawnBulletLogic { count = 3, interval = 100, length = 300, offset = new VInt3(0, 0, 2000) })!;
        List<int> counts = [summonsOf(skill).Count];
        for (var i = 0; i < 3; i++)
        {
            step();
            counts.Add(summonsOf(skill).Count);
        }

        // The first count is taken right after the run and the others after one step each. The
        // step that adds nothing shows that bullets follow the interval and not the frames.
        Assert.Equal([1, 2, 2, 3], counts);
        BattleUnit bullet = summonsOf(skill)[0];
        // The hero stands at x = 10 and faces along x, so the z offset of 2000 moves the bullet
        // two cells along x instead of z.
        Assert.Equal(12.5, bullet.location.position.x.AsFloat(), 0.01);
        Assert.Equal(CAMP_RELATION_TYPE.CRT_ENEMY, bullet.camp.getCampRelation(monster));
        step();
        Assert.True(bullet.isDead());
    }

    [Theory]
    [InlineData(BULLET_LOCATION_TYPE.BLT_CAST_PARAM1, 0)] // no such unit
    [InlineData(BULLET_LOCATION_TYPE.BLT_SELF, 900_000)] // beyond the map
    public void A_unit_that_cannot_be_placed_does_not_stay_in_the_battle(BULLET_LOCATION_TYPE location, int distance)
    {
        run(new SpawnBulletLogic { count = 1, length = 500, location = location, offset = new VInt3(0, 0, distance) });

        // Searches the pool by unit id, so a bullet that was created but never reached the map
        // would be found here.
        Assert.Null(battle.unitPool.getUnit(BULLET));
    }

    [Fact]
    public void A_bullet_flies_until_it_hits_an_enemy()
    {
        var circle = new Collider { type = (byte)COLLIDE_SHAPE.CS_CIRCLE, maxHitCount = 1, body = { circle = new() { radius = 300 } } };
        // Index 2 is the damage template, third in the cast below. It is inactive and runs only
        // when this listener calls it for an enemy.
        var listen = new ListenCollideLogic { collider = circle, fliter = onEnemy(2), target = SKILL_TARGET.ST_SUMMON, length = 2000 };
        // param adds its row while the arguments are evaluated, before cast writes the tables, so
        // the damage row is in place when the templates run.
        Skill skill = cast(new SpawnBulletLogic { count = 1, length = 2000 }, listen,
            inactive(new PureDamageLogic { paramID = param([25]) }))!;
        BattleUnit bullet = summonsOf(skill)[0];
        bullet.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MOVE_SPEED, 8000, 0);

        // The limit of ten frames turns a miss into a failed assertion instead of an endless loop.
        for (var frame = 0; frame < 10 && !bullet.isDead(); frame++)
        {
            // The test moves the collider itself before each step, so that the listener has a new
            // stretch of flight to check.
            bullet.collider.move(LOGIC_FRAME);
            step();
        }

        Assert.Equal((25, true), (monsterLoss, bullet.isDead()));
    }

    [Fact]
    public void A_returning_bullet_is_handed_to_a_script_under_a_new_handle()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_RETURN, ABILITY_CHANGE_TYPE.ACT_ADD, 1));
        putTables();
        hero.ability.addAbilityByGm(1);
        GlobalConfigReader.getInstance().huixuan_template = defineScript("return", probe("return", target: SKILL_TARGET.ST_TRIGGER));
        BattleUnit bullet = summonsOf(run(new SpawnBulletLogic { count = 1, length = 100 })!)[0];
        // Kept from before the step, because the bullet goes on under another handle when the
        // script takes it over.
        var first = bullet.handle;

        step();

        Assert.Contains($"return enter {BULLET}", done);
        Assert.Equal((false, true, false), (bullet.isDead(), bullet.location.isInMap, bullet.handle == first));
    }

    [Fact]
    public void A_rebounding_bullet_outlives_its_skill()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_REBOUND, ABILITY_CHANGE_TYPE.ACT_ADD, 2));
        putTables();
        hero.ability.addAbilityByGm(1);
        GlobalConfigReader.getInstance().tanshe_template = defineScript("rebound", probe("rebound", target: SKILL_TARGET.ST_TRIGGER));
        var circle = new Collider { type = (byte)COLLIDE_SHAPE.CS_CIRCLE, maxHitCount = 1, body = { circle = new() { radius = 300 } } };
        var listen = new ListenCollideLogic { collider = circle, target = SKILL_TARGET.ST_SUMMON, length = 200 };
        BattleUnit bullet = summonsOf(run(new SpawnBulletLogic { count = 1, length = 200 }, listen)!)[0];

        // A range of zero ends the first flight without a hit, which is what sends the bullet into
        // the rebound script.
        bullet.collider.param.maxDistance = VInt.Zero;
        step(5);

        Assert.Equal((1, false), (runsOf("rebound"), bullet.isDead()));
        Assert.Equal(2, CollideControl.getMaskValue(bullet.collider.param.mask, COLLIDE_MASK.CM_SELF));
    }

    [Fact]
    public void A_bullet_whose_second_flight_ends_at_once_dies()
    {
        abilityRow(1, detail(ABILITY_TYPE.AT_REBOUND, ABILITY_CHANGE_TYPE.ACT_ADD, 1));
        putTables();
        hero.ability.addAbilityByGm(1);
        var circle = new Collider { type = (byte)COLLIDE_SHAPE.CS_CIRCLE, maxHitCount = 1, body = { circle = new() { radius = 300 } } };
        // Unlike in the test above, the script also listens for collisions of the bullet that
        // triggered it. The range is still zero, so this second flight is over at once, and with a
        // single rebound allowed the bullet has to die.
        GlobalConfigReader.getInstance().tanshe_template = defineScript("rebound",
            probe("rebound", target: SKILL_TARGET.ST_TRIGGER), new ListenCollideLogic { collider = circle, target = SKILL_TARGET.ST_TRIGGER, length = 200 });
        var listen = new ListenCollideLogic { collider = circle, target = SKILL_TARGET.ST_SUMMON, length = 200 };
        BattleUnit bullet = summonsOf(run(new SpawnBulletLogic { count = 1, length = 200 }, listen)!)[0];

        bullet.collider.param.maxDistance = VInt.Zero;
        step(5);

        Assert.Equal((1, true), (runsOf("rebound"), bullet.isDead()));
    }

    [Fact]
    public void Random_points_follow_the_facing_of_the_anchor_and_keep_their_distance()
    {
        List<VInt3> points = [];
        Probe mark = probe("mark");
        mark.onRoutine = (script, _) => points.Add(script.context.body.SKillCastPosition.position);
        hero.location.forward = new VInt3(1, 0, 0);

        run(new RandomPointInRangeLogic { offsetZ = 3000, count = 2, minDistance = 1, combine = defineScript("mark", mark) });

        // Two points are asked for, but the minimum distance leaves only one. It lies along x, the
        // facing of the hero, although the offset is given as z.
        Assert.Equal(13.5, Assert.Single(points).x.AsFloat(), 0.01);
    }
}
