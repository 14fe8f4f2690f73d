/*
 * Tests how a monster's AI picks targets and friends, finds paths, runs its scripts and carries on
 * after a load. The constructor puts the monster ten cells from the hero and sets the clock to the
 * end of the start delay, so a test of the delay itself has to reset the frame. A script is
 * registered under a path with script() and started by that path, through the monster's unit row
 * or with useAICombine. Probes report to the inherited done list, from which the tests read what
 * ran and in which order.
 */
using brav.vrk.battle.logic.ai;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.action;

public class AITests : ActionFixture
{
    private const string DEFAULT_SCRIPT = "ai/default";

    private AIControl ai => monster.ai!;

    public AITests()
    {
        monster.location.setPosition(Cell.toCenterPos(20, 10));
        battle.frame.currentFrame = AIControl.BATTLESTARTDELAY;
    }

    /// <summary>
    /// Runs first while the base constructor fills the unit table, and again in spawn, so it must
    /// not depend on anything that the constructor of this class sets.
    /// </summary>
    protected override UnitInfo[] unitRows()
    {
        UnitInfo[] rows = base.unitRows();
        foreach (UnitInfo row in rows)
        {
            row.canFindByAI = row.blockCell = 1;
            row.baseAttribute.moveSpeed = 4000;
        }
        return rows;
    }

    [Fact]
    public void A_monster_hunts_the_hero_after_the_start_delay()
    {
        // The wall spans y 6 to 14 at x = 15, across the straight line from x = 20 to the hero at
        // x = 10, so the monster has to walk round it.
        for (var y = 6; y < 15; y++)
            cell(15, y).enter(Wall.Instance);
        startHunting();
        battle.frame.currentFrame = 0;

        step(AIControl.BATTLESTARTDELAY - 1);
        Assert.Equal(Handle.INVALID, ai.target);

        step(100);
        Assert.Equal(hero.handle, ai.target);
        Assert.InRange((double)VInt3.Distance(hero.location.position, monster.location.position), 1, 3.5); // paths count in cells
        Assert.True(monster.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_IDLE));
    }

    [Fact]
    public void A_hunt_continues_identically_after_a_load()
    {
        startHunting();
        step(5);
        // A path that is still being walked makes the save cover the route as well as the
        // position.
        Assert.NotEmpty(ai.pathList);
        Battle loaded = load(save(battle));

        step(40);
        step(loaded, 40);

        Assert.Equal(monster.location.position, loaded.unitPool.findActiveObject(monster.handle)!.location.position);
    }

    [Fact]
    public void A_hunt_allocates_nothing()
    {
        startHunting();
        Assert.Equal(0, Allocation.Of(chase));

        void chase()
        {
            // Starting from the same cell on every run gives the monster a whole chase to walk,
            // instead of a rest beside the hero.
            monster.location.setPosition(Cell.toCenterPos(20, 10));
            step(60);
        }
    }

    [Fact]
    public void Scripts_with_a_priority_run_from_the_lowest_up_and_each_once_a_frame()
    {
        Probe starter = probe("five", length: LONG);
        ai.useAICombine(script("ai/five", starter), 5, null);
        ai.useAICombine(script("ai/three", probe("three", length: LONG)), 3, null);
        // The script of priority 1 is added while the one of priority 5 runs. Its turn by priority
        // has passed, yet it still runs in the same frame, after the others.
        starter.onRoutine = (_, _) => ai.useAICombine(script("ai/one", probe("one", length: LONG)), 1, null);
        done.Clear();

        step();

        Assert.Equal(["three", "five", "one"], done.Where(line => line.Contains("run")).Select(line => line.Split(' ')[0]));
        Assert.Equal(",优先度ai:,1:one,3:three,5:five", ai.ToString());
    }

    [Theory]
    [InlineData("ai/a", false, true)]
    [InlineData("ai/b", true, false)]
    [InlineData("all", false, false)]
    public void Scripts_are_stopped_by_path(string path, bool isARunning, bool isBRunning)
    {
        Skill first = ai.useAICombine(script("ai/a", probe("a")), 0, null)!;
        // Starting a path that is already running stops the earlier skill. The list then has one
        // entry although both paths are in use, as the rows for ai/a and ai/b show.
        ai.useAICombine("ai/a", 0, null);
        ai.useAICombine(script("ai/b", probe("b")), 1, null);
        Assert.True(first.isForceStop);
        Assert.Single(ai.skills);

        run(new AI_StopCombineLogic { target = SKILL_TARGET.ST_TARGET, template = path });

        Assert.Equal((isARunning, isBRunning), (ai.hasAICombine("ai/a"), ai.hasAICombine("ai/b")));
    }

    [Fact]
    public void A_failed_search_blocks_further_ones_for_a_while()
    {
        foreach (Cell? neighbour in monster.location.getCell()!.getNeighbors())
            neighbour!.enter(Wall.Instance);
        Assert.False(ai.findPath(hero, VInt3.zero, 0, 1));
        foreach (Cell? neighbour in monster.location.getCell()!.getNeighbors())
            neighbour!.leave();

        // The way is open again, but the failure still counts after 14 frames. After 30 frames the
        // search is carried out.
        step(14);
        Assert.False(ai.findPath(hero, VInt3.zero, 0, 1));
        step(16);
        Assert.True(ai.findPath(hero, VInt3.zero, 0, 1));
    }

    [Theory]
    [InlineData(8999, true, false)]
    [InlineData(9000, true, true)]
    [InlineData(9000, false, false)]
    public void A_target_must_be_in_range_and_findable(int range, bool canFind, bool isFound)
    {
        hero.attribute.canFindByAI = canFind;
        // An ally stands one cell away, nearer than the hero, and must not be taken as the target.
        place(MONSTER, 19, 10).attribute.hp = 1;

        run(new AI_SelectTarget { target = SKILL_TARGET.ST_TARGET, range = range });

        Assert.Equal(isFound ? hero.handle : Handle.INVALID, ai.target);
    }

    [Fact]
    public void A_friend_is_the_nearest_ally()
    {
        // The farther ally is placed first, five cells away against two, so the order of spawning
        // can't produce the right answer.
        place(MONSTER, 25, 10).attribute.hp = 1;
        BattleUnit near = place(MONSTER, 18, 10);
        near.attribute.hp = 1;

        run(new AI_SelectFriend { target = SKILL_TARGET.ST_TARGET, range = 20_000 });

        Assert.Equal(near.handle, ai.friend);
    }

    [Theory]
    [InlineData(UNIT_TYPE.HT_WILDLING, "2")]
    [InlineData((UNIT_TYPE)255, "1,2")]
    public void Units_are_fetched_by_type(UNIT_TYPE type, string expected)
    {
        var fetch = new FetchUnitByTypeLogic { unitType = type };
        fetch.fliter.body.template.templateOnSelf = fetch.fliter.body.template.templateOnEnemy = 1;
        Probe called = probe("p", target: SKILL_TARGET.ST_CURRENT_UNIT);
        // The probe starts switched off and reports the current unit, so the last character of
        // each run line is the one-digit id of a fetched unit.
        called.active = Probe.OFF;
        battle.unitPool.forEach(unit => unit.attribute.hp = unit == hero || unit == monster ? 1 : 0);

        run(fetch, called);

        Assert.Equal(expected, string.Join(',', done.Where(line => line.Contains("run")).Select(line => line[^1])));
    }

    [Fact]
    public void The_hunt_strategy_keeps_its_distance()
    {
        monster.location.setPosition(Cell.toCenterPos(12, 10));
        // The search sets the target that the hunt needs. The monster starts two cells from the
        // hero, so a destination three to six cells away means that it backs off.
        new StrategyData(StrategyType.SEARCH_TARGET).exec(monster);
        new StrategyData(StrategyType.HUNT).exec(monster);

        Assert.Equal(hero.handle, ai.target);
        Assert.InRange(Utils.getCellDistance(ai.getPathDest(), cell(10, 10)), 3, 6);
    }

    /// <summary>
    /// Gives the monster a script that selects a target and then walks towards it. The range of
    /// 12,000 thousandths covers the ten cells to the hero, and the hunt may stop 2.5 cells short.
    /// </summary>
    private void startHunting()
    {
        var hunt = new Steer.BODY.Hunt { maxDistance = 2500, skillTarget = (int)SKILL_TARGET.AT_TARGET };
        monster.getInfo()!.monsterAI = script(DEFAULT_SCRIPT,
            new AI_SelectTarget { range = 12_000 },
            new MoveLogic
            {
                steer = new Steer { type = (byte)TEMPLATE_RUNNER_DIRECTION_TYPE.TRDT_AI_HUNT, body = { hunt = hunt } },
                runner = new Runner { type = (byte)TEMPLATE_RUNNER_SPEED_TYPE.TRST_ACTION },
            });
    }

    /// <summary>
    /// Fills the skill info that the reader holds for the path and returns the path, so that the
    /// call can stand where a path is expected. Later starts need the path alone.
    /// </summary>
    private static string script(string path, params SkillTemplateBase[] templates)
    {
        fill(SkillReader.getInstance().getSkillInfoByPath(path, SKILL_TYPE.ST_AI), templates);
        return path;
    }
}
